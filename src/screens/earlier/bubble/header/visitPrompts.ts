// What a visit's new outputs may raise. `firstCount` is the number of outputs that the visit began with.
import { useEffect, useEffectEvent } from "react";
import { getDidShowSettingsHelper, setDidShowSettingsHelper } from "@/core/device/flags";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import type { FeedbackExtras } from "@/flows/rating/quickFeedback";
import {
  setBubbleControl,
  setExpandSettings,
  setHideBubbleView,
  setTapOnImage,
} from "@/store/bubble/bubbleActions";
import {
  selectEnableUpscaledRenovationForProject,
  selectProjectOutputs,
} from "@/store/bubble/bubbleSelectors";
import { fetchAndUpdateProjectObjects } from "@/store/bubble/bubbleThunks";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import { useFeedbackQuestion } from "../../shared/useFeedbackQuestion";

/**
 * In milliseconds. `ringEntrance` gives the bubbles time to come in before the settings open over
 * them.
 */
const delays = { feedback: 600, helper: 2000, ringEntrance: 600 };

const selectOutputCount = (state: RootState) => selectProjectOutputs(state).length;
const ignore = () => undefined;

/** Asks after every tenth render of this device. */
export function useVisitFeedback(firstCount: number) {
  const count = useAppSelector(selectOutputCount);
  const enableUpscaleByDefault = useAppSelector(selectEnableUpscaledRenovationForProject);
  // The `source` key is present, holding undefined, for a "custom" answer alone; for other answers
  // the object has no such key.
  const extras: FeedbackExtras = (sent) => ({
    enableBubbles: true,
    enableUpscaleByDefault,
    ...(sent === "custom" && { source: undefined }),
  });
  return { ...useFeedbackQuestion({ count, firstCount, delay: delays.feedback, asksOnce: true }), extras };
}

/** Points to the settings, once on this device, when a new output makes three finished ones. */
export function useSettingsHelper(firstCount: number) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const count = useAppSelector(selectOutputCount);
  const { scheduleTimeout } = useManagedTimeouts();

  // The ring has to be visible before its settings can open, so full view and hiding are switched
  // off at once and the rest follows 600 ms later. The project's objects are fetched without
  // waiting: the settings open on "preserve" even if the fetch is still running.
  function showHow() {
    trackEvent("settings_show_me_clicked");
    dispatch(setTapOnImage(false));
    dispatch(setHideBubbleView(false));
    scheduleTimeout(() => {
      void dispatch(fetchAndUpdateProjectObjects());
      dispatch(setExpandSettings(true));
      dispatch(setBubbleControl("preserve"));
    }, delays.ringEntrance);
  }

  // As an effect event it sees the latest `showHow` without being a dependency, so a new render of
  // the component does not restart the two-second timer.
  const offer = useEffectEvent(async () => {
    if (await getDidShowSettingsHelper()) return;
    trackEvent("settings_help_shown");
    showDialog({
      title: "Enhance Your Design",
      message:
        "Fine-tune your renovation by adjusting color tones and preserving key elements from the original image.",
      buttons: [
        { text: "Maybe Later", style: "cancel", onPress: () => trackEvent("settings_later_clicked") },
        { text: "Show Me How", onPress: showHow },
      ],
    });
    // Stored as soon as the dialog has been requested, whichever button is pressed later. A failed
    // read or write of the flag rejects `offer`, and the effect swallows that.
    await setDidShowSettingsHelper();
  });

  useEffect(() => {
    // A visit that goes from two outputs to three passes; one that began with three does not, nor
    // does a jump from two to four.
    if (count !== 3 || count === firstCount) return;
    // Read through `getState` rather than subscribed to, so that a change inside an output does
    // not run the effect again.
    if (!selectProjectOutputs(getState()).every((output) => output.is_upscaled)) return;
    const timer = setTimeout(() => void offer().catch(ignore), delays.helper);
    // Another output or a deletion within the two seconds changes the count and withdraws the
    // offer.
    return () => clearTimeout(timer);
  }, [count, firstCount, getState]);
}
