/*
 * Shows the renovation level control: a panel for the chosen level around a bar where a level is
 * picked by press or by drag. Both ways end in one handler, which writes the choice to the store
 * and then reads the store back to see what was kept. The animation and drag hooks share the
 * pill's position, and both depend on the width the bar measures and on one fixed list of ids.
 */
import { useState } from "react";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { setRenovationLevelHelperShown, shouldShowRenovationLevelHelper } from "@/core/device/flags";
import { runHaptic } from "@/core/device/haptics";
import { renovationLevelsBubbleUI } from "@/core/renovationLevels";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { useAnimation } from "@/flows/workspace/levels/useAnimation";
// Under its own name the worklet compiler would take `updateLvlId` for a worklet.
import { usePanGesture as usePillDrag } from "@/flows/workspace/levels/usePanGesture";
import { setRenovationLevelId } from "@/store/bubble/bubbleActions";
import { selectRenLevelId } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { selectWorkspaceImageRatio } from "@/store/workspace/projectSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { LevelBar } from "../../levels/LevelBar";
import { RenovationLevelsIntroModal } from "../../levels/RenovationLevelsIntroModal";
import { SpectrumPanel } from "../../levels/SpectrumPanel";

/**
 * The pill is sent to an index in this list, so its order must stay that of the levels handed to
 * the bar. Both come from the same source for that reason.
 */
const ids: string[] = renovationLevelsBubbleUI.map(({ id }) => id);
/**
 * A failure to read or write the helper flag changes nothing in the control, so the rejection ends
 * here instead of going unhandled.
 */
const ignore = () => undefined;

export function RenovationLevelView() {
  const levelId = useAppSelector(selectRenLevelId);
  return (
    <SpectrumPanel level={renovationLevelsBubbleUI.find(({ id }) => id === levelId)}>
      <RenovationLevelToggleBubbleUI />
    </SpectrumPanel>
  );
}

function RenovationLevelToggleBubbleUI() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const selectedLevelId = useAppSelector(selectRenLevelId);
  const loading = useAppSelector(selectWorkspaceOperationLoading);
  const isWide = useAppSelector(selectWorkspaceImageRatio) >= 1;
  const [showsIntro, setShowsIntro] = useState(false);
  // The width stays 0 until the bar reports its layout through onMeasure; the hooks get the real
  // value on the render after that.
  const [parentLayout, setParentLayout] = useState({ width: 0 });
  const { translateX, prevActiveTranslateX, animateHighlight } = useAnimation({
    selectedLevelId,
    parentLayout,
    ids,
  });
  // Whoever has seen the levels here counts as introduced to them.
  useOnMount(() => void shouldShowRenovationLevelHelper().catch(ignore));

  // Press and drag both come here. Asking for the level already selected returns before the haptic
  // and the dispatch.
  function updateLvlId(levelId: string) {
    if (levelId === selectedLevelId) return;
    runHaptic();
    dispatch(setRenovationLevelId(levelId));
    // The state does not take every level, and the pill rests only on the one that will be sent.
    const stored = selectRenLevelId(getState());
    // Say A is selected, B is asked for and the store keeps A: selectedLevelId has not changed, so
    // nothing else tells the pill to move, and it is sent back to the index of A here.
    if (stored !== levelId) animateHighlight(ids.indexOf(stored));
  }
  const pan = usePillDrag({ parentLayout, translateX, prevActiveTranslateX, updateLvlId, ids });

  function explain() {
    trackEvent("renovation_level_info_clicked");
    setShowsIntro(true);
  }

  function onCloseModal() {
    setShowsIntro(false);
    setRenovationLevelHelperShown().catch(ignore);
  }

  return (
    <Row gap={8} style={[styles.row, { width: isWide ? "70%" : "90%" }]}>
      <LevelBar
        {...{ selectedLevelId, translateX, pan, loading }}
        levels={renovationLevelsBubbleUI}
        fontSize={10.5}
        onPress={updateLvlId}
        onMeasure={setParentLayout}
        style={styles.bar}
      />
      {isWide && (
        <IconButton
          icon="help"
          label="About the levels"
          tone="primary"
          size={24}
          iconSize={16}
          disabled={loading}
          onPress={explain}
        />
      )}
      {showsIntro && <RenovationLevelsIntroModal levels={renovationLevelsBubbleUI} onClose={onCloseModal} />}
    </Row>
  );
}

const styles = createStyles(() => ({
  row: view({ height: 64, minWidth: 260, alignSelf: "center", paddingBottom: 12 }),
  bar: view({ flex: 1 }),
}));
