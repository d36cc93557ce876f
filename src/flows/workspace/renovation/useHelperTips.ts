/*
 * Keeps two hints in local state, reads the active helper from the store, and returns the handlers
 * that open and close them. Closing a tooltip leads to a delayed step: focusing the prompt, moving
 * on to another helper, or clearing the helper. Each of those steps waits TOOLTIP_CLOSE_DELAY.
 */
import { useState } from "react";
import { TOOLTIP_CLOSE_DELAY } from "@/theme/constants";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { runHaptic } from "@/core/device/haptics";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceActiveHelper } from "@/store/workspace/screenSelectors";
import { setWorkspaceActiveHelper } from "@/store/workspace/workspaceActions";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";

/** The hints around the prompt, and what closing each leads to. */
export function useHelperTips({ focusInput }: { focusInput: () => void }) {
  const dispatch = useAppDispatch();
  const activeHelper = useAppSelector(selectWorkspaceActiveHelper);
  const { scheduleTimeout } = useManagedTimeouts();
  const [showTips, setShowTips] = useState(false);
  const [showStyleSelectorHelper, setShowStyleSelectorHelper] = useState(false);
  // The parameter takes the selector's own type, undefined included, so one function both moves to
  // another helper and clears it.
  const showLater = (helper: typeof activeHelper) =>
    scheduleTimeout(() => dispatch(setWorkspaceActiveHelper(helper)), TOOLTIP_CLOSE_DELAY);

  return {
    activeHelper,
    showTips,
    setShowTips,
    showStyleSelectorHelper,
    /** For whoever has asked the device whether the hint is due. */
    setShowStyleSelectorHelper,
    handleInfoPress: () => {
      runHaptic();
      animateNextLayout();
      setShowTips(!showTips);
    },
    handleTooltipClose: () => {
      setShowStyleSelectorHelper(false);
      scheduleTimeout(focusInput, TOOLTIP_CLOSE_DELAY);
    },
    // Only "preserve" leads on to "preserve-2". Closing while another helper is active schedules
    // nothing, so the second hint does not bring itself back.
    handlePreserveTooltipClose: () => {
      if (activeHelper === "preserve") showLater("preserve-2");
    },
    handleGenerateTooltipClose: () => void showLater(undefined),
  };
}
