/*
 * Draws one tab and, when the workspace's current hint names it, a tooltip above it. The tab keeps
 * no state: selection and hint come in as props, and presses and hint closings go out through
 * callbacks. The tooltip is opened and closed by an effect that follows the hint.
 */
import { useEffect, useEffectEvent } from "react";
import { Pressable, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { useTooltip } from "@/components/overlays/tooltips/useTooltip";
import { createStyles, text, view } from "@/theme/createStyles";

type RenovationTabItemProps = {
  level: { id: string; name: string; helperId?: string };
  index: number;
  isSelected: boolean;
  /** The workspace's hint of the moment: the tab that it names shows it. */
  activeHelper?: string;
  onPress: (levelId: string, index: number) => void;
  onHelperClose: () => void;
};

/** One level on the track. */
export function RenovationTabItem({
  level,
  index,
  isSelected,
  activeHelper,
  onPress,
  onHelperClose,
}: RenovationTabItemProps) {
  // Without the first test, an undefined hint would equal the undefined `helperId` of a level that
  // has none, and that tab would count as explained.
  const isExplained = Boolean(activeHelper) && activeHelper === level.helperId;
  // Reached from the hint, from the tooltip's `onHide` and from a press on the tab. The guard
  // keeps tabs that are not explained from closing another tab's hint.
  const closeHint = () => {
    if (isExplained) onHelperClose();
  };
  const { anchorRef, show, hide } = useTooltip({
    content: <PreserveHint onPress={closeHint} />,
    accessibilityLabel: "Preserve Areas",
    placement: "top",
    renderInModal: false,
    withBackdrop: true,
    arrow: { size: 0 },
    appearance: { backgroundColor: "transparent", shadow: "none", paddingVertical: 0 },
    anchorHighlight: { padding: 0, borderRadius: 999 },
    onHide: closeHint,
  });
  // An effect event, so the effect runs only when `isExplained` changes yet calls the latest
  // `show` and `hide`.
  const follow = useEffectEvent(() => (isExplained ? show() : hide()));
  useEffect(() => void follow(), [isExplained]);

  // An explained tab has a white background, so the white text of a selected tab is held back
  // until the hint is gone.
  return (
    <Press
      ref={anchorRef}
      accessibilityRole="tab"
      accessibilityLabel={level.name}
      aria-selected={isSelected}
      haptic={false}
      onPress={() => {
        closeHint();
        onPress(level.id, index);
      }}
      style={[styles.tab, isExplained && styles.explained]}
    >
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.name, isSelected && !isExplained && styles.selected]}
      >
        {level.name}
      </Text>
    </Press>
  );
}

/**
 * The hint sits above its tab, so the arrows are turned half round to point down at it.
 */
const PreserveHint = ({ onPress }: { onPress: () => void }) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.hint}>
    <Text style={styles.hintText}>Preserve Areas</Text>
    <View style={styles.pointer}>
      <AnimationView source={Animations.ArrowsUp} speed={1.5} style={styles.animation} />
    </View>
  </Pressable>
);

const styles = createStyles((theme) => ({
  tab: view({
    flex: 1,
    minHeight: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.full,
  }),
  explained: view({ backgroundColor: "white" }),
  name: text({ fontSize: 16, lineHeight: 22, fontFamily: theme.fontFamily.medium, color: "#454554" }),
  selected: text({ color: "white" }),
  hint: view({ width: 80, alignItems: "center", gap: 2 }),
  hintText: text({
    fontSize: 12,
    lineHeight: 16,
    fontFamily: theme.fontFamily.bold,
    color: "white",
    textAlign: "center",
  }),
  pointer: view({ transform: [{ rotate: "180deg" }] }),
  animation: view({ width: 24, height: 50 }),
}));
