/*
 * Draws a button with an optional icon and a one-line label in one of a few fixed colour sets. The
 * tone picks the set, and props that aren't used here go on to `Press`.
 */
import type { ReactNode } from "react";
import { Press, type PressProps } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { look } from "./look";

const tones = {
  primary: { backgroundColor: Colors.primary, borderColor: Colors.primary, ink: Colors.background },
  grey: { backgroundColor: Colors.gray[100], borderColor: Colors.border, ink: Colors.text },
  outline: { backgroundColor: Colors.background, borderColor: Colors.gray[300], ink: Colors.text },
  disabled: { backgroundColor: Colors.gray[200], borderColor: Colors.gray[200], ink: Colors.textTertiary },
};

type WideButtonProps = Omit<PressProps, "children"> & {
  label: string;
  tone?: keyof typeof tones;
  icon?: IconName;
  /** Takes the icon's place. */
  prefix?: ReactNode;
};

/** The consultations' button: in the primary colour, and grey while it is disabled. */
export function WideButton({ label, tone = "primary", icon, prefix, style, ...props }: WideButtonProps) {
  // Being disabled overrules the tone. `ink` is taken out because it colours the icon and the
  // text; what remains is the button's own style.
  const { ink, ...paint } = tones[props.disabled ? "disabled" : tone];
  // `props` follows the label, so a caller's `accessibilityLabel` replaces it in speech; one
  // passed as undefined would replace it too. `style` comes last and can change colours and size.
  return (
    <Press leadsOn accessibilityLabel={label} {...props} style={[styles.button, paint, style]}>
      {prefix ?? (icon && <Icon name={icon} size={18} color={ink} />)}
      <Text numberOfLines={1} style={[look.name, { flexShrink: 1, fontSize: 15, color: ink }]}>
        {label}
      </Text>
    </Press>
  );
}

const styles = createStyles(({ spacing, borderRadius }) => ({
  button: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    height: 50,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderRadius: borderRadius.xl,
  }),
}));
