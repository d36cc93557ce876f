/*
 * Draws a row of picture tiles, one for each entry of a fixed table, over a pale band. A press on
 * a tile reports the mode to analytics and then passes it to the project flow, which takes over
 * from there. Nothing is kept in state here.
 */
import { View } from "react-native";
import Animated, { FadeInDown } from "react-native-reanimated";
import type { ToolId } from "@/core/api/projectTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { imageUrl } from "@/core/utils/imageUrl";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { PictureTile } from "@/flows/tools/PictureTile";
import { createStyles, view } from "@/theme/createStyles";
import { HOME_SCREEN_BEZIER } from "../homeAnimation";

/**
 * The mode is also the React key of its tile, so a mode may stand here once. The order is that on
 * screen.
 */
const tiles: { title: string; imageId: string; mode: ToolId }[] = [
  { title: "Renovate", imageId: "renovate_new.jpeg", mode: "renovate" },
  { title: "Virtual Staging", imageId: "staging_new.jpeg", mode: "virtualStaging" },
];

/** The two main modes, side by side. */
export function QuickActions() {
  const { onQuickActionPress } = useProjectFlow();
  const start = (mode: ToolId) => {
    trackEvent("mode_clicked", { mode });
    onQuickActionPress(mode, "navigate", true);
  };

  // The tiles come in one after the other: the first starts at 0 ms, the second at 100, and with
  // 450 each the row is at rest after 550.
  return (
    <View style={styles.row}>
      <View style={styles.band} />
      {tiles.map(({ title, imageId, mode }, index) => (
        <Animated.View
          key={mode}
          entering={FadeInDown.delay(index * 100)
            .duration(450)
            .easing(HOME_SCREEN_BEZIER)}
          style={styles.cell}
        >
          <PictureTile
            title={title}
            picture={imageUrl(imageId, "mid")}
            aspectRatio={1}
            loading={{ transition: 120, contentFit: "contain" }}
            onPress={() => start(mode)}
          />
        </Animated.View>
      ))}
    </View>
  );
}

/**
 * The band comes first in the row and is out of its layout, so it takes no `gap` and the tiles are
 * drawn over its upper edge, at half the row's height.
 */
const styles = createStyles((theme) => ({
  row: view({ flexDirection: "row", gap: theme.spacing.base, padding: theme.spacing.lg }),
  cell: view({ flex: 1 }),
  band: view({
    position: "absolute",
    top: "50%",
    bottom: 0,
    left: 0,
    right: 0,
    backgroundColor: theme.colors.gray[50],
  }),
}));
