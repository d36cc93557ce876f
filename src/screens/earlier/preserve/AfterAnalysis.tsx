/*
 * Wraps a panel's content in a scroll view and swaps it for a message with an animation while
 * `isAnalyzing` is set.
 */
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * `fontSize` applies to the waiting message alone; the children set their own.
 */
type AfterAnalysisProps = { isAnalyzing: boolean; fontSize: number; children: ReactNode };

/** Scrolls a preserve panel, and stands in for it while the picture's objects are looked for. */
export function AfterAnalysis({ isAnalyzing, fontSize, children }: AfterAnalysisProps) {
  // The children are not rendered during the analysis, so state kept inside them is lost when it
  // starts again. `handled` lets a tap reach a control while the keyboard is open. The line height
  // follows the font: 10 gives 14.
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      nestedScrollEnabled
      contentContainerStyle={styles.content}
    >
      {isAnalyzing ? (
        <View style={styles.waiting}>
          <Text aria-live="polite" style={[styles.message, { fontSize, lineHeight: fontSize * 1.4 }]}>
            Analyzing your image to identify objects. This may take a moment. Please hold on...
          </Text>
          <AnimationView source={Animations.BoxLoading} style={styles.animation} />
        </View>
      ) : (
        children
      )}
    </ScrollView>
  );
}

const styles = createStyles(({ spacing, colors }) => ({
  content: view({ paddingBottom: spacing.sm }),
  waiting: view({ alignItems: "center", paddingHorizontal: spacing.xl2, paddingTop: spacing.base }),
  message: text({ textAlign: "center", color: colors.gray[600] }),
  animation: view({ width: 150, height: 150 }),
}));
