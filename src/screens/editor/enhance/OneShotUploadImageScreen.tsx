// Enlarges one picture outside any project.
import { type RouteProp, useRoute } from "@react-navigation/native";
import { useEffect } from "react";
import { ScrollView, useWindowDimensions } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from "react-native-reanimated";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { ComparisonSlider } from "@/components/pictures/ComparisonSlider";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Upscaled } from "@/core/api/panelToolsApi";
import { blurHash } from "@/core/constants";
import { goBack } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import type { RouteParams } from "@/core/routes";
import { askToDiscardResult, useLeaveQuestion } from "@/core/useLeaveQuestion";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { uiKitTheme } from "@/theme/uiKitTheme";
import { pixelsOf } from "../canvas/ResultComparison";
import { useEnhancement } from "./useEnhancement";

/**
 * Draws the stand-alone upscaler as one screen whose middle part follows the data from
 * `useEnhancement`: an upload area without a source, a preview with a source, and a before/after
 * slider once there is a result. The main button takes its label and action from the hook's
 * `next`, so the screen itself decides nothing about the order of stages. The picture's ratio is
 * passed down to the preview and the slider, which size themselves by it.
 */
const FADE_MS = 150;
const PULSE_MS = 1000;
/**
 * Used both as the padding of the scrolled content and in the slider's width, so the two must
 * change together.
 */
const MARGIN = 10;

const askToLeave = (leave: () => void) =>
  showDialog({
    title: "Are you sure?",
    message: "Your image is still being processed. Are you sure you want to leave this page?",
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "OK", onPress: leave },
    ],
  });

/**
 * Leaving is questioned while work runs or while a result is unsaved. Loading is checked first
 * because both hold during a save: the result exists already, yet the question must be about the
 * work under way. Once the save has succeeded and loading has ended, the screen closes without a
 * question.
 */
export function OneShotUploadImageScreen() {
  const { params } = useRoute<RouteProp<RouteParams, "MobileOneShotUploadImageScreen">>();
  const { source, ratio, result, isSaved, isLoading, next, cancel } = useEnhancement(params);
  useLeaveQuestion(isLoading || Boolean(result && !isSaved), isLoading ? askToLeave : askToDiscardResult);

  return (
    <Screen style={styles.screen}>
      <HeaderRow title="Enhance" backIcon="x" onBack={goBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.card}>
          High Resolution Mode allows you to increase the resolution of your image to 4x the original size.
          Our AI will intelligently fill in the missing pixels to create a high resolution image.
        </Text>
        {!source && (
          <Press onPress={next.onPress} style={styles.upload}>
            <Text style={styles.uploadText}>Tap to Upload a low resolution image to get started</Text>
            <Icon name="image" size={48} color={Colors.gray[500]} />
          </Press>
        )}
        {source && !result && <Preview {...{ source, ratio }} pulses={isLoading} />}
        {source && result && <Comparison {...{ source, ratio, result }} />}
      </ScrollView>
      <Row gap={8} style={styles.buttons}>
        {cancel && <Button label="Cancel" variant="dark" onPress={cancel} style={styles.cancel} />}
        <Button
          label={isLoading ? next.busyLabel : next.label}
          loading={isLoading}
          onPress={next.onPress}
          style={styles.next}
        />
      </Row>
    </Screen>
  );
}

type Shown = { source: string; ratio: number };

/**
 * While `pulses` holds, the opacity goes from 1 to 0.5 in one second and back in the next, without
 * end, since -1 repeats forever and `true` reverses each round. Setting a plain 1 afterwards
 * replaces the running animation; without it the picture would go on pulsing after a failed
 * enhancement.
 */
function Preview({ source, ratio, pulses }: Shown & { pulses: boolean }) {
  const opacity = useSharedValue(1);
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useEffect(
    () => opacity.set(pulses ? withRepeat(withTiming(0.5, { duration: PULSE_MS }), -1, true) : 1),
    [pulses, opacity],
  );
  return (
    <Animated.View style={[{ width: ratio >= 1 ? "100%" : "65%" }, pulse]}>
      <RoundedPicture {...{ source, ratio }} alt="Picture to enhance" />
    </Animated.View>
  );
}

/**
 * The slider takes a width in pixels, so it is worked out from the window instead of given as a
 * percentage. In a window 390 wide, a landscape or square picture gets 390 - 2 * 10 = 370, and an
 * upright one 390 / 1.5 = 260. Both sides use the source's ratio, which keeps them the same shape
 * under the divider.
 */
function Comparison({ source, ratio, result }: Shown & { result: Upscaled }) {
  const { width } = useWindowDimensions();
  return (
    <ComparisonSlider
      width={ratio >= 1 ? width - 2 * MARGIN : width / 1.5}
      before={<RoundedPicture {...{ source, ratio }} alt="Before" />}
      after={<RoundedPicture source={result.afterImage} ratio={ratio} alt="After" />}
      leftSubText={pixelsOf(result.beforeRes)}
      rightSubText={pixelsOf(result.afterRes)}
    />
  );
}

/**
 * The height is never given: the width fills the parent and `aspectRatio` yields the rest, so a
 * parent 370 wide with a ratio of 1.85 makes a picture 200 high. The ratio must therefore be a
 * positive number, which the hook's fallback of 1 provides for when no size is known.
 */
const RoundedPicture = ({ ratio, ...picture }: Shown & { alt: string }) => (
  <Picture
    {...picture}
    placeholder={{ blurhash: blurHash }}
    transition={FADE_MS}
    style={[styles.picture, { aspectRatio: ratio }]}
  />
);

const styles = createStyles(({ spacing, borderRadius, textVariants, colors, shadows }) => ({
  screen: view({ backgroundColor: colors.gray[50] }),
  content: view({ alignItems: "center", gap: spacing.lg, padding: MARGIN }),
  card: text({
    alignSelf: "stretch",
    ...textVariants.sm,
    ...shadows.sm,
    padding: spacing.lg,
    borderRadius: borderRadius.xl,
    color: colors.gray[700],
    backgroundColor: "white",
  }),
  upload: view({
    width: "100%",
    height: 250,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.base,
    padding: spacing.xl3,
    borderRadius: borderRadius.xl,
    borderWidth: 1.5,
    borderStyle: "dashed",
    borderColor: colors.gray[300],
    backgroundColor: colors.gray[100],
  }),
  uploadText: text({ ...textVariants.sm, color: colors.gray[600], textAlign: "center" }),
  picture: image({ width: "100%", borderRadius: borderRadius.xl }),
  buttons: view({ padding: MARGIN }),
  cancel: view({ width: "20%", paddingHorizontal: 0, backgroundColor: colors.gray[700] }),
  next: view({ flex: 1, backgroundColor: uiKitTheme.colors.blue[600] }),
}));
