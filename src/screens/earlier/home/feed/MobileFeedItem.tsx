/*
 * Renders one feed entry as a card: a header with mode, space, style and colour tone, then the
 * resulting pictures, each with a badge that leads back to the input picture. The entry holds only
 * ids for its options, and the card looks up their names in the store. The parent list chooses
 * between one and two pictures to a row.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { BeforeBadge } from "@/components/pictures/BeforeBadge";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { FeedItem } from "@/core/api/sessionTypes";
import { useAppSelector } from "@/store/hooks";
import {
  selectColorToneNameById,
  selectRoomNameById,
  selectStyleNameById,
} from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * A mode without an entry here is shown as "Renovated", so a new one still gets a readable label.
 */
const modeLabels: Record<string, string> = {
  renovate: "Interior Renovation",
  virtualStaging: "Virtual Staging",
  renovateWithMask: "Interior & Retain",
  renovateExterior: "Exterior Renovation",
  renovateExteriorWithMask: "Exterior & Retain",
};

/**
 * Every picture uses this same placeholder until its own image is there. Kept outside the
 * component, it is also the same object on each render.
 */
const placeholder = { blurhash: "LVGvCjM_abV@cI%1V@kCtoM{V?jX" };

type MobileFeedItemProps = { item: FeedItem; singleColumn: boolean };

/**
 * The memo below compares only the renovation's id and the layout, so a fresh record with a known
 * id does not redraw the card. The names still update, because they come from store subscriptions
 * inside it.
 */
function FeedCard({ item, singleColumn }: MobileFeedItemProps) {
  const { mode, options, inputImageId, outputImageIds, width, height } = item;
  // `options` may be absent, and then each selector is asked with an undefined id. An empty name
  // is treated like a missing one and gives way to the "Auto" label.
  const space = useAppSelector((state) => selectRoomNameById(state, options?.roomId));
  const style = useAppSelector((state) => selectStyleNameById(state, options?.styleId));
  const colorTone = useAppSelector((state) => selectColorToneNameById(state, options?.colorToneId));
  // This has to follow the selectors: hooks must run in the same order on each render, so an early
  // return can't come before them.
  if (!outputImageIds.length) return null;

  // The recorded size sets the frame's shape: 1200 by 800 gives 1.5. If both numbers are missing
  // or zero the division yields NaN, and the frame becomes square. Two frames of 48% leave 4% of
  // the row for the gap between them.
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View>
          <Fact name="Mode:" value={modeLabels[mode] ?? "Renovated"} />
          <Fact name="Space:" value={space || "Auto Detect"} />
        </View>
        <View style={styles.right}>
          <Fact name="Style:" value={style || "Auto Style"} />
          <Fact name="Color Tone:" value={colorTone || "Auto Color"} />
        </View>
      </View>
      <View style={styles.pictures}>
        {outputImageIds.map((id, index) => (
          <View
            key={index}
            style={[styles.frame, { width: singleColumn ? "100%" : "48%", aspectRatio: width / height || 1 }]}
          >
            <Picture
              source={id}
              size="replace"
              alt="card image"
              placeholder={placeholder}
              transition={250}
              style={StyleSheet.absoluteFill}
            />
            <BeforeBadge
              original={{ source: inputImageId, size: "replace", alt: "original_image" }}
              large={singleColumn}
              iconAlt="before_after_icon"
            />
          </View>
        ))}
      </View>
    </View>
  );
}

/** One renovation of the feed, with what it was asked for. */
export const MobileFeedItem = memo(
  FeedCard,
  (a, b) => a.item.renovationId === b.item.renovationId && a.singleColumn === b.singleColumn,
);

/**
 * The line limit sits on the outer text, so name and value are cut as one line; the inner text
 * only colours the name.
 */
const Fact = ({ name, value }: { name: string; value: string }) => (
  <Text variant="xs" numberOfLines={1}>
    <Text style={styles.name}>{name}</Text> {value}
  </Text>
);

/**
 * The picture fills its frame absolutely and adds no height, so the frame depends on its width and
 * aspect ratio. Hiding the overflow clips the picture to the rounded corners.
 */
const styles = createStyles(({ colors, spacing, borderRadius }) => ({
  card: view({
    gap: spacing.sm,
    marginTop: spacing.xs,
    marginBottom: spacing.base,
    padding: spacing.sm,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.surface,
    boxShadow: "0px 1px 6px 0px rgba(16, 24, 40, 0.12)",
  }),
  header: view({ flexDirection: "row", gap: spacing.sm, padding: spacing.xs }),
  right: view({ flex: 1, alignItems: "flex-end" }),
  name: text({ color: colors.gray[500] }),
  pictures: view({
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    gap: spacing.sm,
  }),
  frame: view({ borderRadius: 10, overflow: "hidden" }),
}));
