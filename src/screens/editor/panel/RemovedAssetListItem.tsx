/*
 * Draws the tiles of the removal strip. RemovalTile is the plain, pressable picture with a mark
 * for the current one, and RemoveObjectController also uses it directly for the original.
 * RemovedAssetListItem wraps it with a delete mode that is kept locally: a long press starts it,
 * and a tap on the tile or on the badge ends it. Selection and deletion are reported to the parent
 * by index, and the list itself isn't touched here.
 */
import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import type { RemovedObject } from "@/core/api/panelToolsApi";
import { runHaptic } from "@/core/device/haptics";
import { createStyles, view } from "@/theme/createStyles";

/**
 * RemoveObjectController computes its scroll positions from this, so a tile's width must not be
 * set apart from it.
 */
export const TILE_SIZE = 72;
/**
 * The tile swings between 0.7 and -0.7, with 123 ms for each direction, so a full swing takes 246
 * ms.
 */
const SHAKE = { way: 0.7, duration: 123 };

type RemovedAssetListItemProps = {
  item: RemovedObject;
  index: number;
  /**
   * Undefined while the original is shown. No index equals it, so no removal is marked then.
   */
  currentIndex?: number;
  onPress: (index: number) => void;
  onDelete: (index: number) => void;
};

/** One removal of the strip. A long press makes it shake and offer its deletion. */
export function RemovedAssetListItem({
  item,
  index,
  currentIndex,
  onPress,
  onDelete,
}: RemovedAssetListItemProps) {
  const [isDeleting, setIsDeleting] = useState(false);
  const offset = useSharedValue(0);
  const shake = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  useEffect(() => {
    const { way, duration } = SHAKE;
    // A repeat count of -1 runs without end. Setting the plain 0 replaces the running animation,
    // which stops the shaking and puts the tile back in its place.
    offset.set(
      isDeleting
        ? withRepeat(withSequence(withTiming(way, { duration }), withTiming(-way, { duration })), -1)
        : 0,
    );
  }, [isDeleting, offset]);

  // Wraps an action so that it gets this tile's index and delete mode ends with it. A tap on a
  // shaking tile therefore selects it and also calls off the deletion.
  const endingWith = (action: (index: number) => void) => () => {
    action(index);
    setIsDeleting(false);
  };
  function onLongPress() {
    // Another long press on a tile that already shakes doesn't vibrate again.
    if (!isDeleting) runHaptic();
    setIsDeleting(true);
  }

  const label = `Removal ${index + 1}`;
  return (
    <Animated.View style={shake}>
      <RemovalTile
        label={label}
        source={item.image}
        isCurrent={index === currentIndex}
        onPress={endingWith(onPress)}
        onLongPress={onLongPress}
      />
      {isDeleting && (
        <IconButton
          icon="x"
          label={`Delete ${label}`}
          size={22}
          tone="soft"
          onPress={endingWith(onDelete)}
          style={styles.badge}
        />
      )}
    </Animated.View>
  );
}

type RemovalTileProps = {
  label: string;
  source?: string;
  isCurrent: boolean;
  onPress: () => void;
  onLongPress?: () => void;
  children?: ReactNode;
};

/**
 * The press handlers go to Press through the rest props, so a tile without `onLongPress`, like the
 * original's, has no long press. The underline is hidden by opacity and not removed, which keeps
 * its height and stops the tiles from shifting when the selection moves.
 */
export const RemovalTile = ({ label, source, isCurrent, children, ...presses }: RemovalTileProps) => (
  <Press
    accessibilityLabel={label}
    accessibilityState={{ selected: isCurrent }}
    {...presses}
    style={styles.tile}
  >
    <View style={styles.square}>
      <Picture source={source} size="smallpreview" alt="" style={StyleSheet.absoluteFill} />
      {children}
    </View>
    <View style={[styles.underline, { opacity: isCurrent ? 1 : 0 }]} />
  </Press>
);

const styles = createStyles(({ borderRadius, colors, shadows }) => ({
  tile: view({ alignItems: "center", gap: 6 }),
  square: view({
    width: TILE_SIZE,
    height: TILE_SIZE,
    overflow: "hidden",
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray[200],
  }),
  underline: view({
    width: 24,
    height: 3,
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray[800],
  }),
  badge: view({ position: "absolute", left: -6, top: -6, ...shadows.base }),
}));
