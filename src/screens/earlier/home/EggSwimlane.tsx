/*
 * Draws a titled row of round style thumbnails that scrolls sideways. The styles come from the
 * caller, while the one to mark is read from the store, so the mark follows the workspace without
 * a prop. Presses only go out through the callbacks: nothing here changes the selection, and the
 * mark moves once the store does.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Text } from "@/components/text/Text";
import type { Style } from "@/core/api/projectTypes";
import { blurHash } from "@/core/constants";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceStyleId } from "@/store/workspace/workspaceOptionSelectors";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, text, view } from "@/theme/createStyles";

type EggSwimlaneProps = {
  /**
   * Left out, it counts as an empty list: the heading still shows, above an empty row.
   */
  data?: readonly Style[];
  /**
   * Also names the whole group for screen readers.
   */
  title?: string;
  /** Chooses the size of the thumbnails alone: 1 makes them smaller. The row never wraps. */
  rows?: number;
  /**
   * The "See All" link is drawn only when this is given.
   */
  onSeeAllPress?: () => void;
  /**
   * Gets the whole style, not just its id. Without it the items can still be pressed, but nothing
   * follows.
   */
  onItemPress?: (style: Style) => void;
};

/** A row of round style previews, with a mark on the workspace's style. What a press means is up to the caller. */
export function EggSwimlane({ data = [], title, rows = 2, onSeeAllPress, onItemPress }: EggSwimlaneProps) {
  // When this matches no style in `data`, no item carries the mark.
  const selectedId = useAppSelector(selectWorkspaceStyleId);
  // Any value other than 1, the default 2 included, gives the larger size.
  const side = rows === 1 ? 55 : 60;
  // Half the side as radius makes a circle: 60 gives 30. The thumbnail and the mark share this
  // object, so the dark veil covers the picture exactly.
  const circle = { width: side, height: side, borderRadius: side / 2 };

  return (
    <View role="group" aria-label={title}>
      <View style={styles.heading}>
        <Text style={styles.title}>{title}</Text>
        {onSeeAllPress && (
          <Press haptic={false} hitSlop={HIT_SLOPS.small} onPress={onSeeAllPress}>
            <Text style={styles.seeAll}>See All</Text>
          </Press>
        )}
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.line}>
        {data.map((style) => (
          <Press
            key={style.id}
            accessibilityLabel={style.name}
            aria-selected={style.id === selectedId}
            onPress={() => onItemPress?.(style)}
            style={styles.item}
          >
            <View>
              <Thumbnail source={style.previewImage} blurhash={blurHash} transition={130} style={circle} />
              {style.id === selectedId && (
                <View style={[styles.mark, circle]}>
                  <Icon name="check" size={26} color="white" />
                </View>
              )}
            </View>
            <Text numberOfLines={2} style={styles.name}>
              {style.name}
            </Text>
          </Press>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * An item is 68 wide, a little more than the larger circle of 60, which gives the name below some
 * extra room before it wraps to its second line.
 */
const styles = createStyles((theme) => ({
  heading: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: theme.spacing.lg,
    paddingBottom: theme.spacing.sm,
  }),
  title: text({ ...theme.textVariants.sm, flexShrink: 1, fontFamily: theme.fontFamily.bold }),
  seeAll: text({ ...theme.textVariants.xs, paddingVertical: 4, fontFamily: theme.fontFamily.bold }),
  line: view({ alignItems: "flex-start", gap: theme.spacing.xs, paddingHorizontal: theme.spacing.base }),
  item: view({ width: 68, alignItems: "center", gap: theme.spacing.xs }),
  mark: view({
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(0, 0, 0, 0.3)",
  }),
  name: text({ fontSize: 9, lineHeight: 12, fontFamily: theme.fontFamily.semibold, textAlign: "center" }),
}));
