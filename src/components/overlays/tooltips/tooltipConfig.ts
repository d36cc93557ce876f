// What a tooltip is asked for, and the defaults that a request is filled up from.
import { createContext, type ReactNode, use } from "react";
import type { ColorValue, TextStyle } from "react-native";
import type { Anchor, Offset, TooltipPlacement } from "./placement";

export type TooltipTrigger = "press" | "longPress" | "hover" | "focus";
export type TooltipAnimation = "fade" | "scale" | "shift" | "none";
/** An empty colour means the bubble's own. */
export type TooltipArrow = { visible: boolean; size: number; color: string };
export type AnchorHighlight = { padding: number; borderRadius: number };

export type TooltipAppearance = {
  backgroundColor: ColorValue;
  borderRadius: number;
  paddingHorizontal: number;
  paddingVertical: number;
  maxWidth: number;
  shadow: "none" | "sm" | "md" | "lg";
  textStyle: TextStyle;
  borderColor?: ColorValue;
  borderWidth?: number;
};

export type TooltipConfig = {
  defaultPlacement: TooltipPlacement;
  defaultTrigger: TooltipTrigger;
  defaultAnimation: TooltipAnimation;
  /** Milliseconds. */
  enterDuration: number;
  exitDuration: number;
  showDelay: number;
  hideDelay: number;
  /** What a bubble keeps from the window's edges. */
  screenPadding: number;
  closeOnBackdropPress: boolean;
  closeOnBackPress: boolean;
  arrow: TooltipArrow;
  offset: Offset;
  appearance: TooltipAppearance;
  /** The cut-out around the anchor in an inline backdrop. */
  anchorHighlight: AnchorHighlight;
};

export type TooltipShowRequest = {
  id?: string;
  content: ReactNode;
  anchor: Anchor;
  placement: TooltipPlacement;
  trigger: TooltipTrigger;
  animation: TooltipAnimation;
  arrow: TooltipArrow;
  offset: Offset;
  appearance: TooltipAppearance;
  anchorHighlight: AnchorHighlight;
  /** In a window of its own, or else inside the provider's container. */
  renderInModal: boolean;
  withBackdrop: boolean;
  backdropColor?: string;
  closeOnBackdropPress: boolean;
  accessibilityLabel?: string;
  onShow?: () => void;
  onHide?: () => void;
};

export type OpenTooltip = TooltipShowRequest & { id: string };

export const DEFAULT_CONFIG: TooltipConfig = {
  defaultPlacement: "top",
  defaultTrigger: "press",
  defaultAnimation: "scale",
  enterDuration: 180,
  exitDuration: 140,
  showDelay: 0,
  hideDelay: 0,
  screenPadding: 8,
  closeOnBackdropPress: true,
  closeOnBackPress: true,
  arrow: { visible: true, size: 10, color: "" },
  offset: { mainAxis: 6, crossAxis: 0 },
  appearance: {
    backgroundColor: "#1a1a1a",
    borderRadius: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    maxWidth: 240,
    shadow: "md",
    textStyle: { color: "#ffffff", fontSize: 13, lineHeight: 18, fontWeight: "400" },
  },
  anchorHighlight: { padding: 0, borderRadius: 12 },
};

type Parts = "arrow" | "offset" | "appearance" | "anchorHighlight";

/** Any part of the configuration; its records may be given in part too. */
export type PartialTooltipConfig = Partial<Omit<TooltipConfig, Parts>> & {
  [Part in Parts]?: Partial<TooltipConfig[Part]>;
};

export function mergeConfig(base: TooltipConfig, config?: PartialTooltipConfig): TooltipConfig {
  if (!config) return base;
  return {
    ...base,
    ...config,
    arrow: { ...base.arrow, ...config.arrow },
    offset: { ...base.offset, ...config.offset },
    appearance: { ...base.appearance, ...config.appearance },
    anchorHighlight: { ...base.anchorHighlight, ...config.anchorHighlight },
  };
}

type TooltipContextValue = {
  /** Shows a tooltip in place of the one that is open, and returns its id at once. */
  show: (request: TooltipShowRequest) => string;
  /** Hides the tooltip of this id, or whichever is open. */
  hide: (id?: string) => void;
  hideAll: () => void;
  isVisible: boolean;
  activeId: string | undefined;
  config: TooltipConfig;
};

export const TooltipContext = createContext<TooltipContextValue>({
  show: () => "",
  hide: () => undefined,
  hideAll: () => undefined,
  isVisible: false,
  activeId: undefined,
  config: DEFAULT_CONFIG,
});

export const useTooltipContext = () => use(TooltipContext);
