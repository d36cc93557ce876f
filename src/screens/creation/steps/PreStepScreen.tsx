// "Select Mode": what is to become of the photo that the camera shortcut has just taken.
import { ScrollView } from "react-native";
import type { RenovationType } from "@/core/api/projectTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { mobileAppStrings } from "@/core/strings";
import { useAppDispatch } from "@/store/hooks";
import { setWorkspaceStepsType } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { useStepsNavigation } from "../stepsNavigation";
import { useStartProject } from "../useStartProject";
import { WizardScreen } from "../WizardScreen";
import { examplePictures } from "./examplePictures";
import { PreStepCard } from "./PreStepCard";

const texts = mobileAppStrings.projectWizard;

/**
 * Spreads a list of picture names over the card's three props by position. A shorter list leaves
 * the remaining props undefined.
 */
const trio = ([leftImage, centerImage, rightImage]: string[]) => ({ leftImage, centerImage, rightImage });

/**
 * Offers four cards, three of which lead on. Two start the project at once with the photo already
 * in the workspace, the sketch goes through the project form first, and the last is disabled.
 */
export function PreStepScreen() {
  const navigation = useStepsNavigation();
  const dispatch = useAppDispatch();
  const startProject = useStartProject();

  function start(mode: RenovationType, event: string) {
    trackEvent(event);
    // The mode has to be in the store before `startProject`, which dispatches the upload straight
    // away.
    dispatch(setWorkspaceStepsType(mode));
    // There are no upload arguments to add here. With `autoStyle` and no custom style, a
    // successful upload is followed by the image analysis, provided the same project is still
    // open.
    startProject(undefined, { autoStyle: true });
  }

  // In this screen's place: the form gives the photo up when it is left, and no mode works without one.
  function sketch() {
    dispatch(setWorkspaceStepsType("renovateSketch"));
    // This route name means the project form; the component called `StepTwo` sits behind the route
    // "StepOne".
    navigation.replace("StepTwo");
  }

  // The last card has a single picture, so it is passed as the centre one directly instead of
  // through `trio`. Its empty handler is there because the prop is required.
  return (
    <WizardScreen header="Select Mode" backButtonText="Close">
      <ScrollView contentContainerStyle={styles.cards}>
        <PreStepCard
          {...trio(examplePictures.renovateMode)}
          title="Interior & Exterior"
          description={texts.renovationDesctipion}
          onPress={() => start("renovate", "renovation_mode_selected")}
        />
        <PreStepCard
          {...trio(examplePictures.stageMode)}
          title={texts.stagingTitle}
          description={texts.stagingDesctipion}
          onPress={() => start("virtualStaging", "staging_mode_selected")}
        />
        <PreStepCard
          {...trio(examplePictures.sketchMode)}
          title={texts.renovateSketchTitle}
          description={texts.renovateSketchDesctipion}
          onPress={sketch}
        />
        <PreStepCard
          centerImage={examplePictures.createMode}
          title="Create"
          description="No photos? No problem. Create your ideas from scratch."
          badgeText="Soon"
          disabled
          onPress={() => undefined}
        />
      </ScrollView>
    </WizardScreen>
  );
}

/**
 * Cards bring their own width of 45%, so two share a row as long as the gap fits in the remaining
 * 10%, and the wrap moves the next pair below.
 */
const styles = createStyles((theme) => ({
  cards: view({
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    gap: theme.spacing.base,
    paddingTop: theme.spacing.base,
    paddingBottom: theme.spacing.xl3,
  }),
}));
