/*
 * Draws the title row of a post's page, with a way back and a toggle for watching the post. It
 * holds no state of its own: the caller passes in whether the user is watching and whether a
 * change is under way, and gets both presses back through callbacks. While `loading` is set, the
 * toggle is disabled, reports itself as busy and shows "..." for its label, though assistive
 * technology still reads "Watch" or "Watching".
 */
import { Press } from "@/components/buttons/Press";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { getWatcherIcon } from "../shared/watcherLabels";

type DetailHeaderProps = {
  onGoBack: () => void;
  isWatching: boolean;
  onToggleWatch: () => void;
  /** The watch toggle is under way. */
  loading: boolean;
};

export function FeatureRequestDetailHeader({
  onGoBack,
  isWatching,
  onToggleWatch,
  loading,
}: DetailHeaderProps) {
  // Colour and label follow the prop, so a press alters neither until the caller passes a new
  // `isWatching`. White goes with the `watching` background, grey with the plain one.
  const color = isWatching ? colors.white : colors.gray800;
  const label = isWatching ? "Watching" : "Watch";
  return (
    <HeaderRow
      title="Post Details"
      backIcon="arrow-back"
      backLabel="Back"
      onBack={onGoBack}
      right={
        <Press
          accessibilityLabel={label}
          accessibilityState={{ busy: loading }}
          disabled={loading}
          hitSlop={8}
          onPress={() => requestAnimationFrame(() => onToggleWatch())}
          style={[styles.watch, isWatching && styles.watching]}
        >
          <Icon name={getWatcherIcon(isWatching)} size={16} color={color} />
          <Text style={[styles.label, { color }]}>{loading ? "..." : label}</Text>
        </Press>
      }
    />
  );
}

const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily }) => ({
  watch: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    minWidth: 80,
    height: 34,
    marginRight: spacing.sm,
    paddingHorizontal: 10,
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray200,
  }),
  watching: view({ backgroundColor: colors.primary }),
  label: text({ ...textVariants.xs, fontFamily: fontFamily.semibold }),
}));
