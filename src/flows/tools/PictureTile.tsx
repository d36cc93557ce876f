/*
 * Draws a pressable tile that fills its area with a picture or a looping video, then a dark
 * gradient with the title, then whatever the caller lays on top. That order matters, because later
 * layers cover earlier ones. The title is also the button's accessible label, so the picture is
 * kept out of the accessibility tree. `TilePill` is meant to be passed as a child: it is
 * positioned against the tile's corners.
 */
import { LinearGradient } from "expo-linear-gradient";
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { Picture, type PictureProps } from "@/components/pictures/Picture";
import { Press, type PressProps } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * What is picked from `PressProps` is handed on to `Press` untouched, so a disabled tile is a
 * disabled button.
 */
type PictureTileProps = Pick<PressProps, "disabled" | "onPress"> & {
  title: string;
  /**
   * Ignored, like `loading`, as soon as `video` is given.
   */
  picture?: PictureProps["source"];
  /** One of the app's own videos, silent and endless, in place of a picture. */
  video?: number;
  /**
   * Width divided by height: a tile 350 wide with a ratio of 2.5 is 140 high.
   */
  aspectRatio: number;
  /** How the picture arrives and lies in the tile. */
  loading?: Pick<PictureProps, "transition" | "placeholder" | "cachePolicy" | "contentFit">;
  /** Laid over the picture. */
  children?: ReactNode;
  /**
   * Applied last, so it can override the tile's own radius and even its `aspectRatio`.
   */
  style?: StyleProp<ViewStyle>;
};

/** A picture that starts something, with what it starts written at its foot. */
export const PictureTile = ({
  title,
  picture,
  video,
  aspectRatio,
  loading,
  children,
  style,
  ...press
}: PictureTileProps) => (
  <Press
    accessibilityLabel={title}
    activeScale={0.98}
    {...press}
    style={[styles.tile, { aspectRatio }, style]}
  >
    {video === undefined ? (
      <Picture source={picture} {...loading} accessible={false} style={styles.media} />
    ) : (
      <VideoPlayer source={video} loop shouldPlay isMuted resizeMode="cover" style={styles.media} />
    )}
    <LinearGradient colors={["transparent", "rgba(0, 0, 0, 0.65)"]} style={styles.foot}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </LinearGradient>
    {children}
  </Press>
);

/** A note in one of a tile's upper corners. */
export const TilePill = ({ label, side }: { label: string; side: "left" | "right" }) => (
  <Text style={[styles.pill, { [side]: 8 }]}>{label}</Text>
);

/**
 * The pill is 24 high, a line of 16 and twice 4 of padding, so its radius of 12 rounds the ends
 * fully. `overflow` on the tile clips the media and the gradient to the rounded corners.
 */
const styles = createStyles((theme) => ({
  pill: text({
    position: "absolute",
    top: 8,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    overflow: "hidden",
    backgroundColor: "black",
    fontSize: 11,
    lineHeight: 16,
    fontFamily: theme.fontFamily.semibold,
    color: "white",
  }),
  tile: view({
    borderRadius: theme.borderRadius.xl,
    overflow: "hidden",
    backgroundColor: theme.colors.gray[100],
  }),
  media: { width: "100%", height: "100%" },
  foot: view({
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: theme.spacing.xl3,
    paddingBottom: theme.spacing.base,
    paddingHorizontal: theme.spacing.base,
  }),
  title: text({ fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.semibold, color: "white" }),
}));
