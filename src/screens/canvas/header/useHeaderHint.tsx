// A hint beside one of the header's buttons, shown two seconds after it was asked for.
import { useEffect, useEffectEvent, useRef } from "react";
import { View } from "react-native";
import { HIT_SLOPS } from "@/theme/constants";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import type { TooltipPlacement } from "@/components/overlays/tooltips/placement";
import { useTooltip } from "@/components/overlays/tooltips/useTooltip";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { createStyles, text, view } from "@/theme/createStyles";

/** `closed` by its own button, `left` in any other way: a press beside it, the system's back, a turn of the phone. */
export type HintEvent = "shown" | "clicked" | "closed" | "left";

type HeaderHint = {
  isRequested: boolean;
  message: string;
  accessibilityLabel?: string;
  placement: TooltipPlacement;
  /** Points along the button's edge. */
  shift: number;
  report: (event: HintEvent) => void;
  onClose: () => void;
};

export function useHeaderHint({
  isRequested,
  message,
  placement,
  shift,
  report,
  onClose,
  ...hint
}: HeaderHint) {
  const { width } = useScreenDimensions();
  /** Whoever closes the hint here has said why. */
  const isExplained = useRef(false);

  const close = (event: HintEvent) => {
    isExplained.current = true;
    report(event);
    onClose();
  };

  const tooltip = useTooltip({
    content: (
      <View style={[styles.content, { width: Math.min(width / 2, 280) }]}>
        <Text style={styles.message}>{message}</Text>
        <Press
          accessibilityLabel="Dismiss tooltip"
          hitSlop={HIT_SLOPS.medium}
          onPress={() => close("closed")}
        >
          <Icon name="x" size={18} color="#667085" />
        </Press>
      </View>
    ),
    accessibilityLabel: hint.accessibilityLabel ?? message,
    placement,
    animation: "fade",
    renderInModal: false,
    withBackdrop: true,
    showDelayMs: 2000,
    arrow: { size: 10, color: "white" },
    offset: { mainAxis: 6, crossAxis: shift },
    appearance,
    anchorHighlight: { padding: 2, borderRadius: 999 },
    onShow: () => report("shown"),
    onHide: () => {
      if (!isExplained.current) report("left");
      onClose();
    },
  });

  const follow = useEffectEvent((isWanted: boolean) => {
    isExplained.current = !isWanted;
    if (isWanted) tooltip.show();
    else tooltip.hide();
  });
  useEffect(() => follow(isRequested), [isRequested]);

  return {
    anchorRef: tooltip.anchorRef,
    /** For the moment at which the button itself is touched. */
    onTriggerPressIn: () => {
      if (isRequested) close("clicked");
    },
  };
}

const appearance = {
  backgroundColor: "white",
  borderRadius: 14,
  paddingHorizontal: 14,
  paddingVertical: 12,
  maxWidth: 400,
  shadow: "lg",
} as const;

const styles = createStyles((theme) => ({
  content: view({ flexDirection: "row", alignItems: "flex-start", gap: theme.spacing.sm }),
  message: text({ flex: 1, fontSize: 14, lineHeight: 20 }),
}));
