/*
 * Lays a card over a dark backdrop, with the spectrum's text, one `LevelDescription` per level and
 * a button to leave. It has no state: the close icon, "Got it", a press outside and the window's
 * own close request all end in the same `onClose`.
 */
import { ScrollView, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Text } from "@/components/text/Text";
import { renovationLevels } from "@/core/renovationLevels";
import { createStyles, text, view } from "@/theme/createStyles";
import { type DescribedLevel, LevelDescription, spectrumText, spectrumTitle } from "./LevelDescription";

/**
 * Without `levels` the app's own list is explained, as `RenovationLevelToggle` has it. An empty
 * list is not replaced, and leaves the general text alone.
 */
type IntroProps = { onClose: () => void; levels?: readonly DescribedLevel[] };

/** Explains every level. It shows for as long as it is mounted. */
export function RenovationLevelsIntroModal({ onClose, levels = renovationLevels }: IntroProps) {
  // `visible` is constant here, so `onClose` must make the host stop rendering this component;
  // otherwise the window stays.
  return (
    <OverlayWindow visible onRequestClose={onClose} onPressOutside={onClose} backdropColor="rgba(0,0,0,0.8)">
      <View style={[centred, styles.margin]}>
        <View accessibilityViewIsModal style={styles.card}>
          <Row justify="space-between">
            <Text role="heading" aria-level={2} style={styles.title}>
              {spectrumTitle}
            </Text>
            <IconButton icon="close" label="Close" size={32} iconSize={22} onPress={onClose} />
          </Row>
          <ScrollView bounces={false} style={styles.scroll} contentContainerStyle={styles.lines}>
            <Text style={styles.intro}>{spectrumText}</Text>
            {levels.map((level) => (
              <LevelDescription key={level.id} level={level} />
            ))}
          </ScrollView>
          <Press onPress={onClose} style={styles.button}>
            <Text style={styles.buttonText}>Got it</Text>
          </Press>
        </View>
      </View>
    </OverlayWindow>
  );
}

/**
 * The card grows with its content between 30% and 90% of the height. `flexGrow: 0` keeps a short
 * list from stretching, while a long one shrinks and scrolls, so the title and the button stay in
 * view.
 */
const styles = createStyles(({ colors, spacing, borderRadius, fontFamily, textVariants }) => ({
  margin: view({ padding: spacing.lg }),
  card: view({
    width: "100%",
    minHeight: "30%",
    maxHeight: "90%",
    justifyContent: "space-between",
    gap: spacing.base,
    padding: spacing.lg,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.surface,
  }),
  title: text({ ...textVariants.lg, fontFamily: fontFamily.bold }),
  scroll: view({ flexGrow: 0 }),
  lines: view({ gap: spacing.lg }),
  intro: text({ fontSize: 12, lineHeight: 18 }),
  button: view({
    width: "70%",
    height: 36,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
    backgroundColor: colors.selected,
  }),
  buttonText: text({ fontSize: 12, fontFamily: fontFamily.bold, color: "white" }),
}));
