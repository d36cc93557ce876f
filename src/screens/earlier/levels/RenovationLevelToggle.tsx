// The levels as a bar over the top of its parent: a segment is pressed, or the highlight dragged to it.
import { useState } from "react";
import { runHaptic } from "@/core/device/haptics";
import { renovationLevels } from "@/core/renovationLevels";
import { useOneAtATime } from "@/core/useOneAtATime";
import { levelIds } from "@/flows/workspace/levels/levelTrack";
import { useAnimation } from "@/flows/workspace/levels/useAnimation";
// Under its own name the worklet compiler would take `updateLvlId` for a worklet.
import { usePanGesture as usePillDrag } from "@/flows/workspace/levels/usePanGesture";
import { useRenovationLevels } from "@/flows/workspace/levels/useRenovationLevels";
import { createStyles, view } from "@/theme/createStyles";
import { LevelBar } from "./LevelBar";
import { RenovationLevelsIntroModal } from "./RenovationLevelsIntroModal";
import { SpotDesignIntro } from "./SpotDesignIntro";

export function RenovationLevelToggle({ disableAutoRenovate }: { disableAutoRenovate?: boolean }) {
  const levels = useRenovationLevels({ disableAutoRenovate });
  const { selectedLevelId, loading, aspectRatio } = levels;
  const [parentLayout, setParentLayout] = useState({ width: 0 });
  const { translateX, prevActiveTranslateX, animateHighlight } = useAnimation({
    selectedLevelId,
    parentLayout,
  });
  const { run } = useOneAtATime();

  /** A level with a screen of its own lets the highlight arrive first. Only one such screen may be on its way. */
  const handlePress = (levelId: string) => {
    if (levelId === selectedLevelId) return;
    if (levelId === "medium") return levels.handlePress(levelId);
    void run(async (isOpen) => {
      runHaptic();
      await new Promise<void>((arrived) => animateHighlight(levelIds.indexOf(levelId), () => arrived()));
      if (isOpen()) levels.handlePress(levelId);
    });
  };
  const updateLvlId = (levelId: string) =>
    levelId === "tools" ? handlePress(levelId) : levels.updateLvlId(levelId);
  const pan = usePillDrag({ parentLayout, translateX, prevActiveTranslateX, updateLvlId });

  const isWide = aspectRatio >= 1;
  return (
    <>
      <LevelBar
        {...{ selectedLevelId, translateX, pan, loading }}
        levels={renovationLevels}
        fontSize={isWide ? 10.5 : 9}
        onPress={handlePress}
        onMeasure={setParentLayout}
        style={[styles.bar, { width: isWide ? "90%" : "98%" }]}
      />
      <SpotDesignIntro
        visible={levels.showSpotDesginIntro}
        onClose={() => levels.setShowSpotDesginIntro(false)}
      />
      {levels.showModal && <RenovationLevelsIntroModal onClose={levels.onCloseModal} />}
    </>
  );
}

const styles = createStyles(({ spacing }) => ({
  bar: view({ position: "absolute", top: spacing.sm, zIndex: 10, alignSelf: "center" }),
}));
