// The user's year in seven slides. It shows what the session holds, and its own defaults for whatever is missing.
import { StatusBar } from "expo-status-bar";
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Screen } from "@/components/layout/Screen";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { useAppSelector } from "@/store/hooks";
import { selectYearRecapData } from "@/store/session/sessionSelectors";
import { ArrowButtons, GradientUnderlay, RecapSteps } from "./RecapControls";
import { Achievement } from "./steps/Achievement";
import { FinalFeedback } from "./steps/FinalFeedback";
import { CostEstimates, ProjectsCreated, RenovationsMade } from "./steps/NumberSlides";
import { Overview } from "./steps/Overview";
import { SpacesReimagined } from "./steps/SpacesReimagined";
import { stepNames, useRecapSteps } from "./useRecapSteps";

/**
 * Builds an exit that only fades, in the given number of milliseconds.
 */
const fadeOut = (duration: number) => ({ opacity: 0, transition: { duration } });
/**
 * The exit of slides that name none: half a second of fading while growing to 115%.
 */
export const scaleUpFadeOut = { ...fadeOut(500), scale: 1.15 };

type Slide = {
  content: ReactNode;
  /** It scrolls or takes input, so a tap does not advance. */
  keepsTaps?: boolean;
  /**
   * Length of the entrance in milliseconds, 500 when left out.
   */
  enterMs?: number;
  exit?: ReturnType<typeof fadeOut>;
};

/**
 * Stacks the slides on top of each other and lets the step choose which one is visible. The others
 * are hidden from screen readers and let touches through, so a slide that is still fading out
 * can't catch a tap meant for the new one.
 */
export function YearInRecapScreen() {
  const recap = useAppSelector(selectYearRecapData);
  const { step, next, previous } = useRecapSteps();
  // Turns null into undefined, because Overview's default photos apply only to undefined. An empty
  // grid stays an empty array: Overview then floats no photos, while SpacesReimagined falls back
  // to the configured ones.
  const grid = recap?.renovation_grid ?? undefined;

  // The order must follow stepNames, since each slide takes its key from the name at the same
  // index and is shown when that index equals the step. With step 4, for example, the photo grid
  // shows, and as it keeps its taps it is not wrapped in the pressable that advances. The progress
  // bar and the arrows take their count from this array.
  const slides: Slide[] = [
    { content: <Overview imageUrls={grid?.map(({ image_url }) => image_url)} />, exit: fadeOut(300) },
    { content: <ProjectsCreated projectsCreated={recap?.project_count ?? 0} />, enterMs: 1000 },
    { content: <RenovationsMade renevationsMade={recap?.render_count ?? 0} /> },
    { content: <CostEstimates costEstimates={recap?.cost_estimates ?? 0} /> },
    { content: <SpacesReimagined renovationGrid={grid} />, keepsTaps: true },
    { content: <Achievement message={recap?.achievement_message} /> },
    { content: <FinalFeedback />, keepsTaps: true, exit: fadeOut(500) },
  ];

  return (
    <Screen edges={["bottom"]}>
      <StatusBar hidden />
      <GradientUnderlay currentStep={step} />
      <View style={styles.stage}>
        {slides.map(({ content, keepsTaps, enterMs = 500, exit = scaleUpFadeOut }, index) => (
          <AnimatedPresence
            key={stepNames[index]}
            visible={index === step}
            aria-hidden={index !== step}
            initial={{ opacity: 0 }}
            animate={{ transition: { duration: enterMs } }}
            exit={exit}
            style={[StyleSheet.absoluteFill, { pointerEvents: index === step ? "auto" : "none" }]}
          >
            {keepsTaps ? (
              content
            ) : (
              // The arrows do the same for a keyboard or a screen reader.
              <Pressable accessible={false} tabIndex={-1} onPress={next} style={styles.stage}>
                {content}
              </Pressable>
            )}
          </AnimatedPresence>
        ))}
      </View>
      <RecapSteps currentStep={step} numSteps={slides.length} />
      <ArrowButtons currentStep={step} numSteps={slides.length} onNext={next} onPrevious={previous} />
    </Screen>
  );
}

/**
 * The same style serves the stack and each pressable, so a tap anywhere on the slide advances. The
 * clipping holds in the slides that grow past the edges as they leave.
 */
const styles = StyleSheet.create({ stage: { flex: 1, overflow: "hidden" } });
