// Pictures one by one on the whole screen: a swipe to the side turns the page, a swipe down closes, a pinch zooms, and
// holding a finger on a picture asks for more.
import { StatusBar } from "expo-status-bar";
import { type ReactNode, useEffect, useState } from "react";
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated, { FadeOut, useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { containedSize, type Size } from "@/core/utils/geometry";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { uiKitTheme } from "@/theme/uiKitTheme";
import { arrowKeys } from "@/components/browser/arrowKeys";
import { Icon } from "@/components/icons/Icon";
import { IconButton } from "@/components/buttons/IconButton";
import { Cover } from "@/components/overlays/Cover";
import { focusIn } from "@/components/overlays/focusIn";
import { PopIn } from "@/components/motion/PopIn";
import { useCovering } from "@/components/overlays/toasts/ToastLayer";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { Picture } from "../Picture";
import { Text } from "@/components/text/Text";
import { useViewerGestures } from "./useViewerGestures";

export type ImageViewerProps = {
  /** Addresses of the pictures, in the order shown. */
  uris: string[];
  /** Leaves out the "1 / 3". */
  hidesPosition?: boolean;
  /**
   * Reached from the dismiss key, from a far or quick swipe down and from the bar's close button.
   * With `controls` in place of the bar that button is gone.
   */
  onClose: () => void;
  /**
   * Gets the position of the page in front. The button for it is part of the bar: it stays there
   * and does nothing when this is left out, and `controls` removes it.
   */
  onOptions?: (index: number) => void;
  onLongPress?: (index: number) => void;
  /** Drawn over the picture, in place of the bar at the top. */
  controls?: ReactNode;
};

/**
 * The hold gesture calls its handler without checking for one, so a viewer without `onLongPress`
 * needs something that can be called.
 */
const ignore = () => undefined;

export const ImageViewer = (props: ImageViewerProps) => (
  <Cover>
    <Viewer {...props} />
  </Cover>
);

/**
 * The gesture hook owns the page number, while this component learns the pictures' sizes as they
 * load and hands them back through `sizeOf`. A finger moves the strip through shared values,
 * without a render; React hears of a new page once the swipe has ended.
 */
function Viewer({
  uris,
  hidesPosition,
  onClose,
  onOptions,
  onLongPress = ignore,
  controls,
}: ImageViewerProps) {
  const { width, height } = useWindowDimensions();
  const screen = { width, height };
  const { top } = useSafeAreaInsets();
  // Kept by address, not by position, so a picture that is listed twice has one entry. Updates
  // build on the previous record because neighbouring pages may finish loading close together.
  const [loaded, setLoaded] = useState<Record<string, Size>>({});
  // Addresses are only added here. One that loads after all still loses its message, since a known
  // size is checked first, and a second entry for the same address changes nothing.
  const [failed, setFailed] = useState<string[]>([]);
  // A picture that has not loaded counts as large as the screen. Once a size of 4000 by 3000 is
  // known, a screen of 400 by 800 shows it at 400 by 300. An empty list still asks for index 0,
  // which finds no address and falls back to the screen.
  const sizeOf = (index: number) => containedSize(loaded[uris[index] ?? ""] ?? screen, screen);
  // With no pictures the bar reads "0 / 0", because a count of 0 is shown itself instead of `index
  // + 1`.
  const count = uris.length;
  const { index, turn, gesture, frame, zoomStyle, page, pulled } = useViewerGestures({
    count,
    screen,
    sizeOf,
    onClose,
    onLongPress,
  });
  useDismissKey(true, onClose);
  // Taken out of `frame` so that the effect depends on the ref alone: a render that brings another
  // `frame` object does not move the focus again.
  const { ref } = frame;
  // Whatever `focusIn` returns is handed to React as the effect's cleanup, so the short arrow form
  // matters.
  useEffect(() => focusIn(ref.current), [ref]);

  // Pages lie side by side, each one screen wide, so the strip moves left as `page` grows: halfway
  // from page 1 to page 2 on a width of 400 it stands at -600.
  const stripStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: -page.get() * width }, { translateY: pulled.get() }],
  }));
  // Only the black ground fades as the strip is pulled down: a pull of 200 on a height of 800
  // leaves it at 0.75, while the picture stays opaque.
  const groundStyle = useAnimatedStyle(() => ({ opacity: 1 - pulled.get() / height }));

  // The bar lies beside the gesture detector and not within it, so that a press on its buttons is
  // not also taken for a swipe or a hold.
  return (
    <Animated.View {...useCovering()} exiting={FadeOut} style={styles.overlay}>
      <PopIn from={{ scale: 1 }} role="dialog" aria-label="Images" style={styles.frame}>
        <StatusBar style="light" />
        <Animated.View style={[StyleSheet.absoluteFill, styles.black, groundStyle]} />
        <GestureDetector gesture={gesture}>
          <View {...frame} {...arrowKeys(turn)} role="group" aria-label="Image" style={styles.frame}>
            <Animated.View style={[StyleSheet.absoluteFill, stripStyle]}>
              {uris.map((uri, at) => {
                // The neighbours are drawn too, ready for a swipe.
                if (Math.abs(at - index) > 1) return null;
                // The key joins position and address: the first keeps equal addresses apart, the
                // second gives a changed entry a new element. Each page is placed by its own
                // `left`, so it stays put when others are dropped. Only the page in front takes
                // the zoom, and the others are hidden from screen readers. White comes behind a
                // picture once it has loaded; before that it would cover the loading sign.
                return (
                  <Animated.View
                    key={`${at} ${uri}`}
                    aria-hidden={at !== index}
                    style={[styles.page, { ...screen, left: at * width }, at === index && zoomStyle]}
                  >
                    {!loaded[uri] && <Missing hasFailed={failed.includes(uri)} />}
                    <Picture
                      source={uri}
                      alt="detail"
                      contentFit="contain"
                      placeholder={null}
                      onLoad={({ source }) => setLoaded((sizes) => ({ ...sizes, [uri]: source }))}
                      onError={() => setFailed((others) => [...others, uri])}
                      style={[sizeOf(at), { backgroundColor: loaded[uri] && "white" }]}
                    />
                  </Animated.View>
                );
              })}
            </Animated.View>
          </View>
        </GestureDetector>
        {controls ?? (
          <View style={[styles.header, { top }]}>
            {!hidesPosition && (
              <Text style={styles.position}>
                {count && index + 1} / {count}
              </Text>
            )}
            <IconButton
              icon="ellipsis-horizontal"
              label="Image options"
              color="white"
              size={44}
              iconSize={28}
              onPress={() => onOptions?.(index)}
            />
            <IconButton icon="close" label="Close" color="white" size={44} iconSize={24} onPress={onClose} />
          </View>
        )}
      </PopIn>
    </Animated.View>
  );
}

