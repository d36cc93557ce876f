// Which entry the results show. The one in view and the state's current output are kept the same, so that the footer
// acts on what the user sees; it goes by the picture, since an upscale or a delete changes the order.
import { useEffect, useEffectEvent, useState } from "react";
import { clamp } from "@/core/utils/geometry";
import { replaceBubbles, setRenovationGridCurrentOutput } from "@/store/bubble/bubbleActions";
import {
  selectBubbles,
  selectBubbleUpscale,
  selectProjectOutputs,
  selectProjectOutputsWithExtrasOrdered,
  selectRenovationGridOutput,
} from "@/store/bubble/bubbleSelectors";
import type { ProjectOutputWithExtras as Entry } from "@/store/bubble/bubbleState";
import { bubbleUpscaleThunk } from "@/store/bubble/bubbleThunks";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { isUnrendered } from "../bubbleRules";

const FOLLOW_AFTER_MS = 300;

export const keyOf = ({ output, requestId }: Entry) => output?.output_id ?? requestId;

const imageOf = (entry: Entry | undefined) => entry?.output?.asset.asset_id;
const lacksUpscale = ({ output, loading }: Entry) => !loading && output !== undefined && !output.is_upscaled;

/** The picture to show: an upscaled one, or one whose upscale has failed and left its request's id behind. */
export const finishedImageOf = (entry: Entry) =>
  !entry.loading && (entry.output?.is_upscaled || entry.requestId) ? imageOf(entry) : undefined;

export function useOutputSelection() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const entries = useAppSelector(selectProjectOutputsWithExtrasOrdered);
  const current = useAppSelector(selectRenovationGridOutput);
  const upscale = useAppSelector(selectBubbleUpscale);
  /** A render in flight that is in view: it has no picture to be current yet. */
  const [awaitedId, setAwaitedId] = useState<string>();
  const [lastIndex, setLastIndex] = useState(0);

  const selectedIndex = [
    entries.findIndex(({ output, requestId }) => !output && requestId === awaitedId),
    entries.findIndex((entry) => current && imageOf(entry) === current),
    clamp(lastIndex, 0, Math.max(0, entries.length - 1)),
  ].find((index) => index >= 0)!;
  if (selectedIndex !== lastIndex) setLastIndex(selectedIndex);
  const selected = entries[selectedIndex];
  const imageId = imageOf(selected);

  function show(entry: Entry) {
    setAwaitedId(entry.output ? undefined : entry.requestId);
    if (entry.output) dispatch(setRenovationGridCurrentOutput(imageOf(entry)));
  }

  /** The user's own choice: it always brings its bubbles, and tries a failed upscale again. */
  function select(index: number) {
    const entry = entries[index];
    if (!entry || index === selectedIndex) return;
    show(entry);
    if (!entry.output) return;
    dispatch(replaceBubbles(entry.output.bubbles ?? []));
    if (lacksUpscale(entry) && !upscale.loading)
      void dispatch(bubbleUpscaleThunk({ imageId: entry.output.asset.asset_id }));
  }

  const shownId = imageId ?? (entries.length ? current : undefined);
  useEffect(() => {
    if (shownId !== current) dispatch(setRenovationGridCurrentOutput(shownId));
  }, [dispatch, shownId, current]);

  const loadBubbles = useEffectEvent(() => {
    if (!selected?.output || isUnrendered(selectBubbles(getState()), selectProjectOutputs(getState())))
      return;
    dispatch(replaceBubbles(selected.output.bubbles ?? []));
  });
  useEffect(() => loadBubbles(), [selected?.output?.output_id]);

  const dueId =
    selected && lacksUpscale(selected) && !selected.requestId && !upscale.loading ? imageId : undefined;
  useEffect(() => {
    if (dueId) void dispatch(bubbleUpscaleThunk({ imageId: dueId }));
  }, [dispatch, dueId]);

  const followLoading = useEffectEvent(() => {
    const busy = entries.find(({ loading }) => loading);
    if (busy && (entries.length > 3 || (upscale.loading && upscale.imageId === imageOf(busy)))) show(busy);
  });
  useEffect(() => {
    const timer = setTimeout(() => followLoading(), FOLLOW_AFTER_MS);
    return () => clearTimeout(timer);
  }, [entries]);

  return { entries, selectedIndex, select };
}
