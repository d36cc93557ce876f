// When the header's two first-run hints are due. Each is decided at most once while the canvas is open, and shown at
// most once on a device.
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import {
  getAdditionalImageTooltipShown,
  getOnboardingCompletedAt,
  getWorkspaceExtraOptionsHeaderTooltipShown,
  setAdditionalImageTooltipShown,
  setWorkspaceExtraOptionsHeaderTooltipShown,
} from "@/core/device/flags";
import { logger } from "@/core/logger";

const newcomersTime = 24 * 60 * 60 * 1000;
const manyCollections = 3;

/** For somebody who has just started: another picture can be added. */
async function isBackTooltipDue(collectionCount: number) {
  const [completedAt, isShown] = await Promise.all([
    getOnboardingCompletedAt(),
    getAdditionalImageTooltipShown(),
  ]);
  return (
    !isShown &&
    completedAt !== null &&
    collectionCount < manyCollections &&
    Date.now() - Date.parse(completedAt) <= newcomersTime
  );
}

const isExtraOptionsTooltipDue = async () => !(await getWorkspaceExtraOptionsHeaderTooltipShown());

type Rule = {
  /** The number of results at which the hint is considered. */
  at: number;
  isDue: (collectionCount: number) => Promise<boolean>;
  remember: () => Promise<void>;
  name: string;
};

const backRule: Rule = {
  at: 2,
  isDue: isBackTooltipDue,
  remember: setAdditionalImageTooltipShown,
  name: "back tooltip",
};
const extraOptionsRule: Rule = {
  at: 1,
  isDue: isExtraOptionsTooltipDue,
  remember: setWorkspaceExtraOptionsHeaderTooltipShown,
  name: "extra options header tooltip",
};

function useTooltipRequest(rule: Rule, outputCount: number, collectionCount: number) {
  // Beneath another screen a hint would point at nothing, and be used up.
  const isFocused = useIsFocused();
  const [isRequested, setIsRequested] = useState(false);
  const isDecided = useRef(false);

  const decide = useEffectEvent(async (isCurrent: () => boolean) => {
    isDecided.current = true;
    try {
      if (!(await rule.isDue(collectionCount))) return;
      if (!isCurrent()) return;
      await rule.remember();
      if (isCurrent()) setIsRequested(true);
    } catch (error) {
      logger.error(`Failed to evaluate ${rule.name} visibility`, error);
    }
  });

  useEffect(() => {
    if (!isFocused || outputCount !== rule.at || isDecided.current) return;
    let isCurrent = true;
    void decide(() => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [rule, outputCount, collectionCount, isFocused]);

  return [isRequested && isFocused, setIsRequested] as const;
}

export function useHeaderTooltips(outputCount: number, collectionCount: number) {
  const [showBackTooltip, setShowBackTooltip] = useTooltipRequest(backRule, outputCount, collectionCount);
  const [showExtraOptionsTooltip, setShowExtraOptionsTooltip] = useTooltipRequest(
    extraOptionsRule,
    outputCount,
    collectionCount,
  );
  // Made for the first result alone.
  if (showExtraOptionsTooltip && outputCount !== extraOptionsRule.at) setShowExtraOptionsTooltip(false);
  return {
    showBackTooltip,
    onBackTooltipClose: () => setShowBackTooltip(false),
    showExtraOptionsTooltip,
    onExtraOptionsTooltipClose: () => setShowExtraOptionsTooltip(false),
  };
}
