/*
 * Draws the actions for one result as a column of icons and passes each press on to
 * `useOutputOptions`. An entry's title ties everything together: it decides whether the entry
 * shows, serves as its label and key, and names the action to run. The component itself holds only
 * whether the panel is unfolded; the favourite mark comes from the caller, and the busy state from
 * the hook.
 */
import { useState } from "react";
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { runHaptic } from "@/core/device/haptics";
import { createStyles, text, view } from "@/theme/createStyles";
import { type OptionTitle, useOutputOptions } from "./useOutputOptions";

/**
 * Entries appear in this order. The two hearts are neighbours and exclude each other, so the heart
 * keeps its place when the mark changes.
 */
export const options: { title: OptionTitle; icon: IconName; iconColor?: string }[] = [
  { title: "Add to Favorites", icon: "heart-outline" },
  { title: "Remove from Favorites", icon: "heart", iconColor: "red" },
  { title: "Download", icon: "download" },
  { title: "High Resolution", icon: "expand-outline" },
  { title: "Delete", icon: "trash" },
];

type OptionsOverlayProps = {
  imageId: string;
  /** The open project's when left out. */
  collectionId?: string;
  isFavorite: boolean;
  /**
   * Only dims the entry here; it can still be pressed, and the hook then does nothing.
   */
  is4kDisabled: boolean;
  /**
   * Without the toggle the panel stays folded, so "High Resolution" and "Delete" cannot be
   * reached.
   */
  disableExtraTools?: boolean;
  /**
   * Puts the panel at 120 from the top instead of 8, which leaves room for the viewer's close
   * button.
   */
  fullScreen?: boolean;
};

/** Floats at a result's right edge: icons alone, or unfolded with their titles and two more. */
export function OptionsOverlay({
  isFavorite,
  disableExtraTools,
  fullScreen,
  ...output
}: OptionsOverlayProps) {
  const [expanded, setExpanded] = useState(false);
  const { act, isBusy } = useOutputOptions(output);
  // Typed by title, so a new option does not compile until its visibility is settled here. For an
  // unmarked result the folded panel shows "Add to Favorites" and "Download"; unfolded, it shows
  // those two, "High Resolution" and "Delete".
  const isShown: Record<OptionTitle, boolean> = {
    "Add to Favorites": !isFavorite,
    "Remove from Favorites": isFavorite,
    Download: true,
    "High Resolution": expanded,
    Delete: expanded,
  };

  // Gives its own light haptic, which is why the toggle is drawn with `haptic={false}`. The
  // animation must be requested before the state changes, or the unfolding would not be covered by
  // it.
  const toggle = () => {
    runHaptic("light");
    animateNextLayout();
    setExpanded(!expanded);
  };

  return (
    <View style={[styles.panel, fullScreen ? styles.low : styles.high, expanded && styles.shaded]}>
      {options
        .filter(({ title }) => isShown[title])
        .map(({ title, icon, iconColor = "white" }) => (
          <Press
            key={title}
            accessibilityLabel={title}
            hitSlop={7}
            disabled={isBusy}
            onPress={() => act(title)}
            style={[styles.entry, title === "High Resolution" && output.is4kDisabled && styles.dimmed]}
          >
            {expanded && <Text style={styles.title}>{title}</Text>}
            <Icon name={icon} size={26} color={iconColor} style={styles.glyph} />
          </Press>
        ))}
      {!disableExtraTools && (
        <Press
          accessibilityLabel="More options"
          aria-expanded={expanded}
          hitSlop={7}
          haptic={false}
          onPress={toggle}
        >
          <Icon
            name={expanded ? "chevron-up" : "chevron-down"}
            size={26}
            color="white"
            style={styles.glyph}
          />
        </Press>
      )}
    </View>
  );
}

/**
 * `low` and `high` exclude each other, while `shaded` is added for the unfolded panel so that the
 * white titles can be read on any picture.
 */
const styles = createStyles(({ spacing, fontFamily, textVariants }) => ({
  panel: view({
    position: "absolute",
    alignItems: "flex-end",
    padding: 15,
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
  }),
  low: view({ top: 120, right: 0, gap: 15 }),
  high: view({ top: 8, right: 8, gap: 8 }),
  shaded: view({ backgroundColor: "rgba(0, 0, 0, 0.4)" }),
  entry: view({ flexDirection: "row", alignItems: "center", gap: spacing.base }),
  dimmed: view({ opacity: 0.6 }),
  title: text({ ...textVariants.sm, fontFamily: fontFamily.medium, color: "white" }),
  // A tall picture lies under them, and may be white.
  glyph: text({ textShadowColor: "rgba(0, 0, 0, 0.6)", textShadowRadius: 4 }),
}));
