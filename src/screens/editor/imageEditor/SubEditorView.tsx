/*
 * Renders the control that belongs to the tool now open in the editor, inside a scroll area
 * limited to half the window. The tool id comes from the store: style tools share one list of
 * styles, and other tools are looked up in a table of components. A tool found in neither place
 * leaves the area empty. The clean-up tool has no settings here, only a hint that hides itself
 * after a moment.
 */
import { type ComponentType, useEffect, useState } from "react";
import { ScrollView, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Text } from "@/components/text/Text";
import type { ToolId } from "@/core/api/projectTypes";
import { windowHeight } from "@/core/constants";
import { selectEditorToolId } from "@/store/editor/editorSelectors";
import { useAppSelector } from "@/store/hooks";
import { isStyleTool } from "@/store/workspace/panelSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { ClarityUpscalerController } from "../controls/ClarityUpscalerController";
import { ColorFinderController } from "../controls/ColorFinderController";
import { PanelStylesList } from "../controls/PanelStylesList";
import { PaintColorSelectionView } from "../paint/PaintColorSelectionView";

const HINT_MS = 3000;

/**
 * Partial, because not every tool has a control of its own. Style tools need no entry, as they are
 * caught before this table is used.
 */
const controls: Partial<Record<ToolId, ComponentType>> = {
  removeObject: CleanUpHint,
  findColors: ColorFinderController,
  clarityUpscaler: ClarityUpscalerController,
  paintInterior: PaintColorSelectionView,
};

/** The control of the editor's tool. */
export function SubEditorView() {
  // For style tools the id is also the list's `key`, so changing from one to another mounts a new
  // list and drops the local state of the old one.
  const toolId = useAppSelector(selectEditorToolId);
  const Control = toolId ? controls[toolId] : undefined;
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.area}
      contentContainerStyle={styles.content}
    >
      {/* Words for the garden are not for the sky. */}
      {isStyleTool(toolId) ? <PanelStylesList key={toolId} /> : Control && <Control />}
    </ScrollView>
  );
}

/**
 * The outer view keeps its height of 64 after the words are gone, so the layout around it does not
 * jump.
 */
function CleanUpHint() {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(false), HINT_MS);
    // Leaving the tool before the time is up clears the timer, so no state is set on an unmounted
    // hint.
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.hint}>
      {isShown && (
        <>
          <AnimationView source={Animations.FingerBrush} style={styles.finger} />
          <Text style={styles.hintText}>Brush over what you want to remove from the image</Text>
        </>
      )}
    </View>
  );
}

/**
 * `flexGrow: 0` lets the area be as tall as its content instead of filling the column. With a
 * window 780 high, the content gets at least 120 and the area at most 390 before it scrolls.
 */
const styles = createStyles(({ colors }) => ({
  area: view({ flexGrow: 0, maxHeight: windowHeight / 2 }),
  content: view({ minHeight: windowHeight / 6.5, justifyContent: "center" }),
  hint: view({ height: 64, alignItems: "center" }),
  finger: view({ width: 48, height: 48 }),
  hintText: text({ fontSize: 11, lineHeight: 16, color: colors.textSecondary }),
}));
