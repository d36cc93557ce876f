/*
 * Lets the user take or pick a photo for the mode in the workspace and goes on to the project form
 * once there is one. Camera and gallery both pass through `forProject` and end in the same
 * handler, which stores the photo and then navigates. Around them the shared step layout shows the
 * mode's label and a strip of good examples.
 */
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { forProject, type PickedImage, selectPhotoFromGallery, takePhoto } from "@/core/device/pickImage";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectStepsLabel } from "@/store/workspace/stepSelectors";
import { setWorkspaceStepsAsset } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { useStepsNavigation } from "../stepsNavigation";
import { examplePictures } from "./examplePictures";
import { StepLayout } from "./StepLayout";

const examples = [
  {
    heading: "✅ Good Photo Example",
    note: "No people, No wide angle camera mode, Full room view, Remove unnecessary big objects",
    images: examplePictures.goodPhotos,
  },
];

/** The photo step, behind the route "StepOne": what makes a good photo, and two ways to one. */
export function StepTwo() {
  const navigation = useStepsNavigation();
  const dispatch = useAppDispatch();
  const modeLabel = useAppSelector(selectStepsLabel);

  // `undefined` means that no photo came back: the store stays as it was and the user remains on
  // this step.
  function goOnWith(photo: PickedImage | undefined) {
    if (!photo) return;
    // Stored before navigating, because the route takes no parameters and the form can get the
    // photo only from the workspace.
    dispatch(setWorkspaceStepsAsset(photo));
    // As a route, "StepTwo" is the form and not this component. This step stays in the stack
    // beneath it, so going back returns here.
    navigation.navigate("StepTwo");
  }

  return (
    <StepLayout
      header="Step 1 of 2"
      examples={examples}
      lead={
        <Text variant="sm">
          <Text style={styles.mode}>Mode:</Text> {modeLabel}
        </Text>
      }
    >
      <Row gap={14}>
        <IconButton
          icon="camera"
          label="Camera"
          accessibilityHint="Double tap to take a photo"
          size={48}
          iconSize={36}
          onPress={() => void forProject(takePhoto).then(goOnWith)}
        />
        <View style={styles.divider} />
        <MobileGeneralButton
          label="Select from photos"
          accessibilityHint="Double tap to choose from your photos"
          onPress={() => void forProject(selectPhotoFromGallery).then(goOnWith)}
          style={styles.select}
        />
      </Row>
    </StepLayout>
  );
}

/**
 * `select` takes the width that the camera button and the divider leave in the row.
 */
const styles = createStyles((theme) => ({
  mode: text({ fontFamily: theme.fontFamily.semibold, color: theme.colors.textSecondary }),
  divider: view({ width: 1, height: 32, backgroundColor: theme.colors.gray[300] }),
  select: view({ flex: 1 }),
}));
