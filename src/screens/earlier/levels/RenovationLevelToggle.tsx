// The levels as a bar over the top of its parent: a segment is pressed, or the highlight dragged to it.
import { BlurView } from "expo-blur";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { runHaptic } from "@/core/device/haptics";
import { renovationLevels } from "@/core/renovationLevels";
import { useOneAtATime } from "@/core/useOneAtATime";
import { levelIds } from "@/flows/workspace/levels/levelTrack";
import { useAnimation } from "@/flows/workspace/levels/useAnimation";
import { usePanGesture } from "@/flows/workspace/levels/usePanGesture";
import { useRenovationLevels } from "@/flows/workspace/levels/useRenovationLevels";
import { createStyles, text, view } from "@/theme/createStyles";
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
  const pan = usePanGesture({ parentLayout, translateX, prevActiveTranslateX, updateLvlId });
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));

  const isWide = aspectRatio >= 1;
  return (
    <>
      <GestureDetector gesture={pan}>
        <View
          role="tablist"
          aria-label="Renovation level"
          onLayout={({ nativeEvent }) => setParentLayout({ width: nativeEvent.layout.width })}
          style={[styles.bar, { width: isWide ? "90%" : "98%" }, loading && styles.waiting]}
        >
          <BlurView intensity={30} style={styles.blur} />
          <Animated.View style={[styles.highlight, moved]} />
          {renovationLevels.map(({ id, name, icon }) => {
            const color = id === selectedLevelId ? "white" : "#454554";
            return (
              <Press
                key={id}
                accessibilityRole="tab"
                accessibilityLabel={name}
                aria-selected={id === selectedLevelId}
                haptic={false}
                disabled={loading}
                onPress={() => handlePress(id)}
                style={styles.segment}
              >
                <Icon name={icon} size={16} color={color} />
                <Text
                  numberOfLines={1}
                  adjustsFontSizeToFit
                  style={[styles.name, { color, fontSize: isWide ? 10.5 : 9 }]}
                >
                  {name}
                </Text>
              </Press>
            );
          })}
        </View>
      </GestureDetector>
      <SpotDesignIntro
        visible={levels.showSpotDesginIntro}
        onClose={() => levels.setShowSpotDesginIntro(false)}
      />
      {levels.showModal && <RenovationLevelsIntroModal onClose={levels.onCloseModal} />}
    </>
  );
}

const styles = createStyles(({ colors, spacing, borderRadius, fontFamily, shadows }) => ({
  bar: view({
    position: "absolute",
    top: spacing.sm,
    zIndex: 10,
    height: 36,
    flexDirection: "row",
    alignSelf: "center",
    borderRadius: borderRadius.full,
    backgroundColor: "rgba(230, 229, 255, 0.35)",
    ...shadows.base,
  }),
  waiting: view({ opacity: 0.7, pointerEvents: "none" }),
  blur: view({ ...StyleSheet.absoluteFill, overflow: "hidden", borderRadius: borderRadius.full }),
  highlight: view({
    position: "absolute",
    top: 4,
    left: 3,
    width: `${100 / renovationLevels.length / 1.1}%`,
    height: 28,
    borderRadius: borderRadius.full,
    backgroundColor: colors.secondary,
  }),
  segment: view({
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xs,
    // The highlight is narrower than its slot, and lies to its left.
    paddingRight: spacing.xs,
    borderRadius: borderRadius.full,
  }),
  name: text({ flexShrink: 1, fontFamily: fontFamily.medium }),
}));
