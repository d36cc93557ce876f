// What the wrapper and the imperative hook share: an anchor that is measured, and a request that is filled up from the
// configuration and shown beside it.
import { type ReactNode, useRef, useState } from "react";
import type { View } from "react-native";
import type { Offset, TooltipPlacement } from "./placement";
import {
  type AnchorHighlight,
  type TooltipAnimation,
  type TooltipAppearance,
  type TooltipArrow,
  type TooltipTrigger,
  useTooltipContext,
} from "./tooltipConfig";

/** What a component says of its tooltip; the configuration fills in the rest. */
export type TooltipOptions = {
  content: ReactNode;
  placement?: TooltipPlacement;
  animation?: TooltipAnimation;
  arrow?: Partial<TooltipArrow>;
  offset?: Partial<Offset>;
  appearance?: Partial<TooltipAppearance>;
  anchorHighlight?: Partial<AnchorHighlight>;
  /** In a window of its own; true by default. */
  renderInModal?: boolean;
  withBackdrop?: boolean;
  backdropColor?: string;
  closeOnBackdropPress?: boolean;
  accessibilityLabel?: string;
  onShow?: () => void;
  onHide?: () => void;
};

/** `kind` begins the id, which stays the same for as long as the component lives. */
export function useAnchoredTooltip(kind: string, options: TooltipOptions, trigger: TooltipTrigger) {
  const { config, ...context } = useTooltipContext();
  const anchorRef = useRef<View>(null);
  const [id] = useState(() => `${kind}-${Math.random().toString(36).slice(2)}`);

  const show = () => {
    anchorRef.current?.measureInWindow((pageX, pageY, width, height) => {
      context.show({
        renderInModal: true,
        withBackdrop: false,
        closeOnBackdropPress: true,
        ...options,
        id,
        trigger,
        anchor: { x: 0, y: 0, width, height, pageX, pageY },
        placement: options.placement ?? config.defaultPlacement,
        animation: options.animation ?? config.defaultAnimation,
        arrow: { ...config.arrow, ...options.arrow },
        offset: { ...config.offset, ...options.offset },
        appearance: { ...config.appearance, ...options.appearance },
        anchorHighlight: { ...config.anchorHighlight, ...options.anchorHighlight },
      });
    });
  };

  const isVisible = context.isVisible && context.activeId === id;
  return { id, anchorRef, config, show, hide: () => context.hide(id), isVisible };
}
