// Everything of the open tooltip that is drawn: the backdrop, an unseen copy of the bubble that is measured first, and
// the bubble at its place, in a window of its own or over the provider's children.
import { useState } from "react";
import { type LayoutChangeEvent, Modal, Pressable, StyleSheet, View } from "react-native";
import { createStyles, view } from "@/theme/createStyles";
import { useIsAppCovered } from "@/components/overlays/appCover";
import { AnimatedBackdrop } from "./AnimatedBackdrop";
import { InlineBackdrop } from "./InlineBackdrop";
import { computePosition, type TooltipPosition } from "./placement";
import { BubbleContent, TooltipBubble } from "./TooltipBubble";
import type { OpenTooltip, TooltipConfig } from "./tooltipConfig";

type TooltipLayerProps = {
  tooltip: OpenTooltip;
  /** False while it leaves. */
  visible: boolean;
  config: TooltipConfig;
  /**
   * Called by a press on the backdrop, where that is allowed, and by the window's own request to
   * close.
   */
  onDismiss: () => void;
};

/**
 * Holds the request itself, not its id, as the two are compared by identity: a second request
 * under the same id is measured again.
 */
type Placed = { tooltip: OpenTooltip; width: number; height: number; position: TooltipPosition };

/**
 * Draws a new request twice: first the unseen copy, whose layout calls `measured`, then, with the
 * place in the state, the bubble instead of the copy.
 */
export function TooltipLayer({ tooltip, visible, config, onDismiss }: TooltipLayerProps) {
  const isAppCovered = useIsAppCovered();
  const [latest, setPlaced] = useState<Placed | null>(null);
  // A place counts only for the request it was measured for.
  const placed = latest?.tooltip === tooltip ? latest : null;
  const { renderInModal, withBackdrop, backdropColor, closeOnBackdropPress } = tooltip;

  // Stores the request that this drawing was for. Should a newer one have come meanwhile, the
  // result is passed over and the new copy is measured.
  const measured = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    const { anchor, placement, offset, arrow } = tooltip;
    const size = { tooltipWidth: width, tooltipHeight: height };
    const { screenPadding } = config;
    // The anchor is already in the coordinates of the space that is drawn in: the window's for a
    // modal, the provider's otherwise.
    const position = computePosition({ anchor, ...size, placement, offset, arrow, screenPadding });
    setPlaced({ tooltip, width, height, position });
  };

  // The backdrop comes first, so that the bubble lies above it and above its press targets.
  const layer = (
    <>
      {renderInModal && (withBackdrop || closeOnBackdropPress) && (
        // The window takes every touch, so that even an undimmed one must close on a press beside the bubble.
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Dismiss tooltip"
          disabled={!closeOnBackdropPress}
          onPress={onDismiss}
          style={StyleSheet.absoluteFill}
        >
          {withBackdrop && (
            <AnimatedBackdrop visible={visible} config={config} color={backdropColor ?? "rgba(0,0,0,0.25)"} />
          )}
        </Pressable>
      )}
      {!renderInModal && withBackdrop && (
        <InlineBackdrop
          anchor={tooltip.anchor}
          highlight={tooltip.anchorHighlight}
          color={backdropColor}
          visible={visible}
          config={config}
          onPress={closeOnBackdropPress ? onDismiss : undefined}
        />
      )}
      {placed ? (
        <View style={[styles.bubble, { top: placed.position.top, left: placed.position.left }]}>
          <TooltipBubble
            key={tooltip.id}
            tooltip={tooltip}
            position={placed.position}
            visible={visible}
            config={config}
          />
        </View>
      ) : (
        <View aria-hidden style={styles.measuring}>
          <BubbleContent tooltip={tooltip} onLayout={measured} />
        </View>
      )}
    </>
  );

  // Stands below the hooks, which have to run in every drawing. The component stays mounted while
  // it draws nothing, so a place that was found is still there when the app is uncovered.
  if (isAppCovered) return null;
  if (!renderInModal) return <View style={styles.inline}>{layer}</View>;
  // Stays `visible` while the tooltip leaves, as the bubble and the backdrop fade by themselves
  // inside it; the window goes when the provider drops the request. On Android the back button
  // arrives at `onRequestClose`, whatever `closeOnBackdropPress` says.
  return (
    <Modal
      visible
      transparent
      statusBarTranslucent
      hardwareAccelerated
      animationType="none"
      accessibilityViewIsModal={false}
      onRequestClose={onDismiss}
    >
      {layer}
    </Modal>
  );
}

/**
 * `box-none` lets touches beside the bubble through to what is below. The copy to measure is far
 * outside and transparent, and being absolute it takes its size from its content without moving
 * anything.
 */
const styles = createStyles(() => ({
  inline: view({
    position: "absolute",
    inset: 0,
    zIndex: 9999,
    elevation: 9999,
    pointerEvents: "box-none",
  }),
  bubble: view({ position: "absolute", pointerEvents: "box-none" }),
  measuring: view({ position: "absolute", top: -9999, left: -9999, opacity: 0, pointerEvents: "none" }),
}));
