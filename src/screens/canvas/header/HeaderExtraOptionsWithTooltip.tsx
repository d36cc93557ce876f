/*
 * Wraps the further options in an anchor for a hint and reports what happens to that hint.
 * `useHeaderHint` returns a ref for the wrapper and a press-in callback for the menu's trigger,
 * and both have to be attached for the hint to know its place and the press. The remaining props
 * pass straight through to the menu.
 */
import { View } from "react-native";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { ExtraOptions, type ExtraOptionsProps } from "@/flows/workspace/menu/ExtraOptions";
import { type HintEvent, useHeaderHint } from "./useHeaderHint";

type HeaderExtraOptionsProps = ExtraOptionsProps & {
  showExtraOptionsTooltip: boolean;
  onExtraOptionsTooltipClose: () => void;
};

/**
 * The two ways to dismiss the hint share one event name and differ only in `method`. The record
 * covers each `HintEvent`, so a new kind of event fails type checking until it gets an entry.
 */
const hintEvents: Record<HintEvent, [name: string, details?: object]> = {
  shown: ["tooltip_workspace_extra_options_shown"],
  clicked: ["tooltip_workspace_extra_options_clicked"],
  closed: ["tooltip_workspace_extra_opts_dismissed", { method: "close" }],
  left: ["tooltip_workspace_extra_opts_dismissed", { method: "backdrop" }],
};

export function HeaderExtraOptionsWithTooltip({
  showExtraOptionsTooltip,
  onExtraOptionsTooltipClose,
  ...options
}: HeaderExtraOptionsProps) {
  const { anchorRef, onTriggerPressIn } = useHeaderHint({
    isRequested: showExtraOptionsTooltip,
    message:
      "Want to know the cost? Tap here for an instant cost estimate, along with download and sharing options.",
    placement: "bottom-end",
    shift: 2,
    onClose: onExtraOptionsTooltipClose,
    report: (event) => {
      const [name, details] = hintEvents[event];
      trackEvent(name, { ...details, source: "workspace_header" });
    },
  });
  // Without `collapsable={false}` Android may flatten this view away, as it draws nothing itself,
  // and the ref would have no native view to point at.
  return (
    <View ref={anchorRef} collapsable={false}>
      <ExtraOptions {...options} onTriggerPressIn={onTriggerPressIn} />
    </View>
  );
}
