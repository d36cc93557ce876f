// The guided tour. A control takes part by standing in a `TourAnchor`; a step without an anchor is passed over.
import { createContext, type ReactNode, use, useEffect, useState } from "react";
import { Keyboard, type LayoutRectangle, useWindowDimensions, View } from "react-native";
import { useAppDispatch } from "@/store/hooks";
import { setWorkspaceControl } from "@/store/workspace/workspaceActions";
import { TourOverlay } from "./TourOverlay";
import { reportStepChange, reportStop, type TourStep, tourSteps } from "./tourSteps";

type StepName = TourStep["name"];
/**
 * The map is changed in place and causes no render; it is read when the tour looks for its next
 * step and when it measures.
 */
type Tour = { anchors: Map<StepName, View>; start: () => void };

const TourContext = createContext<Tour>({ anchors: new Map(), start: () => undefined });

export const useStartTour = () => use(TourContext).start;

/** An anchor may still be on its way, behind a keyboard that is closing. */
const MEASURE_AGAIN_AFTER = 350;

export function TourHost({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const { width, height } = useWindowDimensions();
  const [anchors] = useState(() => new Map<StepName, View>());
  const [step, setStep] = useState<TourStep>();
  // `step` is where the tour stands, `shown` is what the overlay draws. It follows only once the
  // anchor is measured, and stays after a stop, so the overlay still has its content when
  // `visible` turns false.
  const [shown, setShown] = useState<{ step: TourStep; spot: LayoutRectangle }>();

  useEffect(() => {
    if (!step) return;
    const measure = () =>
      anchors
        .get(step.name)
        ?.measureInWindow((x, y, width, height) => setShown({ step, spot: { x, y, width, height } }));
    measure();
    const timer = setTimeout(measure, MEASURE_AGAIN_AFTER);
    // Without this, a late measurement for the previous step could replace the current one.
    return () => clearTimeout(timer);
  }, [anchors, step, width, height]);

  const goPast = (order: number) => {
    // From step 4, with no anchors for 5 and 6, this finds 7. With none left it is undefined,
    // which hides the overlay.
    const next = tourSteps.find((one) => one.order > order && anchors.has(one.name));
    if (next) reportStepChange(next);
    setStep(next);
  };

  const start = () => {
    // Either would cover the buttons beside the picture.
    Keyboard.dismiss();
    dispatch(setWorkspaceControl(undefined));
    // Drops the spot of an earlier tour, which would otherwise show until the new one is measured.
    setShown(undefined);
    goPast(0);
  };

  const stop = () => {
    if (!step) return;
    reportStop(step);
    setStep(undefined);
    dispatch(setWorkspaceControl("styles"));
  };

  return (
    <TourContext value={{ anchors, start }}>
      {children}
      {shown && (
        <TourOverlay
          visible={Boolean(step)}
          spot={shown.spot}
          text={shown.step.text}
          onNext={shown.step === tourSteps.at(-1) ? undefined : () => step && goPast(step.order)}
          onStop={stop}
        />
      )}
    </TourContext>
  );
}

/**
 * Each name should stand on the screen once, as a second anchor replaces the first in the map.
 * `collapsable={false}` keeps Android from flattening the view away, which would leave nothing to
 * measure.
 */
export function TourAnchor({ name, children }: { name: StepName; children: ReactNode }) {
  const { anchors } = use(TourContext);
  const register = (view: View | null) => {
    if (view) anchors.set(name, view);
    else anchors.delete(name);
  };
  return (
    <View ref={register} collapsable={false}>
      {children}
    </View>
  );
}
