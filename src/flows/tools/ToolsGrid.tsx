/*
 * Shows tools as picture tiles, two to a row, either all of them or the first few followed by a
 * tile that leads to the full list. The table is first filtered by the caller's list and the
 * remote config, then cut, and the difference becomes the number on the last tile. Pressing a tool
 * only reports its id to the caller, whereas the last tile navigates by itself and takes the
 * disabled tools and the title along.
 */
import { StyleSheet, View, type ViewStyle } from "react-native";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import type { ToolId } from "@/core/api/projectTypes";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { useAppSelector } from "@/store/hooks";
import { selectOnboardingConfig } from "@/store/session/remoteConfigSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { PictureTile, TilePill } from "./PictureTile";
import { Tools } from "./tools";

/** How many tiles the grid has before the one that leads to the others. */
const compactCount = 3;
/**
 * Created once, outside the component, and shared by the tool tiles and the last tile.
 */
const placeholder = { blurhash: "dBC$cU%eJED%_L-no#Ip9uS4McWFD%IqM{xDR.M|f7xE" };

type ToolsGridProps = {
  onToolPress: (id: ToolId) => void;
  disabledTools?: readonly string[];
  /** Every tool; otherwise the first ones and a way to the others. */
  showAll?: boolean;
  showTitle?: boolean;
  /**
   * Falls back to "Tools" when missing or empty. It is passed to the full list even if `showTitle`
   * is off here.
   */
  title?: string;
  justifyContent?: ViewStyle["justifyContent"];
};

export function ToolsGrid({
  onToolPress,
  disabledTools = [],
  showAll = false,
  showTitle = false,
  title,
  justifyContent,
}: ToolsGridProps) {
  // While the config is missing or lacks the flag, the comparison gives false and the live camera
  // stays hidden.
  const hasLiveCamera = useAppSelector(selectOnboardingConfig)?.vizoLive === true;
  // Filtering comes before the cut, so a tool that is not offered neither takes up a place nor
  // adds to the count. The live camera has to pass both conditions.
  const tools = Tools.filter(({ id }) => !disabledTools.includes(id) && (id !== "vizoLive" || hasLiveCamera));
  const shown = showAll ? tools : tools.slice(0, compactCount);
  // With 13 tools offered, 3 are shown and the last tile says +10. The result is 0 with `showAll`,
  // or when no more than three tools are offered, and then there is no last tile.
  const hiddenCount = tools.length - shown.length;

  return (
    <View>
      {showTitle && (
        <Text role="heading" aria-level={2} style={styles.title}>
          {title || "Tools"}
        </Text>
      )}
      <View style={[styles.grid, { justifyContent }]}>
        {shown.map(({ id, name, image, soon }) => (
          <View key={id} style={styles.cell}>
            <PictureTile
              title={name}
              picture={image}
              aspectRatio={0.95}
              loading={{ transition: 120, placeholder, cachePolicy: "none" }}
              disabled={soon}
              onPress={() => onToolPress(id)}
              style={styles.tile}
            >
              {soon && <TilePill label="Coming Soon" side="right" />}
            </PictureTile>
          </View>
        ))}
        {hiddenCount > 0 && (
          <View style={styles.cell}>
            <Press
              accessibilityLabel="See all tools"
              onPress={() => navigate(routes.allToolsScreen, { disabledTools: [...disabledTools], title })}
              style={[styles.tile, styles.others]}
            >
              <Picture source="" placeholder={placeholder} style={StyleSheet.absoluteFill} />
              <Text style={styles.count}>{`+${hiddenCount}\nSee All`}</Text>
            </Press>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The heading's padding equals that of a cell, so the text lines up with the edge of the tiles.
 * `tile` replaces the larger radius that `PictureTile` sets itself; `others` needs its own
 * `aspectRatio` because it is a bare `Press`.
 */
const styles = createStyles((theme) => ({
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.bold, paddingHorizontal: 7 }),
  grid: view({ flexDirection: "row", flexWrap: "wrap" }),
  cell: view({ width: "50%", padding: 7 }),
  tile: view({ borderRadius: 10 }),
  others: view({
    aspectRatio: 0.9,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  }),
  count: text({
    ...theme.textVariants.lg,
    fontFamily: theme.fontFamily.bold,
    color: "white",
    textAlign: "center",
  }),
}));
