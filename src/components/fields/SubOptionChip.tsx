/*
 * Draws a rounded chip with an optional icon and a name, and passes its id on when pressed.
 * Whether it is selected is the caller's to say; the chip only changes its colours accordingly.
 */
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";

type SubOptionChipProps = {
  id: string;
  name: string;
  icon?: IconName;
  /** While it is not selected; grey when left out. */
  iconColor?: string;
  selected: boolean;
  /**
   * Receives the chip's own id, so a whole row can share one handler.
   */
  onPress: (id: string) => void;
};

/** One option in a row of filters or categories. */
export function SubOptionChip({
  id,
  name,
  icon,
  iconColor = colors.gray500,
  selected,
  onPress,
}: SubOptionChipProps) {
  // Selected, icon and name both turn white on the primary colour. Otherwise the name is black and
  // the icon takes iconColor.
  return (
    <Press
      accessibilityLabel={name}
      accessibilityHint="Double tap to choose this"
      accessibilityState={{ selected }}
      onPress={() => onPress(id)}
      style={[styles.chip, selected && styles.selected]}
    >
      {icon && <Icon name={icon} size={19} color={selected ? colors.white : iconColor} />}
      <Text style={[styles.name, { color: selected ? colors.white : colors.black }]}>{name}</Text>
    </Press>
  );
}

/**
 * The selected style comes after the chip style and replaces only its background.
 */
const styles = createStyles((theme) => ({
  chip: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 34,
    paddingHorizontal: 14,
    borderRadius: theme.borderRadius.full,
    backgroundColor: colors.gray100,
  }),
  selected: view({ backgroundColor: colors.primary }),
  name: text({ ...theme.textVariants.xs, fontFamily: theme.fontFamily.medium }),
}));
