/*
 * Presents the app's tools as a row of pages to swipe or step through, each with a title, a
 * subtitle and a video. The page index from `usePager` ties the parts together: it decides which
 * video plays, which page assistive technology can reach, and what the two buttons do. Next on the
 * last page ends the onboarding through `finishVideos`.
 */
import { StatusBar } from "expo-status-bar";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { onboardingBackground, onboardingVideos } from "@/assets/onboarding";
import { Press } from "@/components/buttons/Press";
import { BlurView } from "@/components/layout/BlurView";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { usePager } from "@/components/layout/usePager";
import { Picture } from "@/components/pictures/Picture";
import { useFittedPicture } from "@/components/pictures/useFittedPicture";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { Text } from "@/components/text/Text";
import { useAppSelector } from "@/store/hooks";
import { selectOnboardingConfig } from "@/store/session/remoteConfigSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { finishVideos } from "./finishVideos";

/**
 * The order here is the order of the pages. The titles are also the list keys, so they must stay
 * distinct.
 */
const slides = [
  {
    title: "Renovate",
    subtitle:
      "Use unique and custom styles to renovate your space with ease by using our advanced AI technology!",
    video: onboardingVideos.renovation,
  },
  {
    title: "Colors Studio",
    subtitle: "Visualize your space with unique different colors and explore different color tones!",
    video: onboardingVideos.paint,
  },
  { title: "Remove Objects", subtitle: "Clear your space with ease!", video: onboardingVideos.removeObject },
  {
    title: "Landscaping",
    subtitle: "Upgrade your outdoor space by using different style or create your own!",
    video: onboardingVideos.landscaping,
  },
];

/**
 * Takes the place of the words on the first page when the live camera is enabled. The page keeps
 * the renovation video, and also its key "Renovate", so it isn't remounted if the setting arrives
 * late.
 */
const liveCameraWords = {
  title: "Vizo Live",
  subtitle: "Instantly capture and redesign your space with a single photo.",
};

/**
 * The proportions, not the size, of the videos: 3 wide to 4 high. The size comes from the measured
 * frame in `Slide`.
 */
const videoShape = { width: 3, height: 4 };

/**
 * With four slides the index runs from 0 to 3. Previous is disabled and faint at 0; Next turns the
 * page up to index 2 and finishes at 3. The live camera words are spread after the slide's own,
 * which lets them win; where the condition fails, spreading false or undefined adds nothing.
 */
export function MobileSliderOnboarding() {
  const hasLiveCamera = useAppSelector(selectOnboardingConfig)?.vizoLive;
  // `pagerProps` has to go on the ScrollView and `turnTo` on the buttons, so that swipes and
  // presses share one index.
  const { index, turnTo, pagerProps } = usePager();

  return (
    <View style={styles.whole}>
      <StatusBar style="light" />
      <Picture source={onboardingBackground} style={StyleSheet.absoluteFill} />
      <BlurView intensity={50} />
      <Screen style={styles.tint}>
        <ScrollView {...pagerProps}>
          {slides.map((slide, page) => (
            <Slide
              key={slide.title}
              {...slide}
              {...(page === 0 && hasLiveCamera && liveCameraWords)}
              isCurrent={page === index}
            />
          ))}
        </ScrollView>
        <Row key={index} justify="space-between">
          <Press
            disabled={index === 0}
            onPress={() => turnTo(index - 1)}
            style={[styles.button, index === 0 && styles.faint]}
          >
            <Text style={styles.label}>Previous</Text>
          </Press>
          <Press
            onPress={() => (index < slides.length - 1 ? turnTo(index + 1) : finishVideos())}
            style={styles.button}
          >
            <Text style={styles.label}>Next</Text>
          </Press>
        </Row>
      </Screen>
    </View>
  );
}

/**
 * Pages off screen stay mounted, so `isCurrent` has to pause their videos and hide them from
 * assistive technology.
 */
function Slide({ title, subtitle, video, isCurrent }: (typeof slides)[number] & { isCurrent: boolean }) {
  // A page is as wide as the window, which keeps one page to one turn of the pager, also after the
  // window changes its size.
  const { width } = useWindowDimensions();
  // `onLayout` measures the frame, and `box` gives the video its place inside it.
  const { box, onLayout } = useFittedPicture(videoShape);
  return (
    <View aria-hidden={!isCurrent} style={[styles.slide, { width }]}>
      <Text role="heading" aria-level={1} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
      <View onLayout={onLayout} style={styles.frame}>
        <View style={[styles.video, box]}>
          <VideoPlayer source={video} fullScreen loop isMuted volume={0} shouldPlay={isCurrent} />
        </View>
      </View>
    </View>
  );
}

/**
 * The video is positioned absolutely, so its fitted size can't stretch the frame it was derived
 * from. The minimum height of the subtitle keeps the videos at about the same height on pages with
 * one line of text and with several.
 */
const styles = createStyles(({ spacing, colors, fontFamily, displayVariants, textVariants }) => ({
  whole: view({ flex: 1 }),
  tint: view({ backgroundColor: "rgba(0,0,0,0.4)" }),
  slide: view({ flexGrow: 1, paddingTop: spacing.xl3, paddingHorizontal: spacing.xl }),
  title: text({
    ...displayVariants.lg,
    fontFamily: fontFamily.bold,
    color: colors.background,
    textAlign: "center",
  }),
  subtitle: text({
    ...textVariants.base,
    minHeight: 72,
    marginTop: spacing.sm,
    fontFamily: fontFamily.semibold,
    color: colors.gray[200],
    textAlign: "center",
  }),
  frame: view({ flex: 1, maxHeight: "80%", marginTop: 16, alignItems: "center", justifyContent: "center" }),
  video: view({ position: "absolute", borderRadius: 16, overflow: "hidden" }),
  button: view({ padding: spacing.xl }),
  faint: view({ opacity: 0.5 }),
  label: text({ ...textVariants.base, fontFamily: fontFamily.semibold, color: colors.background }),
}));
