// The row of the editor's tools, under the controls of the chosen one.
import { ScrollView, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import type { ToolId } from "@/core/api/projectTypes";
import type { HomeToolEntry } from "@/flows/tools/tools";
import { selectEditorToolId } from "@/store/editor/editorSelectors";
import { setEditorToolId } from "@/store/editor/editorSlice";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPanelDisabledToolsByMode } from "@/store/workspace/panelSelectors";
import { setPanelSelectedStyleId, setPanelSelectedToolId } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { AboveKeyboard } from "../controls/AboveKeyboard";
import { colors } from "./colors";
import { editorTools } from "./editorTools";
import { SubEditorView } from "./SubEditorView";

/** What stands for a tool's icon among the app's own. */
const glyphs: Record<string, IconName | undefined> = {
  eraser: "eraser",
  "blur-linear": "blur-linear",
  palette: "color-palette-outline",
  "format-paint": "paint-roller",
  "auto-awesome-mosaic": "grid-outline",
  "auto-fix-high": "auto-fix",
  wall: "bricks",
  "local-florist": "flower-outline",
  "vector-polyline": "floor-plan",
  cloud: "cloud-outline",
};

/**
 * Lists the tools that the panel's mode leaves enabled and writes the user's choice to the store,
 * from which the controls above the row and the picture's layer take it. Until a tool is chosen, a
 * hint with an arrow floats over the row. Each choice goes to both the editor's and the panel's
 * state, which have to name the same tool. The style is cleared before the new tool is set, so no
 * state exists in which the new tool has the old one's style; tapping the current tool again keeps
 * its style.
 */
export function Footer() {
  const dispatch = useAppDispatch();
  const toolId = useAppSelector(selectEditorToolId);
  const tools = editorTools(useAppSelector(selectPanelDisabledToolsByMode));

  function choose(id: ToolId) {
    // A floor's style must not go out with a request for the sky.
    if (id !== toolId) dispatch(setPanelSelectedStyleId(undefined));
    dispatch(setEditorToolId(id));
    dispatch(setPanelSelectedToolId(id));
  }

  return (
    <AboveKeyboard>
      <SubEditorView />
      {!toolId && (
        <View style={styles.hint}>
          <Text style={styles.hintText}>Select a tool</Text>
          <AnimationView source={Animations.NextIcon} style={styles.arrow} />
        </View>
      )}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.tools}
      >
        {tools.map((tool) => (
          <ToolButton key={tool.id} tool={tool} selected={tool.id === toolId} onPress={choose} />
        ))}
      </ScrollView>
    </AboveKeyboard>
  );
}

type ToolButtonProps = { tool: HomeToolEntry; selected: boolean; onPress: (id: ToolId) => void };

/**
 * The tool's icon name is looked up in `glyphs`. A name missing there gives undefined, and the
 * button then shows its text alone, so a new tool needs an entry in that table to get an icon.
 */
function ToolButton({ tool: { id, name, icon }, selected, onPress }: ToolButtonProps) {
  const color = selected ? colors.active : colors.inActive;
  const glyph = glyphs[icon];
  return (
    <Press accessibilityLabel={name} aria-selected={selected} onPress={() => onPress(id)} style={styles.tool}>
      {selected && <Icon name="triangle" size={12} color={colors.highlight} style={styles.marker} />}
      {glyph && <Icon name={glyph} size={24} color={color} />}
      <Text style={[styles.name, { color }]}>{name}</Text>
    </Press>
  );
}

const styles = createStyles(({ spacing, fontFamily }) => ({
  hint: view({ position: "absolute", top: spacing.lg, alignSelf: "center", alignItems: "center" }),
  hintText: text({
    fontSize: 14,
    fontFamily: fontFamily.medium,
    color: colors.active,
    textShadowColor: "rgba(0, 0, 0, 0.15)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  }),
  arrow: view({ width: 48, height: 48, transform: [{ rotate: "90deg" }] }),
  tools: view({
    flexGrow: 1,
    justifyContent: "center",
    gap: spacing.lg,
    paddingHorizontal: spacing.base,
    paddingBottom: spacing.sm,
  }),
  // As high with the marker as without, so that choosing the first tool moves nothing.
  tool: view({ height: 62, minWidth: 44, alignItems: "center", justifyContent: "flex-end", gap: 3 }),
  marker: text({ transform: [{ rotate: "180deg" }] }),
  name: text({ fontSize: 10, lineHeight: 14, fontFamily: fontFamily.medium, textAlign: "center" }),
}));
