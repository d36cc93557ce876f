// Draws a floor plan from counts of rooms and an area: a form, a wait, and the plan, one in the place of the other.
import { useState } from "react";
import { Keyboard, StyleSheet, useWindowDimensions, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Screen } from "@/components/layout/Screen";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import { generateFloorPlan, isHourlyLimit } from "@/core/api/floorPlanApi";
import { logger } from "@/core/logger";
import { goBack } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { askToDiscardResult, useLeaveQuestion } from "@/core/useLeaveQuestion";
import { useOneAtATime } from "@/core/useOneAtATime";
import { useOwnDialog } from "@/core/useOwnDialog";
import { createStyles, text, view } from "@/theme/createStyles";
import { FloorPlanForm } from "./FloorPlanForm";
import { initialValues, objectionTo, requestOf } from "./floorPlanValues";
import { PlanPanel } from "./PlanPanel";

/**
 * Shared by the form and the waiting panel, so that one leaves at the same pace as the other
 * arrives.
 */
const slide = { transition: { duration: 500 } };

const failures = {
  limit: {
    title:
      "Oops, you have reached the maximum number of floor plan generation for the next 1 hour. If you need more usage for your business, please contact us.",
  },
  other: {
    title: "Something went wrong",
    message: "Your floor plan could not be created. Check your connection and try again.",
  },
};

/**
 * `leave` runs only from the second button. "Keep waiting" has no handler, so nothing is done to
 * the running request.
 */
const askToCancel = (leave: () => void) =>
  showDialog({
    title: "Your floor plan is still being created. Please wait.",
    message: "Are you sure you want to cancel?",
    buttons: [{ text: "Keep waiting" }, { text: "Cancel and Go back", style: "destructive", onPress: leave }],
  });

export function FloorPlanScreen() {
  const { height } = useWindowDimensions();
  // Kept here and not in the form, so the entries are still there when the form returns after a
  // failure or from a plan.
  const [values, setValues] = useState(initialValues);
  const [plan, setPlan] = useState<string>();
  // Speaks of the present plan only, and means nothing while there is none.
  const [isSaved, setIsSaved] = useState(false);
  const own = useOwnDialog();
  const { isRunning: loading, run } = useOneAtATime();
  // Derived and not stored, so the form returns by itself when a run ends without a plan.
  const isFormShown = !loading && !plan;
  // Leaving is questioned during a run and while a plan is unsaved. The run goes first in the
  // choice of question. The form alone, or a saved plan, can be left without one.
  useLeaveQuestion(loading || Boolean(plan && !isSaved), loading ? askToCancel : askToDiscardResult);

  async function onCreateFloorPlanPress() {
    const request = requestOf(values);
    // The objection is to the finished request, not to the raw entries, and comes before anything
    // changes: with one, the keyboard, the plan and the entries stay as they are.
    const objection = objectionTo(request);
    if (objection) return void showDialog({ title: objection });
    Keyboard.dismiss();
    // The old plan goes before the run begins. Otherwise it would stay on screen behind the
    // waiting panel, and a failed redo would end on it and not on the form.
    setPlan(undefined);
    // Both outcomes are handled inside, so a failed request does not reject the awaited promise.
    await run((isOpen) =>
      generateFloorPlan(request).then(
        (image) => {
          trackEvent("mode_used", { mode: "floorPlan" });
          setPlan(image);
          // A redo may follow a saved plan, and the new image has not been saved yet.
          setIsSaved(false);
        },
        (error) => {
          logger.error("Failed to generate a floor plan", error);
          trackEvent("error_operation");
          // The log and the event above are written in any case; only the dialog depends on
          // `isOpen`.
          if (isOpen()) showDialog(isHourlyLimit(error) ? failures.limit : failures.other);
        },
      ),
    );
  }

  // Clearing the plan is enough, since `isFormShown` follows from it. The entries are untouched.
  const showForm = () => setPlan(undefined);
  // From the form or during a run, back leaves the screen, and the question about a run is left to
  // `useLeaveQuestion`. From a plan, back leads to the form instead: at once if it is saved,
  // otherwise after the user agrees to discard it.
  function onBackPress() {
    if (!plan) goBack();
    else if (isSaved) showForm();
    else own(askToDiscardResult(showForm));
  }

  // Serves both the form's button and the plan's redo, so a redo sends the entries as they now
  // stand.
  const create = () => void onCreateFloorPlanPress();
  // The form leaves upwards by a full window height while the waiting panel comes from as far
  // below, so both start or end out of sight. Changes are merged through the updater function, so
  // two edits before the next render are both kept.
  return (
    <Screen style={styles.screen}>
      <HeaderRow title="AI Floor Plan" backIcon={isFormShown ? "chevron-left" : "x"} onBack={onBackPress} />
      <View style={styles.panels}>
        <AnimatedPresence
          visible={isFormShown}
          animate={slide}
          exit={{ translateY: -height, ...slide }}
          style={StyleSheet.absoluteFill}
        >
          <FloorPlanForm
            values={values}
            onChange={(change) => setValues((current) => ({ ...current, ...change }))}
            onCreate={create}
          />
        </AnimatedPresence>
        <AnimatedPresence
          visible={loading}
          initial={{ translateY: height }}
          animate={slide}
          exit={slide}
          {...spokenAs("status")}
          style={styles.waiting}
        >
          <AnimationView source={Animations.PencilLoading} style={styles.animation} />
          <Text style={styles.waitingText}>Crafting your AI floor plan...</Text>
          <Text style={[styles.waitingText, styles.bold]}>
            {"Hang tight, it'll be ready in about 20 seconds!"}
          </Text>
        </AnimatedPresence>
        {plan && <PlanPanel plan={plan} isSaved={isSaved} onSaved={() => setIsSaved(true)} onRedo={create} />}
      </View>
      <KeyboardSpacer />
    </Screen>
  );
}

/**
 * `overflow: "hidden"` clips the sliding panels to the area under the header; without it the form
 * would pass over the title on its way up. The waiting panel fills that area but takes no touches.
 */
const styles = createStyles((theme) => ({
  screen: view({ backgroundColor: theme.colors.gray[50] }),
  panels: view({ flex: 1, overflow: "hidden" }),
  waiting: view({
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing.sm,
    paddingBottom: theme.spacing.xl4,
    pointerEvents: "none",
  }),
  animation: view({ width: "90%", aspectRatio: 1 }),
  waitingText: text({ ...theme.textVariants.base, textAlign: "center", marginHorizontal: theme.spacing.xl2 }),
  bold: text({ fontFamily: theme.fontFamily.bold }),
}));
