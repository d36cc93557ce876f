// Looks for the picture's colours each time its owner is shown, and asks the paint makers' names for the selected one.
import { useEffect, useEffectEvent, useState } from "react";
import { type BrandColors, type DominantColor, getBrandColors } from "@/core/api/panelToolsApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { logger } from "@/core/logger";
import { showDialog, showToast } from "@/core/overlays";
import { findColorsThunk } from "@/store/editor/findColorsThunk";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPanelDominantColors, selectSelectedDominantColorId } from "@/store/workspace/paintSelectors";
import { useWhileShown } from "../useWhileShown";

type BrandColorMatch = Partial<BrandColors> & { loading: boolean };

export function useColorFinder() {
  const dispatch = useAppDispatch();
  const colors = useAppSelector(selectPanelDominantColors);
  const choice = useAppSelector(({ workspace }) => workspace.panel.findColors);
  const selectedId = useAppSelector(selectSelectedDominantColorId);
  const whileShown = useWhileShown();
  const [analysis, setAnalysis] = useState<"running" | "done" | "failed">("running");
  const [matches, setMatches] = useState<Record<string, BrandColorMatch>>({});
  // Until the analysis is done, the store may hold the colours of an earlier picture.
  const selected = analysis === "done" ? colors.find(({ colorId }) => colorId === selectedId) : undefined;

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

  const handleColorChange = useEffectEvent(async ({ colorId, color }: DominantColor) => {
    if (matches[colorId]?.behr || matches[colorId]?.loading) return;
    const keep = (match: BrandColorMatch) => setMatches((all) => ({ ...all, [colorId]: match }));
    keep({ loading: true });
    const names = await getBrandColors(color, whileShown).catch(() => undefined);
    if (whileShown.aborted) return;
    animateNextLayout();
    keep({ ...names, loading: false });
    if (!names) showDialog({ title: "Error", message: "Something went wrong. Please try again." });
  });
  useEffect(() => {
    if (selected) void handleColorChange(selected);
  }, [selected, choice]);

  return {
    colors,
    selectedId,
    match: selected && (matches[selected.colorId] ?? { loading: true }),
    hasFailed: analysis === "failed",
    tryAgain: () => setAnalysis("running"),
  };
}
