import { View, type ViewStyle } from "react-native";
import { Press } from "@/components/Press";
import { Text } from "@/components/Text";
import type { ToolId } from "@/core/api/projectTypes";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { useAppSelector } from "@/store/hooks";
import { selectOnboardingConfig } from "@/store/session/remoteConfigSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { PictureTile } from "./PictureTile";
import { Tools } from "./tools";

/** How many tiles the grid has before the one that leads to the others. */
const compactCount = 3;

type ToolsGridProps = {
  onToolPress: (id: ToolId) => void;
  disabledTools?: readonly ToolId[];
  /** Every tool; otherwise the first ones and a way to the others. */
  showAll?: boolean;
  showTitle?: boolean;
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
  const hasLiveCamera = useAppSelector(selectOnboardingConfig)?.vizoLive === true;
  const tools = Tools.filter(({ id }) => !disabledTools.includes(id) && (id !== "vizoLive" || hasLiveCamera));
  const shown = showAll ? tools : tools.slice(0, compactCount);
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
              transition={120}
              disabled={soon}
              onPress={() => onToolPress(id)}
              style={styles.tile}
            >
              {soon && <Text style={styles.soon}>Coming Soon</Text>}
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
              <Text style={styles.count}>{`+${hiddenCount}\nSee All`}</Text>
            </Press>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = createStyles((theme) => ({
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.bold, paddingHorizontal: 7 }),
  grid: view({ flexDirection: "row", flexWrap: "wrap" }),
  cell: view({ width: "50%", padding: 7 }),
  tile: view({ borderRadius: 10 }),
  soon: text({
    position: "absolute",
    top: 8,
    right: 8,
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
  others: view({
    aspectRatio: 0.9,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#6F5E4B",
  }),
  count: text({
    ...theme.textVariants.lg,
    fontFamily: theme.fontFamily.bold,
    color: "white",
    textAlign: "center",
  }),
}));
