// A tooltip around its anchor: `<Tooltip content="Undo"><IconButton …/></Tooltip>`.
import { cloneElement, type ReactElement, useEffect, useEffectEvent } from "react";
import { View } from "react-native";
import { useReducedMotion } from "react-native-reanimated";
import { type TooltipTrigger, useTooltipContext } from "./tooltipConfig";
import { type TooltipOptions, useAnchoredTooltip } from "./useAnchoredTooltip";

type Handlers = Record<string, unknown>;

type TooltipProps = TooltipOptions & {
  trigger?: TooltipTrigger;
  /** Shows and hides the tooltip in place of the trigger. */
  visible?: boolean;
  disabled?: boolean;
  /** The anchor: one element. */
  children: ReactElement<Handlers>;
};

/** The child's events that open the tooltip, and those that close it. */
const triggers = {
  press: { opens: "onPress" },
  longPress: { opens: "onLongPress", closes: "onPressOut" },
  hover: { opens: "onHoverIn", closes: "onHoverOut" },
  focus: { opens: "onFocus", closes: "onBlur" },
} satisfies Record<TooltipTrigger, { opens: string; closes?: string }>;

export function Tooltip({ trigger: given, visible, disabled = false, children, ...options }: TooltipProps) {
  const { config } = useTooltipContext();
  const trigger = given ?? config.defaultTrigger;
  const reducedMotion = useReducedMotion();
  const { id, anchorRef, show, hide, isVisible } = useAnchoredTooltip(
    "tooltip",
    {
      ...options,
      animation: reducedMotion ? "fade" : options.animation,
      // A window of its own would take the pointer and the focus away from the anchor, and so close again.
      renderInModal: options.renderInModal ?? (trigger === "press" || trigger === "longPress"),
    },
    trigger,
  );

  const follow = useEffectEvent((shown: boolean) => {
    if (!shown) hide();
    else if (!disabled) show();
  });
  const { content, placement } = options;
  useEffect(() => {
    if (visible !== undefined) follow(visible);
  }, [visible, disabled, content, placement]);

  const handlers: Handlers = {};
  if (visible === undefined && !disabled) {
    const { opens, closes }: { opens: string; closes?: string } = triggers[trigger];
    const first = (step: () => void, name: string) => {
      handlers[name] = (event: unknown) => {
        step();
        const own = children.props[name];
        if (typeof own === "function") own(event);
      };
    };
    const open = () => (trigger === "press" && isVisible ? hide() : show());
    first(open, opens);
    if (closes) first(hide, closes);
  }

  return (
    <View ref={anchorRef} collapsable={false} style={{ alignSelf: "flex-start" }}>
      {cloneElement(children, { "aria-describedby": id, ...handlers })}
    </View>
  );
}
