// A tooltip that its component shows and hides by itself:
// `const { anchorRef, show } = useTooltip({ content: "New" })`, `<View ref={anchorRef} collapsable={false}>`.
import { useEffect, useRef } from "react";
import { type TooltipOptions, useAnchoredTooltip } from "./useAnchoredTooltip";

type UseTooltipOptions = TooltipOptions & {
  /** Wait between `show` and the measuring of the anchor; the configuration's own when left out. */
  showDelayMs?: number;
};

export function useTooltip({ showDelayMs, ...options }: UseTooltipOptions) {
  const tooltip = useAnchoredTooltip("imperative", options, "press");
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const delay = showDelayMs ?? tooltip.config.showDelay;

  useEffect(() => () => clearTimeout(pending.current), []);

  const show = () => {
    clearTimeout(pending.current);
    if (!tooltip.anchorRef.current) return;
    if (delay > 0) pending.current = setTimeout(tooltip.show, delay);
    else tooltip.show();
  };
  const hide = () => {
    clearTimeout(pending.current);
    tooltip.hide();
  };
  const toggle = () => (tooltip.isVisible ? hide() : show());
  return { anchorRef: tooltip.anchorRef, show, hide, toggle, isVisible: tooltip.isVisible };
}
