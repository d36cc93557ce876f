// A card that offers a choice among a few options. Its host closes it: after a choice `onClose` follows `onSelect`.
import { ScrollView, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Text } from "@/components/text/Text";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import type { Option } from "./useBoardList";

/**
 * An icon is optional, so a plain list of options, such as the statuses in `Moderation`, can be
 * passed as it is.
 */
export type PickerOption = Option & { icon?: IconName };

type FilterModalProps = {
  isOpen: boolean;
  onClose: () => void;
  title: string;
  message?: string;
  options: readonly PickerOption[];
  /**
   * Compared with the `value` of each option. If none matches, no radio is checked; pressing the
   * one that is checked still calls `onSelect`.
   */
  selectedValue: string;
  onSelect: (value: string) => void;
};

/**
 * Keeps no state: the host owns both the open flag and the selection, and the card only reports
 * presses.
 */
export function FilterModal(props: FilterModalProps) {
  const { isOpen, onClose, title, message, options, selectedValue, onSelect } = props;
  // `isOpen` is the value from the render that made this handler. The first press finds it true
  // and selects; `onClose` then has the host render with false, and a press on the fading card
  // gets a handler that only closes.
  const choose = (value: string) =>
    requestAnimationFrame(() => {
      // A second press, while the card fades out, chooses nothing.
      if (isOpen) onSelect(value);
      // Runs in either case, so a host must bear being told to close more than once.
      onClose();
    });
  // A close request and a press outside both go to `onClose` alone, without a choice. The card is
  // no taller than the space within its margins, so a long list scrolls inside it while the title
  // stays in place. Option values serve as keys and must differ from each other.
  return (
    <OverlayWindow visible={isOpen} onRequestClose={onClose} onPressOutside={onClose} outsideLabel="Close">
      <View style={[centred, styles.margins]}>
        <View style={styles.card}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {title}
          </Text>
          {message && <Text style={styles.message}>{message}</Text>}
          <ScrollView role="radiogroup" aria-label={title} contentContainerStyle={styles.options}>
            {options.map((option) => (
              <OptionItem
                key={option.value}
                option={option}
                isSelected={option.value === selectedValue}
                onSelect={choose}
              />
            ))}
          </ScrollView>
        </View>
      </View>
    </OverlayWindow>
  );
}

type OptionItemProps = { option: PickerOption; isSelected: boolean; onSelect: (value: string) => void };

/**
 * `onSelect` is the card's `choose`, not the host's own callback, so each press also leads to
 * closing.
 */
function OptionItem({ option: { value, label, icon }, isSelected, onSelect }: OptionItemProps) {
  // The selection shows in the background, icon and label, and `checked` tells it to assistive
  // technology.
  return (
    <Press
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected }}
      onPress={() => onSelect(value)}
      style={[styles.option, isSelected && styles.selected]}
    >
      {icon && <Icon name={icon} size={20} color={isSelected ? colors.white : colors.gray600} />}
      <Text variant="base" style={isSelected && styles.selectedLabel}>
        {label}
      </Text>
    </Press>
  );
}

/**
 * `selected` overrides the border and background colours of `option`, so it has to come after it
 * in the style array. The card fills the width between the margins, but no more than 320.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants, shadows }) => ({
  margins: view({ paddingHorizontal: spacing.xl, paddingVertical: spacing.xl5 }),
  card: view({
    width: "100%",
    maxWidth: 320,
    maxHeight: "100%",
    paddingTop: spacing.xl,
    paddingBottom: spacing.sm,
    borderRadius: borderRadius.xxl,
    backgroundColor: colors.white,
    ...shadows.lg,
  }),
  title: text({ ...textVariants.lg, fontFamily: fontFamily.bold, textAlign: "center" }),
  message: text({ ...textVariants.sm, color: colors.gray600, textAlign: "center" }),
  options: view({ paddingHorizontal: spacing.xl, paddingVertical: spacing.base, gap: spacing.sm }),
  option: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    minHeight: 52,
    borderWidth: 1,
    borderColor: colors.gray200,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray50,
  }),
  selected: view({ borderColor: colors.primary, backgroundColor: colors.primary }),
  selectedLabel: text({ color: colors.white, fontFamily: fontFamily.bold }),
}));
