/*
 * Shows two strips of example renovations, good ones and ones with artifacts, in the shared step
 * layout, with one button that leads on to the project form. It writes nothing to the workspace.
 */
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { useStepsNavigation } from "../stepsNavigation";
import { examplePictures } from "./examplePictures";
import { StepLayout } from "./StepLayout";

/**
 * Constant, so it is built once outside the component.
 */
const examples = [
  { heading: "Good Renovation Examples", images: examplePictures.goodRenovations },
  { heading: "Renovations with Artifacts", images: examplePictures.artifacts },
];

/** What to expect of a renovation. No route shows it at present. */
export function StepOne() {
  const navigation = useStepsNavigation();
  return (
    <StepLayout header="Step 1 of 3" examples={examples}>
      <MobileGeneralButton
        label="Continue"
        accessibilityHint="Double tap to go on to the project form"
        onPress={() => navigation.navigate("StepTwo")}
      />
    </StepLayout>
  );
}