/**
 * Lies under the picture and fills its page. The picture stays mounted even after a failure, so a
 * late load can still replace the message.
 */
function Missing({ hasFailed }: { hasFailed: boolean }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.missing]}>
      {hasFailed ? (
        <>
          <Icon name="image" size={40} color={Colors.textTertiary} />
          <Text style={{ color: Colors.textTertiary }}>This image could not be loaded</Text>
        </>
      ) : (
        <ActivityIndicator accessibilityLabel="Loading" color="white" />
      )}
    </View>
  );
}

/**
 * `position` is taken out of the row's flow, so the buttons keep their place at the right whether
 * or not it is shown. `page` has no `left` here because that depends on the index.
 */
const styles = createStyles(() => ({
  overlay: view({ position: "absolute", inset: 0, zIndex: 999, overflow: "hidden" }),
  black: view({ backgroundColor: "black" }),
  frame: view({ flex: 1 }),
  page: view({ position: "absolute", top: 0, alignItems: "center", justifyContent: "center" }),
  missing: view({ alignItems: "center", justifyContent: "center", gap: uiKitTheme.space(2) }),
  header: view({
    position: "absolute",
    left: 0,
    right: 0,
    zIndex: 9999,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    padding: uiKitTheme.space(2),
    gap: uiKitTheme.space(2),
    backgroundColor: "black",
  }),
  position: text({ position: "absolute", left: 0, padding: 10, color: "white" }),
}));
