/*
 * Fills the top of a page with a tutorial's picture, which fades into white towards its lower
 * edge, and puts a button on the faded part. The button alone reacts to a press, and the title is
 * given just as its accessibility hint.
 */
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Picture } from "@/components/pictures/Picture";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { createStyles, view } from "@/theme/createStyles";

type FeaturedVideoProps = { thumbnailUrl: string; title: string; onPress: () => void };

// Plain "transparent" is a black that would grey the picture on its way to white.
const clear = "rgba(255, 255, 255, 0)";

export function FeaturedVideo({ thumbnailUrl, title, onPress }: FeaturedVideoProps) {
  // The block takes two fifths of the screen: 320 on a height of 800.
  const { height } = useScreenDimensions();
  // Drawn from back to front: picture, fade, button. The fade is clear down to 55 percent, so in a
  // block of 320 it starts at 176 and is fully white at the bottom. Picture and fade are absolute,
  // which leaves the button as the one child that flex-end moves down.
  return (
    <View style={[styles.block, { height: height / 2.5 }]}>
      <Picture source={thumbnailUrl} transition={200} style={StyleSheet.absoluteFill} />
      <LinearGradient
        colors={[clear, clear, "white"]}
        locations={[0, 0.55, 1]}
        style={StyleSheet.absoluteFill}
      />
      <Button
        label="Watch Tutorial"
        icon="play"
        variant="dark"
        accessibilityHint={`Opens video: ${title}`}
        onPress={onPress}
        style={styles.button}
      />
    </View>
  );
}

const styles = createStyles((theme) => ({
  block: view({ width: "100%", alignItems: "center", justifyContent: "flex-end" }),
  button: view({ marginBottom: theme.spacing.lg, borderRadius: theme.borderRadius.full }),
}));
