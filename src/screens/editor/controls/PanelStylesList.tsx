// The control of the style tools: a row of the tool's styles, an instruction, and "Generate".
import { useRef, useState } from "react";
import { FlatList, View } from "react-native";
import { keepsFocus } from "@/components/browser/keepsFocus";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { ListItem } from "@/components/fields/ListItem";
import { TextInput, type TextInputHandle } from "@/components/fields/TextInput";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Style, ToolId } from "@/core/api/projectTypes";
import { HighlightViewer } from "@/flows/workspace/highlight/HighlightViewer";
import { onPanelStylePressThunk } from "@/store/editor/styleThunk";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectPanelSelectedStyleId,
  selectPanelSelectedToolId,
  selectPanelStyles,
} from "@/store/workspace/panelSelectors";
import { setPanelSelectedStyleId } from "@/store/workspace/workspaceActions";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

/**
 * These serve as placeholders and are not sent as instructions. A tool without an entry gets the
 * general text.
 */
const examples: Partial<Record<ToolId, string>> = {
  paintWalls: "Add boho chic wallpaper and bookshelf on the walls",
  flooring: "Replace flooring with warm-toned hardwood and a vintage rug",
  replaceSky: "Change the sky to a dramatic sunset with soft clouds",
  landscaping: "Add a lush garden with colorful flowers, don't change the pavement",
};

/** `avoidEditor`: results stay off the editor's history. */
export function PanelStylesList({ avoidEditor }: { avoidEditor?: boolean }) {
  const dispatch = useAppDispatch();
  const toolId = useAppSelector(selectPanelSelectedToolId);
  // May be undefined, which FlatList treats as an empty list and the chip's lookup guards against
  // with `?.`.
  const toolStyles = useAppSelector(selectPanelStyles);
  // Also goes to the list as `extraData`, which tells FlatList that its tiles depend on the
  // selection and not just on `data`.
  const styleId = useAppSelector(selectPanelSelectedStyleId);
  // The text itself is controlled through state; the handle is there so that `generate` can take
  // the focus away.
  const field = useRef<TextInputHandle>(null);
  // Kept just as it was typed, and trimmed when it is sent, so that spaces do not vanish under the
  // user's fingers.
  const [instruction, setInstruction] = useState("");
  // Decides, together with a text that is not empty, whether the clear button is there. A press
  // that took the focus from the field would unmount that button, hence the `keepsFocus` wrapper
  // around it.
  const [hasFocus, setHasFocus] = useState(false);
  const [showsHighlight, setShowsHighlight] = useState(false);
  // A press on the selected style clears it. With "a" selected, `toggle("b")` stores "b", while
  // `toggle("a")` and `toggle(undefined)` both store undefined; the chip's clear button relies on
  // the last.
  const toggle = (id?: string) => dispatch(setPanelSelectedStyleId(id === styleId ? undefined : id));

  // Dropping the focus first also hides the clear button, through `onBlur`. The instruction and
  // the style are both left as they are, so the same request can be sent again. Either one is
  // enough to start, since the button is disabled when both are missing.
  function generate() {
    field.current?.blur();
    void dispatch(onPanelStylePressThunk({ avoidEditor, aiGuidance: instruction.trim(), styleId }));
  }

  // With `keyboardShouldPersistTaps` set to "handled", a tap on a tile selects it while the
  // keyboard is up. By default that first tap would just close the keyboard.
  return (
    <View style={styles.panel}>
      <FlatList
        horizontal
        data={toolStyles}
        extraData={styleId}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ListItem item={item} isSelected={item.id === styleId} onPress={toggle} />}
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.tiles}
      />
      <View style={styles.card}>
        <Row align="flex-start" gap={8}>
          <TextInput
            ref={field}
            multiline
            accessibilityLabel="Instructions"
            placeholder={(toolId && examples[toolId]) ?? 'Enter your instructions here & press "Generate"'}
            value={instruction}
            onChangeText={setInstruction}
            onFocus={() => setHasFocus(true)}
            onBlur={() => setHasFocus(false)}
            style={styles.field}
          />
          {hasFocus && instruction !== "" && (
            <View {...keepsFocus}>
              <IconButton
                icon="x"
                label="Clear instructions"
                size={24}
                tone="soft"
                onPress={() => setInstruction("")}
              />
            </View>
          )}
        </Row>
        <Row gap={8} justify="flex-end">
          <StyleChip
            visible={Boolean(styleId)}
            chosen={toolStyles?.find(({ id }) => id === styleId)}
            onClear={() => toggle(undefined)}
          />
          <Button
            label="Generate"
            icon="flash"
            size="sm"
            disabled={!styleId && !instruction}
            onPress={generate}
            style={styles.generate}
          />
        </Row>
      </View>
      {/* No control opens it at present. */}
      <HighlightViewer isVisible={showsHighlight} onClose={() => setShowsHighlight(false)} />
    </View>
  );
}

/**
 * `visible` and `chosen` are separate because clearing the style changes both in the same render:
 * the chip has to start fading out just when there is no chosen style left to draw. The name falls
 * back to `style_name` when `name` is missing or empty.
 */
function StyleChip({ visible, chosen, onClear }: { visible: boolean; chosen?: Style; onClear: () => void }) {
  // It keeps its picture and name while it fades out.
  const [shown, setShown] = useState(chosen);
  // Setting state while rendering makes React render this component again straight away, without
  // an effect. The second pass finds the two equal, so it stops there. The test for `visible`
  // matters: when style "a" is cleared, `chosen` becomes undefined but `shown` stays "a" for the
  // fade. Choosing "b" afterwards replaces it at once.
  if (visible && shown !== chosen) setShown(chosen);
  return (
    <AnimatedPresence visible={visible} initial={{ opacity: 0 }} style={styles.chip}>
      <Picture source={shown?.previewImage ?? ""} size="smallpreview" alt="" style={styles.preview} />
      <Text numberOfLines={1} style={styles.chipName}>
        {shown?.name || shown?.style_name}
      </Text>
      <IconButton icon="x" label="Clear style" size={28} onPress={onClear} />
    </AnimatedPresence>
  );
}

/**
 * The chip's automatic right margin takes up the free space, so the chip sits at the left and
 * "Generate" at the right; without a chip, the row's `flex-end` keeps the button there. Chip and
 * name can both shrink, so a long name is cut off before it pushes the button out. The minimum
 * height of `tiles` holds the row open while there are no styles.
 */
const styles = createStyles(({ spacing, borderRadius, colors, textVariants, fontFamily }) => ({
  panel: view({ backgroundColor: "white" }),
  tiles: view({
    minHeight: 116,
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
    paddingTop: spacing.base,
    paddingBottom: spacing.sm,
  }),
  card: view({
    gap: spacing.sm,
    padding: spacing.lg,
    borderTopLeftRadius: borderRadius.xxl,
    borderTopRightRadius: borderRadius.xxl,
    backgroundColor: "white",
    boxShadow: "0px -10px 16px -8px rgba(16, 24, 40, 0.16)",
  }),
  field: text({ flex: 1, height: 46, fontSize: 13.5, lineHeight: 20, textAlignVertical: "top" }),
  generate: view({
    height: 40,
    borderRadius: borderRadius.full,
    backgroundColor: uiKitTheme.colors.blue[600],
  }),
  chip: view({
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    marginRight: "auto",
    padding: spacing.xs,
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray[100],
  }),
  preview: image({ width: 28, height: 28, borderRadius: 14 }),
  chipName: text({ flexShrink: 1, ...textVariants.xs, fontFamily: fontFamily.medium }),
}));
