/*
 * Draws the sheet at the bottom of the screen and swaps its contents between marking an area and
 * choosing a result. The instruction is its only state; the steps, the mask and the running
 * request come from the `redesign` object, which the caller shares with the rest of the screen.
 * Both sets of controls send their request through the same handler.
 */
import { useState } from "react";
import { Keyboard } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/components/keyboard";
import { createStyles, view } from "@/theme/createStyles";
import { MarkingControls } from "./MarkingControls";
import { ResultChoice } from "./ResultChoice";
import type { AreaRedesign } from "./useAreaRedesign";

/** With the tips closed, above the system's bar. */
export const FOOTER_HEIGHT = 170;

/** The instruction and the tools; while results are made or chosen, their strip. The instruction outlasts the strip. */
export function ZedeVivavuFooter({ redesign }: { redesign: AreaRedesign }) {
  // Held here because `MarkingControls` unmounts while the strip is shown. After a discard the
  // text is back in the field, ready to be changed.
  const [instruction, setInstruction] = useState("");
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  // The bottom padding already covers the inset, so only the rest of the keyboard's height is
  // needed: 336 with an inset of 34 lifts the sheet by 302. With the keyboard closed the
  // difference is -34, and without `Math.max` the sheet would sink by that much.
  const raised = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.max(0, keyboard.get() - bottom) }],
  }));
  const { steps, loading } = redesign;

  // "Generate more" comes here too and sends the instruction as it stands.
  const onGenerate = () => {
    Keyboard.dismiss();
    void redesign.generate(instruction);
  };

  return (
    <Animated.View
      style={[styles.sheet, { minHeight: FOOTER_HEIGHT + bottom, paddingBottom: bottom }, raised]}
    >
      {loading || steps.results.length > 0 ? (
        <ResultChoice
          results={steps.results}
          selectedIndex={steps.selectedIndex}
          loading={loading}
          onLookAt={redesign.lookAt}
          onDiscard={redesign.discard}
          onAccept={() => {
            // Accepting also empties the results, so the marking controls return, with a blank
            // field for the next step.
            redesign.accept();
            setInstruction("");
          }}
          onGenerateMore={onGenerate}
        />
      ) : (
        <MarkingControls
          inputText={instruction}
          onChangeText={setInstruction}
          selectionMode={redesign.selectionMode}
          onSwitchTool={redesign.switchTool}
          isMarked={Boolean(redesign.currentMaskUri)}
          onGenerate={onGenerate}
        />
      )}
    </Animated.View>
  );
}

const styles = createStyles((theme) => ({
  sheet: view({
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: theme.borderRadius.xxl,
    borderTopRightRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.background,
    boxShadow: "0px -4px 16px 0px rgba(16, 24, 40, 0.1)",
  }),
}));
