// The pressable that every control is built from: it shrinks while held, each press gives a haptic tick, and the second
// tap of a double tap does nothing on what the first one brought up.
// In a browser a "button" role becomes a real button, which may not hold another one: give a pressable card that
// has buttons inside the role "link".
import { use } from "react";
import { Platform, View } from "react-native";
import { runHaptic } from "@/core/device/haptics";
import { PressOverride } from "./PressOverride";
import { PressSurface } from "./pressSurface";
import type { PressSurfaceProps } from "./pressSurface/types";
import { useAim } from "./useAim";
import "@/components/browser/webStyles";

export type PressProps = Omit<PressSurfaceProps, "activeScale"> & {
  /** How far it shrinks while held. */
  activeScale?: number;
  /** False for a press that plays a haptic of its own, or none. */
  haptic?: boolean;
  /** A double tap counts once, also where the control stays for the next page: for "Next" and the like, not for "Add". */
  leadsOn?: boolean;
};

export function Press({ activeScale = 0.97, haptic = true, leadsOn, onPress, ...props }: PressProps) {
  const override = use(PressOverride);
  const isMeant = useAim(leadsOn);
  if (override?.inert) {
    const { style, children, accessibilityLabel, testID } = props;
    return <View {...{ style, children, accessibilityLabel, testID }} />;
  }
  const { busy, checked, expanded } = props.accessibilityState ?? {};
  return (
    <PressSurface
      accessibilityRole="button"
      // A browser reads the state only in this form.
      aria-busy={busy}
      aria-checked={checked}
      aria-expanded={expanded}
      {...props}
      {...selectionOf(props)}
      accessibilityState={{ ...props.accessibilityState, disabled: Boolean(props.disabled) }}
      activeScale={activeScale}
      onLongPress={props.onLongPress ?? override?.onLongPress}
      onPress={
        onPress &&
        ((event) => {
          if (!isMeant(event)) return;
          if (haptic) runHaptic();
          onPress(event);
        })
      }
    />
  );
}

/** How a browser says "selected" of the roles that cannot be so. */
const selectionWords: Record<string, string> = {
  button: "aria-pressed",
  link: "aria-current",
  menuitem: "aria-current",
  radio: "aria-checked",
  checkbox: "aria-checked",
};

function selectionOf({ role, accessibilityRole, accessibilityState, ...props }: PressProps) {
  const selected = props["aria-selected"] ?? accessibilityState?.selected;
  if (selected === undefined || Platform.OS !== "web") return undefined;
  const word = selectionWords[role ?? accessibilityRole ?? "button"] ?? "aria-selected";
  return { "aria-selected": undefined, [word]: selected };
}
