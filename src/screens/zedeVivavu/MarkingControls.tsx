/*
 * Collects what a change to a marked area needs: a description, a selection tool and the press
 * that generates. Text, tool and mark belong to the parent and change through its callbacks, while
 * the open tips and the rotating example are kept here. Generate is enabled only when there is
 * both text and a mark, and a hint names the missing mark once text is there. Writing and reading
 * tips exclude each other, since focusing the field closes the tips and opening them dismisses the
 * keyboard.
 */
import { useEffect, useState } from "react";
import { Keyboard, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { TextInput } from "@/components/fields/TextInput";
import { Icon } from "@/components/icons/Icon";
import type { SelectionMode } from "@/components/marking/selection/SelectionTools";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { colors } from "@/theme/colors";
import { ROTATING_TEXT_INTERVAL } from "@/theme/constants";
import { createStyles, text, view } from "@/theme/createStyles";
import { WritingTips } from "./WritingTips";

/**
 * Shown in turn as the field's placeholder, and so visible only while the field is empty. They are
 * never sent as text.
 */
const examples = [
  "Modern marble kitchen island with waterfall edges",
  "Rustic stone garden pathway with native plants",
  "Scandinavian style living room corner with natural light",
  "Mediterranean style white stucco exterior wall",
];

/**
 * The hint line and the tool buttons both read from here, by selection mode. `as const` keeps the
 * icon names as literal types.
 */
const tools = {
  rectangle: { label: "Rectangle", icon: "select-area", hint: "Move the rectangle over the area to change" },
  lasso: { label: "Lasso", icon: "lasso", hint: "Draw around the area to change" },
} as const;

type MarkingControlsProps = {
  inputText: string;
  onChangeText: (text: string) => void;
  selectionMode: SelectionMode;
  /**
   * Also called when the tool that is already active is pressed.
   */
  onSwitchTool: (mode: SelectionMode) => void;
  /**
   * False while the rectangle is on show but not yet placed, so a visible selection does not mean
   * that there is a mark.
   */
  isMarked: boolean;
  onGenerate: () => void;
};

export function MarkingControls({
  inputText,
  onChangeText,
  selectionMode,
  onSwitchTool,
  isMarked,
  onGenerate,
}: MarkingControlsProps) {
  const [areTipsOpen, setAreTipsOpen] = useState(false);
  const [example, setExample] = useState(0);
  // Spaces alone do not count as a description: "  " keeps Generate off and the hint empty.
  const isWritten = inputText.trim() !== "";

  useEffect(() => {
    // The remainder leads from the last example back to the first: with four of them, 3 is
    // followed by 0. The updater form lets the timer be set once and still see the latest index.
    const timer = setInterval(
      () => setExample((last) => (last + 1) % examples.length),
      ROTATING_TEXT_INTERVAL,
    );
    return () => clearInterval(timer);
  }, []);

  // Every opening and closing of the tips goes through here, so that the keyboard and the
  // animation are dealt with each time. Focusing the field calls it even when the tips are closed
  // already.
  const showTips = (isOpen: boolean) => {
    // The tips and the keyboard do not fit on the screen together.
    if (isOpen) Keyboard.dismiss();
    // Has to come before the state change, whose layout is the one to be animated.
    animateNextLayout();
    setAreTipsOpen(isOpen);
  };

  return (
    <View style={styles.controls}>
      <View style={styles.row}>
        <TextInput
          multiline
          accessibilityLabel="Describe what the area should become"
          placeholder={examples[example]}
          value={inputText}
          onChangeText={onChangeText}
          onFocus={() => showTips(false)}
          style={styles.prompt}
        />
        <IconButton
          icon={areTipsOpen ? "information-circle" : "information-circle-outline"}
          label="Writing tips"
          size={32}
          iconSize={24}
          color={areTipsOpen ? colors.primary : colors.gray500}
          accessibilityState={{ expanded: areTipsOpen }}
          onPress={() => showTips(!areTipsOpen)}
        />
      </View>
      {/* The rectangle shows before it has been placed, and nothing else would say why Generate is off. */}
      <Text role="status" numberOfLines={1} style={styles.hint}>
        {isWritten && !isMarked ? tools[selectionMode].hint : ""}
      </Text>
      {areTipsOpen && (
        <WritingTips
          onExample={(chosen) => {
            showTips(false);
            // The chosen example replaces whatever was written, and the user can still edit it
            // before generating.
            onChangeText(chosen);
          }}
        />
      )}
      <View style={styles.row}>
        {(["rectangle", "lasso"] as const).map((mode) => {
          // The array above sets the order of the buttons, and `as const` there lets each mode
          // index `tools` without a cast.
          const { label, icon } = tools[mode];
          // Only the active tool shows its name, for which its style widens it from 50 to 90. The
          // other keeps its label for screen readers.
          const isActive = mode === selectionMode;
          return (
            <Press
              key={mode}
              accessibilityLabel={label}
              aria-selected={isActive}
              onPress={() => onSwitchTool(mode)}
              style={[styles.tool, isActive && styles.activeTool]}
            >
              <Icon name={icon} size={22} color={isActive ? colors.white : colors.gray700} />
              {isActive && <Text style={styles.toolLabel}>{label}</Text>}
            </Press>
          );
        })}
        <Button
          label="Generate"
          icon="flash"
          variant="dark"
          disabled={!isWritten || !isMarked}
          onPress={onGenerate}
          style={styles.generate}
        />
      </View>
    </View>
  );
}

/**
 * The hint keeps its height of 20 when it is empty, so the buttons below do not jump as it comes
 * and goes. The automatic left margin pushes Generate to the far end of the row.
 */
const styles = createStyles((theme) => ({
  controls: view({ paddingHorizontal: theme.spacing.lg, paddingTop: theme.spacing.base, paddingBottom: 8 }),
  row: view({ flexDirection: "row", gap: theme.spacing.sm }),
  prompt: text({
    ...theme.textVariants.sm,
    flex: 1,
    height: 80,
    padding: theme.spacing.base,
    borderRadius: theme.borderRadius.xl,
    backgroundColor: theme.colors.backgroundSecondary,
    textAlignVertical: "top",
  }),
  hint: text({ height: 20, lineHeight: 20, fontSize: theme.fontSize.xs, color: theme.colors.textSecondary }),
  tool: view({
    width: 50,
    height: 50,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.xl,
    backgroundColor: theme.colors.backgroundSecondary,
  }),
  activeTool: view({ width: 90, backgroundColor: colors.primary }),
  toolLabel: text({ ...theme.textVariants.xs, fontFamily: theme.fontFamily.medium, color: colors.white }),
  generate: view({ height: 50, marginLeft: "auto" }),
}));
