// The tools as a list of round chips.
import { LinearGradient } from "expo-linear-gradient";
import { ScrollView, View, type ViewStyle } from "react-native";
import { Press } from "@/components/buttons/Press";
import { SectionHeader } from "@/components/headers/SectionHeader";
import { Text } from "@/components/text/Text";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import type { ToolId } from "@/core/api/projectTypes";
import { useAppSelector } from "@/store/hooks";
import { selectIsPaintToolsEnabled } from "@/store/session/remoteConfigSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { ToolIcon } from "./ToolIcon";
import { announced, type HomeToolEntry, Tools } from "./tools";

/**
 * Sets the chip width of the scrolling row and the count below which chips are centred. The
 * wrapping layout has its own "25%" in `ToolChip`, which must change along with this number.
 */
const chipsInRow = 4;
/**
 * Hidden together when the remote flag is off.
 */
const paintTools: ToolId[] = ["paintInterior", "paintExterior"];

type ChipBehaviour = {
  onToolPress: (id: ToolId) => void;
  /** One row that scrolls sideways, in place of rows that wrap. */
  horizontalScroll?: boolean;
};

/**
 * `title` shows only with `showTitle`, and an empty one falls back to "Control Edits". `soonTools`
 * changes how a chip looks and reads but leaves it pressable; `disabledTools` removes it.
 */
type MobileHomeToolsProps = ChipBehaviour & {
  showTitle?: boolean;
  title?: string;
  soonTools?: readonly ToolId[];
  disabledTools?: readonly ToolId[];
  justifyContent?: ViewStyle["justifyContent"];
};

export function MobileHomeTools({
  showTitle,
  title,
  soonTools = [],
  disabledTools = [],
  justifyContent,
  ...chip
}: MobileHomeToolsProps) {
  // Read from the store, so the chips change as soon as the remote config does.
  const hasPaintTools = useAppSelector(selectIsPaintToolsEnabled);
  const tools = Tools.filter(
    ({ id }) => !disabledTools.includes(id) && (hasPaintTools || !paintTools.includes(id)),
  );
  // `soon` comes after the spread row, so `soonTools` alone decides it, whatever the row itself
  // says.
  const chips = tools.map((tool) => (
    <ToolChip key={tool.id} {...tool} {...chip} soon={soonTools.includes(tool.id)} />
  ));
  // Up to three chips are centred. From four on they start at the left, so that with five tools
  // the fifth stands under the first and not in the middle. A caller's `justifyContent` overrules
  // both.
  const row = [
    styles.row,
    { justifyContent: justifyContent ?? (tools.length < chipsInRow ? "center" : "flex-start") },
  ];

  return (
    <View>
      {showTitle && <SectionHeader title={title || "Control Edits"} />}
      {chip.horizontalScroll ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={row}>
          {chips}
        </ScrollView>
      ) : (
        <View style={[row, styles.wrapped]}>{chips}</View>
      )}
    </View>
  );
}

type ToolChipProps = ChipBehaviour &
  Pick<HomeToolEntry, "id" | "name" | "icon" | "isNew" | "soon" | "disabled">;

/**
 * Draws one chip. The gradient of a new tool takes precedence over the grey, so a tool both new
 * and soon keeps its colours and is only faded.
 */
export function ToolChip({
  id,
  name,
  icon,
  isNew,
  soon,
  disabled,
  horizontalScroll,
  onToolPress,
}: ToolChipProps) {
  // Stays above the early return, since hooks must run in the same order on each render.
  const { width } = useScreenDimensions();
  if (disabled) return null;
  // Used for both ends of the gradient, which gives a plain disc.
  const grey = Colors.gray[soon ? 300 : 100];
  return (
    <Press
      accessibilityLabel={announced(name, soon)}
      onPress={() => onToolPress(id)}
      style={[styles.chip, { width: horizontalScroll ? width / chipsInRow : "25%" }, soon && styles.soon]}
    >
      <LinearGradient
        colors={isNew ? ["#f492f0", "#a9ff68"] : [grey, grey]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.badge}
      >
        <ToolIcon icon={icon} size={28} color={Colors.text} />
      </LinearGradient>
      <Text style={styles.name}>{announced(name, soon)}</Text>
      {isNew && <Text style={styles.newLabel}>New</Text>}
    </Press>
  );
}

/**
 * `flexGrow` lets the content of the scrolling row fill the visible width; without it a few chips
 * would have no spare room to be centred in.
 */
const styles = createStyles((theme) => ({
  row: view({ flexGrow: 1, flexDirection: "row" }),
  wrapped: view({ flexWrap: "wrap" }),
  chip: view({ alignItems: "center", gap: 6, padding: theme.spacing.sm }),
  soon: view({ opacity: 0.4 }),
  badge: view({ width: 60, height: 60, borderRadius: 30, alignItems: "center", justifyContent: "center" }),
  name: text({ ...theme.textVariants.xs, fontFamily: theme.fontFamily.medium, textAlign: "center" }),
  newLabel: text({
    position: "absolute",
    top: theme.spacing.xs,
    right: theme.spacing.sm,
    paddingHorizontal: 6,
    borderRadius: 8,
    overflow: "hidden",
    backgroundColor: theme.colors.secondary,
    fontSize: 10,
    lineHeight: 16,
    fontFamily: theme.fontFamily.semibold,
    color: "white",
  }),
}));
