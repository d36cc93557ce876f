/*
 * Draws a badge and, while it is held, a picture that fades in over the parent's box. One flag,
 * set from the hold, drives both the cover's visibility and the dimming of the badge. Both parts
 * are placed absolutely, so the parent's box decides where they lie.
 */
import { useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { iconAssets } from "@/assets/icons";
import { useHold } from "@/components/buttons/useHold";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { runHaptic } from "@/core/device/haptics";
import { createStyles, view } from "@/theme/createStyles";
import { Picture, type PictureProps } from "./Picture";

type BeforeBadgeProps = {
  /** What the parent's picture was made from. */
  original: Pick<PictureProps, "source" | "size" | "alt">;
  large: boolean;
  iconAlt?: string;
};

/** Stands in the corner of a picture, and covers it with the original while it is held. */
export function BeforeBadge({ original, large, iconAlt }: BeforeBadgeProps) {
  const [isHeld, setIsHeld] = useState(false);
  // The haptic runs for both values of isDown, so letting go is felt as well as pressing.
  const hold = useHold(isHeld, (isDown) => {
    runHaptic("light");
    setIsHeld(isDown);
  });
  const iconSize = large ? 22 : 16;

  // The badge comes after the cover, so it is drawn above it and stays in sight while the original
  // shows.
  return (
    <>
      <AnimatedPresence
        visible={isHeld}
        initial={{ opacity: 0 }}
        animate={{ transition: { duration: 150 } }}
        style={styles.cover}
      >
        <Picture {...original} placeholder={null} style={StyleSheet.absoluteFill} />
      </AnimatedPresence>
      <Pressable role="button" aria-label="Before" {...hold} style={[styles.badge, isHeld && styles.held]}>
        <Picture
          source={iconAssets.BeforeAfter}
          alt={iconAlt}
          style={{ width: iconSize, height: iconSize }}
        />
        <Text selectable={false} style={{ fontSize: large ? 9.5 : 8, color: "white" }}>
          Before
        </Text>
      </Pressable>
    </>
  );
}

/**
 * The cover lets touches through, so that its appearing under a finger does not take the hold from
 * the badge.
 */
const styles = createStyles(() => ({
  cover: view({ ...StyleSheet.absoluteFill, pointerEvents: "none" }),
  badge: view({
    position: "absolute",
    right: 0,
    bottom: 0,
    alignItems: "center",
    padding: 6,
    borderTopLeftRadius: 10,
    backgroundColor: "rgba(0, 0, 0, 0.5)",
  }),
  held: view({ opacity: 0.5 }),
}));
