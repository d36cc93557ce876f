// Looks for the picture's colours each time its owner is shown, and asks the paint makers' names for the selected one.
import { skipToken, useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { type DominantColor, getBrandColors } from "@/core/api/panelToolsApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { logger } from "@/core/logger";
import { showDialog, showToast } from "@/core/overlays";
import { findColorsThunk } from "@/store/editor/findColorsThunk";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPanelDominantColors, selectSelectedDominantColorId } from "@/store/workspace/paintSelectors";
import { useWhileShown } from "../useWhileShown";

/**
 * Gets the dominant colours of the picture and the paint makers' names for the selected one, and
 * gives its owner one loading and failure state with a single way to retry. The analysis runs
 * first. Only once it is done does a selected colour enable the names query, which goes through
 * `handleColorChange`. A failed name request shows a dialog unless the signal has aborted, then
 * throws again so that the query still ends as an error.
 */
async function handleColorChange({ color }: DominantColor, whileShown: AbortSignal) {
  try {
    const names = await getBrandColors(color, whileShown);
    animateNextLayout();
    return names;
  } catch (error) {
    if (!whileShown.aborted)
      showDialog({ title: "Error", message: "Something went wrong. Please try again." });
    throw error;
  }
}

export function useColorFinder() {
  const dispatch = useAppDispatch();
  const colors = useAppSelector(selectPanelDominantColors);
  const selectedId = useAppSelector(selectSelectedDominantColorId);
  const whileShown = useWhileShown();
  const [analysis, setAnalysis] = useState<"running" | "done" | "failed">("running");
  // Until the analysis is done, the store may hold the colours of an earlier picture.
  const selected = analysis === "done" ? colors.find(({ colorId }) => colorId === selectedId) : undefined;

  // Only "running" starts a request, so `tryAgain` restarts the analysis by setting that state
  // again. Leaving aborts the request, and an aborted outcome returns before the log, the toast
  // and the state change.
  useEffect(() => {
    if (analysis !== "running") return;
    const request = dispatch(findColorsThunk());
    void request.then((outcome) => {
      if (findColorsThunk.fulfilled.match(outcome)) return setAnalysis("done");
      if (outcome.meta.aborted) return;
      logger.error("Failed to load colors:", outcome.payload);
      showToast({ title: "Failed to analyze colors", preset: "error" });
      setAnalysis("failed");
    });
    return () => request.abort();
  }, [analysis, dispatch]);

  // Names are cached by colour value, so picking an earlier colour again asks nothing. Retries are
  // off because each failed attempt would open its own dialog.
  const names = useQuery({
    queryKey: ["paintNames", selected?.color],
    queryFn: selected ? () => handleColorChange(selected, whileShown) : skipToken,
    staleTime: Infinity,
    retry: false,
  });

  return {
    colors,
    selectedId,
    names: names.data,
    isSearching: names.isFetching,
    hasFailed: analysis === "failed" || (names.isError && !names.isFetching),
    tryAgain: () => (analysis === "failed" ? setAnalysis("running") : void names.refetch()),
  };
}
