/*
 * Shows one rendered picture with a column of actions that a long press brings in or puts away.
 * The row holds whether the actions show and whether the picture failed to load; each button
 * animates itself from the flag and delay it is handed. Focusing goes to the store, deleting to
 * the caller, and downloading straight to `saveImage`.
 */
import { memo, useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { IconButton } from "@/components/buttons/IconButton";
import type { IconName } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { saveImage } from "@/core/device/useSaveImage";
import { useAppStore } from "@/store/hooks";
import { selectWorkspaceOutputImages } from "@/store/workspace/projectSelectors";
import { setWorkspaceFocusedImageIndex } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * `image` does double duty: it is the picture's source and also the id looked up in the store and
 * handed to `onDeletePress`.
 */
type OutputImageRowProps = { image: string; aspectRatio?: number; onDeletePress: (imageId: string) => void };

type Action = { icon: IconName; label: string; color?: string; onPress: () => void };

const ALT = "input image";
/**
 * Gap between the starts of two neighbouring buttons.
 */
const STAGGER_MS = 30;
/**
 * How far below its place a button sits while it is hidden.
 */
const DROP = 34;

function Row({ image, aspectRatio = 1.5, onDeletePress }: OutputImageRowProps) {
  const store = useAppStore();
  const [showsActions, setShowsActions] = useState(false);
  // Nothing resets this, so after one failed load the alternative text stays for as long as the
  // row is mounted.
  const [hasFailed, setHasFailed] = useState(false);

  function focus() {
    // The index is looked up at the press, because pictures may have come or gone since this row
    // was last drawn. A picture that is no longer there gives -1, which is turned into undefined
    // so that no wrong picture gets the focus.
    const index = selectWorkspaceOutputImages(store.getState()).findIndex(({ imageId }) => imageId === image);
    store.dispatch(setWorkspaceFocusedImageIndex(index < 0 ? undefined : index));
  }

  // The order is the order on screen, from top to bottom, and it also sets the delays. Icons serve
  // as keys, so each may occur just once.
  const actions: Action[] = [
    { icon: "close", label: "Hide actions", onPress: () => setShowsActions(false) },
    { icon: "apps", label: "Tools", onPress: focus },
    { icon: "download", label: "Download", onPress: () => void saveImage(image) },
    { icon: "trash", label: "Delete", color: Colors.error[600], onPress: () => onDeletePress(image) },
  ];

  // The outer pressable is not an accessible element of its own, as that would merge the buttons
  // within it into one for a screen reader. Delays run from the bottom up: with four actions they
  // are 90, 60, 30 and 0 ms, so "Delete" moves first and "Hide actions" last. Hidden buttons are
  // transparent but still laid out, which is why the column also has to stop taking touches.
  return (
    <Pressable
      accessible={false}
      onLongPress={() => setShowsActions(!showsActions)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.frame, { aspectRatio }]}>
        {hasFailed ? (
          <Text>{ALT}</Text>
        ) : (
          <Picture
            source={image}
            alt={ALT}
            onError={() => setHasFailed(true)}
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
      <View aria-hidden={!showsActions} style={[styles.column, !showsActions && styles.outOfReach]}>
        {actions.map((action, place) => (
          <ActionButton
            key={action.icon}
            {...action}
            isShown={showsActions}
            delay={(actions.length - 1 - place) * STAGGER_MS}
          />
        ))}
      </View>
    </Pressable>
  );
}

/** A row is drawn again only for another picture: it keeps the handler and the shape that it was first given. */
export const OutputImageRow = memo(Row, (before, after) => before.image === after.image);

/**
 * A single value from 0 (hidden) to 1 (shown) drives opacity, offset and scale together, so they
 * cannot drift apart.
 */
function ActionButton({ isShown, delay, ...action }: Action & { isShown: boolean; delay: number }) {
  const presence = useSharedValue(0);
  // A change of `isShown` starts a new move from wherever the value stands, so a quick second long
  // press turns the buttons round midway.
  useEffect(() => {
    const move = isShown ? withSpring(1, { mass: 0.8, duration: 50 }) : withTiming(0, { duration: 100 });
    presence.set(withDelay(delay, move));
  }, [isShown, delay, presence]);
  // Buttons grow from nothing but shrink only to half. At 0.5 a button is 17 below its place in
  // both directions, with a scale of 0.5 on the way in and 0.75 on the way out. Swapping the lower
  // bound causes no jump when hiding starts, since at 1 both give full size.
  const smallest = isShown ? 0 : 0.5;
  const motion = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [
      { translateY: DROP * (1 - presence.get()) },
      { scale: smallest + (1 - smallest) * presence.get() },
    ],
  }));
  return (
    <Animated.View style={motion}>
      <IconButton {...action} tone="white" size={38} tabIndex={isShown ? 0 : -1} />
    </Animated.View>
  );
}

/**
 * The picture takes 85% of the row and the column of buttons the remainder. `pointerEvents` is
 * what keeps the invisible buttons from being pressed.
 */
const styles = createStyles(({ spacing, borderRadius, colors }) => ({
  row: view({ flexDirection: "row", marginTop: spacing.sm }),
  pressed: view({ opacity: 0.7 }),
  frame: view({
    width: "85%",
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: borderRadius.xl,
    borderTopLeftRadius: 0,
    backgroundColor: colors.gray[100],
  }),
  column: view({ flex: 1, alignItems: "flex-end", justifyContent: "space-around" }),
  outOfReach: view({ pointerEvents: "none" }),
}));
