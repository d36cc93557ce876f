/*
 * Forms the top bar of a workspace: the way back, the original photo with the mode of the project,
 * and two actions on a result. The photo comes from the input image, but download and delete work
 * on the focused image, so the picture shown here is not the one they touch. Leaving and deleting
 * are dispatched as shared steps, which ask their own questions; the bar adds the analytics events
 * around them.
 */
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { RenovationType } from "@/core/api/projectTypes";
import { saveImage } from "@/core/device/useSaveImage";
import { appAnalytics } from "@/core/services/analytics/appAnalytics";
import { useOneAtATime } from "@/core/useOneAtATime";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceCollection } from "@/store/workspace/collectionSelectors";
import { selectFocusedImage, selectInputImageId } from "@/store/workspace/projectSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { dark } from "../shared/dark";
import { askToDeleteOutput, leaveWorkspace } from "../shared/workspaceSteps";

/**
 * Partial on purpose of the lookup below: a type without an entry gives undefined, and the header
 * then leaves out the mode line.
 */
export const toolIdToModeName: Partial<Record<RenovationType, string>> = {
  renovate: "Renovate",
  virtualStaging: "Virtual Staging",
  renovateWithMask: "Renovate with Mask",
  renovateExterior: "Renovate Exterior",
  renovateExteriorWithMask: "Exterior with Mask",
  renovateSketch: "Sketch",
};

/**
 * Drops what logEvent returns, so it can be handed over as a plain callback, as `download` does.
 */
const report = (event: string) => void appAnalytics.logEvent(event);

export function MobileWorkspaceHeader() {
  const dispatch = useAppDispatch();
  const photoId = useAppSelector(selectInputImageId);
  const imageId = useAppSelector(selectFocusedImage)?.imageId;
  const toolId = useAppSelector(selectWorkspaceCollection)?.toolId;
  // Until the collection has a tool id this stays falsy. With "renovateSketch" the line reads
  // "Mode: Sketch".
  const mode = toolId && toolIdToModeName[toolId];
  // Saving has its own guard, so it does not hold up the delete or back buttons.
  const saving = useOneAtATime();

  function download() {
    // The inner function awaits the save and discards its result, so `run` gets a promise without
    // a value that lasts as long as the save.
    if (imageId) void saving.run(async () => void (await saveImage(imageId, false, report)));
  }

  // The click is logged when the question opens and the confirmation only after "Ok", so a
  // cancelled delete leaves just the first event. The id is fixed at the press, so a later change
  // of focus does not change which picture is deleted.
  function askToDelete() {
    if (!imageId) return;
    report("delete_image_clicked");
    dispatch(askToDeleteOutput(imageId, () => report("delete_image_confirmed")));
  }

  // Shared by both actions, so they are disabled and faded together while no image is focused.
  // With one, `style` is false, which React Native ignores.
  const action = { color: dark.ink, disabled: !imageId, style: !imageId && styles.dimmed };
  return (
    <Row gap={4} style={styles.bar}>
      <IconButton
        icon="arrow-back"
        label="Back"
        color={dark.ink}
        onPress={() => dispatch(leaveWorkspace())}
      />
      <Picture source={photoId} size="smallpreview" style={styles.photo} />
      <View style={styles.titles}>
        <Text role="heading" aria-level={1} style={styles.title}>
          {"Original Room "}
        </Text>
        {mode && <Text style={styles.mode}>Mode: {mode}</Text>}
      </View>
      <IconButton {...action} icon="download" label="Download" onPress={download} />
      <IconButton {...action} icon="trash" label="Delete" onPress={askToDelete} />
    </Row>
  );
}

const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants }) => ({
  bar: view({ height: 56, paddingHorizontal: spacing.xs }),
  photo: image({ width: 40, height: 40, borderRadius: borderRadius.base }),
  titles: view({ flex: 1, marginLeft: spacing.xs }),
  title: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: dark.ink }),
  mode: text({ ...textVariants.xs, color: dark.softInk }),
  dimmed: view({ opacity: 0.3 }),
}));
