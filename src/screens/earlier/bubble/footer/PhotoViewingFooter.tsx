// What can be done with the result in view.
import { useState } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { coveredIf } from "@/components/overlays/coveredIf";
import { Text } from "@/components/text/Text";
import { showActionSheet, showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { checkIfAssetIsSaved } from "@/core/utils/checkIfAssetIsSaved";
import { chooseBoardFor } from "@/flows/chooseBoardFor";
import { selectBoards } from "@/store/board/boardSelectors";
import { selectBubbleLoading, selectRenovationGridOutput } from "@/store/bubble/bubbleSelectors";
import { deleteOutputsFromProject } from "@/store/bubble/bubbleThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { AllPhotosModal } from "../../allPhotos/AllPhotosModal";
import { editCurrentOutput } from "../editCurrentOutput";

/**
 * The actions all work on the one picture in view. Save and Modify hand over to other flows, while
 * deletion is asked about first and then run here. The modal with all photos sits outside the bar,
 * so hiding the bar does not hide the modal.
 */
export function PhotoViewingFooter() {
  const dispatch = useAppDispatch();
  const imageId = useAppSelector(selectRenovationGridOutput) ?? "";
  // The bar is hidden while a render is loading and also when there is no picture, so the handlers
  // below need no check of their own for a missing id.
  const isHidden = useAppSelector(selectBubbleLoading) || !imageId;
  // Worked out from the boards on each render, so the label turns to "Saved" as soon as the
  // store's boards include the picture.
  const isSaved = checkIfAssetIsSaved(imageId, useAppSelector(selectBoards));
  const [showsAll, setShowsAll] = useState(false);
  // Guards the deletion alone: its isRunning flag disables the trash button until the request has
  // ended.
  const removal = useOneAtATime();

  function save() {
    trackEvent("project_save_clicked");
    dispatch(chooseBoardFor(imageId, "project"));
  }

  // The outcome of the dispatched thunk is an action, not an exception, so success has to be told
  // by matching it. The event is tracked only for a deletion that was fulfilled; any other outcome
  // shows the dialog.
  async function remove() {
    const outcome = await dispatch(deleteOutputsFromProject({ outputIds: [imageId] }));
    if (deleteOutputsFromProject.fulfilled.match(outcome)) trackEvent("delete_image", { count: 1 });
    else showDialog({ title: "Error", message: "Something went wrong while deleting images" });
  }

  // Nothing is deleted until the destructive option is pressed. Cancel has no handler because
  // closing the sheet is all it has to do.
  const askToRemove = () =>
    showActionSheet({
      message: "This photo will be deleted from your project. Are you sure you want to delete it?",
      options: [
        { text: "Cancel", style: "cancel" },
        { text: "Delete", style: "destructive", onPress: () => void removal.run(remove) },
      ],
    });

  // Shared by the two outer buttons; their size of 42 equals the height of the pill between them,
  // so the three line up.
  const round = { tone: "soft", size: 42, iconSize: 21 } as const;
  return (
    <>
      <Row justify="space-between" {...coveredIf(isHidden)} style={[styles.bar, isHidden && styles.hidden]}>
        <IconButton {...round} icon="images-outline" label="All photos" onPress={() => setShowsAll(true)} />
        <Row style={styles.pill}>
          <Press onPress={save} style={styles.action}>
            <Text style={styles.actionText}>{isSaved ? "Saved" : "Save"}</Text>
          </Press>
          <View style={styles.divider} />
          <Press onPress={() => dispatch(editCurrentOutput())} style={styles.action}>
            <Text style={styles.actionText}>Modify</Text>
          </Press>
        </Row>
        <IconButton
          {...round}
          icon="trash"
          label="Delete photo"
          disabled={removal.isRunning}
          onPress={askToRemove}
        />
      </Row>
      <AllPhotosModal isOpen={showsAll} onClose={() => setShowsAll(false)} />
    </>
  );
}

const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  bar: view({ paddingHorizontal: spacing.xl2, paddingVertical: spacing.base }),
  hidden: view({ opacity: 0, pointerEvents: "none" }),
  pill: view({ borderRadius: borderRadius.full, backgroundColor: colors.gray100 }),
  action: view({ width: 80, height: 42, alignItems: "center", justifyContent: "center" }),
  actionText: text({ fontSize: 14, fontFamily: fontFamily.semibold }),
  divider: view({ width: 1, height: 20, backgroundColor: colors.gray300 }),
}));
