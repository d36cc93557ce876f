/*
 * Draws a labelled pill in a look taken from pillLooks, with an optional icon on either side of
 * the label. SaveButton and LocationPermissionButton are the same pill with one fixed icon, which
 * a flag can hide.
 */
import { ActivityIndicator } from "react-native";
import { pillLooks } from "@/components/buttons/pillLooks";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { FadingPress } from "@/components/buttons/FadingPress";
import { createStyles, text, view } from "@/theme/createStyles";

type PillProps = {
  label: string;
  onPress?: () => void;
  variant?: "primary" | "secondary";
  /**
   * Being busy does not set this: pass both where a busy pill must take no press.
   */
  disabled?: boolean;
  /** A spinner takes the icon's place. */
  isBusy?: boolean;
};

export function PillButton({
  label,
  onPress,
  variant = "primary",
  disabled,
  isBusy,
  icon,
  iconRight,
}: PillProps & { icon?: IconName; iconRight?: IconName }) {
  // Disabled wins over the variant. The colour is split off for the icons, the spinner and the
  // label; the rest styles the pill itself.
  const { color, ...ground } = pillLooks[disabled ? "disabled" : variant];
  return (
    <FadingPress
      accessibilityLabel={label}
      accessibilityState={{ busy: isBusy }}
      disabled={disabled}
      onPress={onPress}
      style={[styles.pill, ground]}
    >
      {isBusy ? (
        <ActivityIndicator aria-hidden size={20} color={color} />
      ) : (
        icon && <Icon name={icon} size={20} color={color} />
      )}
      <Text style={[styles.label, { color }]}>{label}</Text>
      {iconRight && <Icon name={iconRight} size={20} color={color} />}
    </FadingPress>
  );
}

/**
 * The flag hides only the icon: a busy pill shows its spinner even when showIcon is false.
 */
export const SaveButton = ({ showIcon = true, ...props }: PillProps & { showIcon?: boolean }) => (
  <PillButton {...props} icon={showIcon ? "save-outline" : undefined} />
);

/**
 * The arrow stands after the label, so the spinner does not replace it.
 */
export const LocationPermissionButton = ({
  showArrow = true,
  ...props
}: PillProps & { showArrow?: boolean }) => (
  <PillButton {...props} iconRight={showArrow ? "arrow-forward" : undefined} />
);

const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily }) => ({
  pill: view({
    height: 52,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderWidth: 2,
    borderRadius: borderRadius.full,
  }),
  label: text({ ...textVariants.base, fontFamily: fontFamily.semibold }),
}));
