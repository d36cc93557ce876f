// The workspace in which each setting of a renovation is a bubble around the photo. It expects its project in the
// bubble state, and empties that state when it goes.
import { useEffect, useEffectEvent } from "react";
import { Keyboard, Platform, View } from "react-native";
import { Screen } from "@/components/layout/Screen";
import { coveredIf } from "@/components/overlays/coveredIf";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { ProjectSavedEstimates } from "@/flows/cost/ProjectSavedEstimates";
import { BubbleRenovationFeedback } from "@/flows/rating/details/BubbleRenovationFeedback";
import {
  resetState,
  setBubbleControl,
  setBubbleProject,
  setHideBubbleView,
  setInputFocused,
  setTapOnImage,
} from "@/store/bubble/bubbleActions";
import {
  selectBubbleLoading,
  selectBubbleSelectedControl,
  selectHideBubbleView,
  selectInputFocused,
  selectTapOnImage,
} from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { selectWorkspaceShowSavedEstimates } from "@/store/workspace/screenSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { ControllerWrapper } from "./controls/ControllerWrapper";
import { FloatingDescribeInput } from "./controls/FloatingDescribeInput";
import { Footer } from "./footer/Footer";
import { Header } from "./header/Header";
import { NewUIPromoModal } from "./NewUIPromoModal";
import { Body } from "./ring/Body";

/** A mouse ends no touch. */
const touchEnd = Platform.OS === "web" ? "onPointerUp" : "onTouchEnd";

export function BubbleWorkspace() {
  const dispatch = useAppDispatch();
  // Handlers that must know the state at the moment they run ask the store through this; the
  // selected values below are those of the last render.
  const { getState } = useAppStore();
  const inputFocused = useAppSelector(selectInputFocused);
  const control = useAppSelector(selectBubbleSelectedControl);
  const isFullView = useAppSelector(selectTapOnImage);
  const isLoading = useAppSelector(selectBubbleLoading);
  const showsEstimates = useAppSelector(selectWorkspaceShowSavedEstimates);

  useOnMount(() => {
    trackEvent("bubble_screen_viewed");
    return () => {
      dispatch(resetState());
      dispatch(setBubbleProject(undefined));
    };
  });

  // As an effect event this reads the flag when it is called, without making it a dependency of
  // the effect below. Were it one, showing the bubbles again during a load would run the effect
  // and hide them at once.
  const showResults = useEffectEvent(() => {
    if (!selectHideBubbleView(getState())) dispatch(setHideBubbleView(true));
  });
  // Acts only when loading begins. Its end changes nothing here, so the bubbles stay hidden until
  // something else shows them.
  useEffect(() => {
    if (isLoading) showResults();
  }, [isLoading]);

  // Runs at the end of a touch on the column and on the dismiss key. `control` is the one from the
  // last render and is compared with the store: if "styles" was open and the touch has just opened
  // "preserve", the two differ and the new sheet stays. If they are equal, the touch opened
  // nothing else and the sheet closes.
  function closeEditors() {
    if (inputFocused) {
      Keyboard.dismiss();
      dispatch(setInputFocused(false));
    }
    // The same touch may have opened another control.
    if (control && selectBubbleSelectedControl(getState()) === control) dispatch(setBubbleControl(undefined));
  }

  // The key is taken only while there is something to leave. Full view goes first, so one press
  // ends it and leaves an open field or control for the next press.
  useDismissKey(isFullView || inputFocused || Boolean(control), () =>
    isFullView ? dispatch(setTapOnImage(false)) : closeEditors(),
  );

  // The touch handler sits on the column alone. The describe field and the control sheet are its
  // siblings, so touches in them do not bubble through it and close what is being used. In full
  // view the top and bottom edges are given up, which lets the picture use that height.
  return (
    <Screen
      edges={isFullView ? ["left", "right"] : ["top", "bottom"]}
      style={[styles.screen, { backgroundColor: isFullView ? "#000" : "#ffffff" }]}
    >
      <NewUIPromoModal />
      <View {...{ [touchEnd]: closeEditors }} {...coveredIf(showsEstimates)} style={styles.column}>
        <Header />
        <Body />
        <Footer />
      </View>
      {inputFocused && <FloatingDescribeInput />}
      <ControllerWrapper />
      {showsEstimates && <ProjectSavedEstimates />}
      <BubbleRenovationFeedback />
    </Screen>
  );
}

/**
 * The clipping matters for the control sheet, which starts its entrance 240 lower than its resting
 * place and would otherwise be drawn past the screen.
 */
const styles = createStyles(() => ({
  screen: view({ overflow: "hidden" }),
  column: view({ flex: 1, justifyContent: "space-between" }),
}));
