import { useWindowDimensions, View } from "react-native";
import { config } from "@/core/config";
import { Picture } from "./Picture";
import { createStyles, image, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

/** Widest first: a picture's side, how far the fan is drawn to the left, and the step from picture to picture. */
const fans = [
  { from: uiKitTheme.breakpoints.xl, side: 448, left: -64, step: 192 },
  { from: uiKitTheme.breakpoints.lg, side: 384, left: -64, step: 192 },
  { from: 0, side: 320, left: -40, step: 128 },
];
const shadows = [3, 5, 8];

/** Three pictures, turned away and fanned out to the right. */
export function BrandHeroComponent() {
  const { width } = useWindowDimensions();
  const { side, left, step } = fans.find(({ from }) => width >= from)!;
  return (
    <View style={[styles.fan, { marginLeft: left }]}>
      {shadows.map((level, index) => (
        <View
          key={level}
          style={[
            styles.leaf,
            uiKitTheme.shadow(level),
            { width: side, height: side, left: index * step, opacity: index ? 0.8 : 1 },
          ]}
        >
          <Picture source={config.heroPictures[index]} size="mid" style={styles.picture} />
        </View>
      ))}
    </View>
  );
}

const styles = createStyles(() => ({
  fan: view({ width: "100%", height: "100%", marginTop: 128 }),
  leaf: view({ position: "absolute", transform: [{ perspective: 1000 }, { rotateY: "65deg" }] }),
  picture: image({ flex: 1 }),
}));
