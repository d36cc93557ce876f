// Which of a project's results are picked, and sharing or deleting them. A result goes by its picture's id.
import { useState } from "react";
import { shareImages } from "@/core/device/shareImage";
import { showActionSheet, showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { selectProjectOutputs } from "@/store/bubble/bubbleSelectors";
import { deleteOutputsFromProject as deleteFromBubbleProject } from "@/store/bubble/bubbleThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { deleteOutputsFromProject } from "@/store/workspace/outputThunks";
import { selectWorkspaceProjectOutputs } from "@/store/workspace/projectSelectors";

const reportFailure = (doing: string) =>
  showDialog({ title: "Error", message: `Something went wrong while ${doing} images` });

/**
 * The flag picks both the list that is read and the thunk that deletes from it. The two must stay
 * paired, or ids from one store would be sent to the other.
 */
export function usePhotoSelection(isNonBubble: boolean) {
  const dispatch = useAppDispatch();
  const outputs = useAppSelector(isNonBubble ? selectWorkspaceProjectOutputs : selectProjectOutputs);
  // Selecting is on from the start, so the first tap already picks a picture.
  const [selecting, setSelecting] = useState(true);
  const [picked, setPicked] = useState<string[]>([]);
  // One runner serves deleting and sharing the selection, so busy covers both.
  const { isRunning: busy, run } = useOneAtATime();

  const imageIds = outputs.map(({ asset }) => asset.asset_id);
  // A host may keep the dialog while a picture is deleted elsewhere, or the project changes.
  const selected = picked.filter((id) => imageIds.includes(id));

  const startOver = (isSelecting: boolean) => {
    setSelecting(isSelecting);
    setPicked([]);
  };

  const remove = (chosen: string[]) =>
    void run(async () => {
      // Walks the project's ids, not the picks, so the order is the project's: c and a, picked
      // from a, b, c, go out as a, c.
      const outputIds = imageIds.filter((id) => chosen.includes(id));
      const { meta } = await (isNonBubble
        ? dispatch(deleteOutputsFromProject({ outputIds }))
        : dispatch(deleteFromBubbleProject({ outputIds })));
      // A failed thunk still resolves, with "rejected" in its meta, so a catch would miss it.
      // Returning here keeps the selection for another try.
      if (meta.requestStatus === "rejected") return void reportFailure("deleting");
      trackEvent("delete_image", { count: outputIds.length });
      startOver(false);
    });

  return {
    imageIds,
    selecting,
    selected,
    busy,
    toggleSelecting: () => startOver(!selecting),
    // Works from the latest picks, so quick taps in a row don't overwrite each other.
    toggle: (id: string) =>
      setPicked((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id])),
    // Runs outside the shared runner: no spinner shows, a failure stays silent and the selection
    // remains.
    shareOne: (id: string) => void shareImages([id], "public").catch(() => undefined),
    // Selecting ends only if something was really shared; a cancelled share keeps the picks, and a
    // failure keeps them too but shows a dialog.
    shareSelected: () =>
      void run(() =>
        shareImages(selected, "public").then(
          (isShared) => void (isShared && startOver(false)),
          () => void reportFailure("sharing"),
        ),
      ),
    deleteOne: (id: string) => remove([id]),
    deleteSelected: () =>
      void showActionSheet({
        message: "These photos will be deleted from your project. This action cannot be undone.",
        options: [
          { text: "Cancel", style: "cancel" },
          { text: "Delete", style: "destructive", onPress: () => remove(selected) },
        ],
      }),
  };
}
