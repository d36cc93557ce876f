import { useEffect, useRef } from "react";
import { updateLabelMaskIds } from "@/store/bubble/bubbleActions";
import { selectSelectedMaskIds } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { addMaskLabelId, removeMaskLabelId } from "@/store/workspace/workspaceActions";
import { selectWorkspaceSelectedMaskLabelIds } from "@/store/workspace/workspaceOptionSelectors";

/**
 * The preserve panel picks objects in the bubble state, while a render sends those of the workspace. Whichever of the
 * two changes, the other follows.
 */
export function usePreservedObjects() {
  const dispatch = useAppDispatch();
  const picked = useAppSelector(selectSelectedMaskIds);
  const sent = useAppSelector(selectWorkspaceSelectedMaskLabelIds);
  const lastPicked = useRef(picked);

  useEffect(() => {
    const isNewPick = lastPicked.current !== picked;
    lastPicked.current = picked;
    for (const id of [...picked, ...sent]) {
      if (picked.includes(id) === sent.includes(id)) continue;
      if (!isNewPick) dispatch(updateLabelMaskIds(id));
      else dispatch(picked.includes(id) ? addMaskLabelId(id) : removeMaskLabelId(id));
    }
  }, [dispatch, picked, sent]);
}
