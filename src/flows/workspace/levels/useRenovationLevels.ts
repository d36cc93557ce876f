// The choice behind a control of renovation levels. "spot" and "tools" last only while their screens are open: back on
// the host's screen, the level chosen before returns.
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { mark, once } from "@/core/device/deviceFlag";
import { setRenovationLevelHelperShown, shouldShowRenovationLevelHelper } from "@/core/device/flags";
import { runHaptic } from "@/core/device/haptics";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { setRenovationLevelId } from "@/store/bubble/bubbleActions";
import { selectRenLevelId } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { selectWorkspaceImageRatio } from "@/store/workspace/projectSelectors";
import { setWorkspaceActiveHelper, setWorkspaceSubView } from "@/store/workspace/workspaceActions";
import { openEditor, openSpotDesign, preserveAreas, renovateWhole } from "./levelChoices";

const DEFAULT_LEVEL = "medium";
/**
 * In milliseconds.
 */
const delays = { comingBack: 300, afterDrag: 200, afterHelper: 100 };

const spotIntroShown = mark("spot_design_intro_shown");
/**
 * Passing levels are never remembered as the one to return to.
 */
const isPassing = (levelId: string) => levelId === "spot" || levelId === "tools";
const ignore = () => undefined;

/**
 * The chosen level lives in the store, not here. Taps and drags go through separate handlers, and
 * the way back reuses the tap handler.
 */
export function useRenovationLevels({ disableAutoRenovate = false } = {}) {
  const dispatch = useAppDispatch();
  const selectedLevelId = useAppSelector(selectRenLevelId) || DEFAULT_LEVEL;
  const { scheduleTimeout } = useManagedTimeouts();
  const [showSpotDesginIntro, setShowSpotDesginIntro] = useState(false);

  const openSpot = () => {
    // The screen opens without waiting for the flag. If reading it fails, the intro is simply not
    // shown.
    once(spotIntroShown, true).then((isFirst) => isFirst && setShowSpotDesginIntro(true), ignore);
    dispatch(openSpotDesign());
  };

  /** A tap on a tab. */
  const handlePress = (levelId: string, _index?: number, { avoidSubViewChange = false } = {}) => {
    // Tapping the selected level does nothing, except that "low" reopens the "preserve" view, the
    // way back to it after another sub-view.
    if (levelId === selectedLevelId) {
      if (levelId === "low" && !avoidSubViewChange) dispatch(setWorkspaceSubView("preserve"));
      return;
    }
    runHaptic();
    if (levelId === "tools") return dispatch(openEditor());
    if (levelId === "spot") return openSpot();
    if (levelId !== "low") return dispatch(renovateWhole(levelId));
    animateNextLayout();
    dispatch(preserveAreas({ avoidSubViewChange }));
  };

  /** The end of a drag. It never opens the editor, and lets the pill arrive before it leaves for "spot". */
  const updateLvlId = (levelId: string) => {
    if (levelId === selectedLevelId) return;
    runHaptic();
    // Every level but "low" and "spot" takes the whole-picture path here, "tools" included.
    if (levelId !== "spot") return dispatch(levelId === "low" ? preserveAreas() : renovateWhole(levelId));
    // Stored at once, so the tab is already selected while the timer runs.
    dispatch(setRenovationLevelId(levelId));
    scheduleTimeout(openSpot, delays.afterDrag);
  };

  // Returning counts as a tap: coming back to "medium" runs `renovateWhole("medium")` again, and
  // to "low" `preserveAreas`.
  useWayBack(selectedLevelId, handlePress);
  // The level outlives this component in the store, so unmounting resets it for the next host.
  useEffect(() => () => void dispatch(setRenovationLevelId(DEFAULT_LEVEL)), [dispatch]);

  return {
    ...useLevelsIntro(disableAutoRenovate),
    aspectRatio: useAppSelector(selectWorkspaceImageRatio),
    loading: useAppSelector(selectWorkspaceOperationLoading),
    selectedLevelId,
    showSpotDesginIntro,
    setShowSpotDesginIntro,
    handlePress,
    updateLvlId,
    onHelperClose: () =>
      void scheduleTimeout(() => dispatch(setWorkspaceActiveHelper(undefined)), delays.afterHelper),
  };
}

/**
 * From "medium" to "spot", `previous` stays "medium"; when focus returns, that level is chosen
 * again.
 */
function useWayBack(selectedLevelId: string, choose: (levelId: string) => void) {
  const previous = useRef(selectedLevelId);
  useEffect(() => {
    if (!isPassing(selectedLevelId)) previous.current = selectedLevelId;
  }, [selectedLevelId]);

  const isFocused = useIsFocused();
  // Effect events read the level of the moment. As a dependency of the effect, it would start the
  // timer as soon as "spot" was chosen, before its screen had opened.
  const isAway = useEffectEvent(() => isPassing(selectedLevelId));
  const comeBack = useEffectEvent(() => choose(previous.current));
  useEffect(() => {
    if (!isFocused || !isAway()) return;
    const timer = setTimeout(() => comeBack(), delays.comingBack);
    // Losing focus again, or unmounting, within the 300 ms cancels the return.
    return () => clearTimeout(timer);
  }, [isFocused]);
}

function useLevelsIntro(isOff: boolean) {
  const [showModal, setShowModal] = useState(false);
  const [showHelper, setShowHelper] = useState(false);
  // The flag arrives later, so `isOff` is read on arrival, not at mount.
  const offer = useEffectEvent((isDue: boolean) => setShowHelper(isDue && !isOff));
  useEffect(() => {
    shouldShowRenovationLevelHelper().then((isDue) => offer(isDue), ignore);
  }, []);

  return {
    showModal,
    setShowModal,
    showHelper,
    // Both are closed before the flag is written, so a failed write cannot keep them open.
    onCloseModal: () => {
      setShowHelper(false);
      setShowModal(false);
      setRenovationLevelHelperShown().catch(ignore);
    },
  };
}
