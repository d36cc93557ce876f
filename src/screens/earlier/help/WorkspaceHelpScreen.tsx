// Four pictures that explain the workspace, one to a page.
import { ScrollView, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { workspaceHelpImages as pictures } from "@/assets/workspaceHelpImages";
import { FadingPress } from "@/components/buttons/FadingPress";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { usePager } from "@/components/layout/usePager";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { setSurveyShown } from "@/core/device/flags";
import { runHaptic } from "@/core/device/haptics";
import { logger } from "@/core/logger";
import { useOwnScreen } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, image, text, view } from "@/theme/createStyles";

/**
 * Array order is page order, and the last entry decides where "Done" appears, so a slide can be
 * added or moved here alone. Each `alt` also serves as the React key of its page and has to stay
 * unique.
 */
const slides = [
  { picture: pictures.styles, alt: "Choose a style, and see your own room redesigned in it" },
  { picture: pictures.customStyle, alt: "Describe a style in your own words, or take it from a picture" },
  { picture: pictures.preserve, alt: "Choose objects or shade an area, and a renovation leaves them alone" },
  { picture: pictures.about, alt: "Tell us about your space: a better description gives a better result" },
];

/**
 * Both buttons steer the same pager. Moving past either end leaves the screen, but only leaving by
 * "Done" records the help as seen.
 */
export function WorkspaceHelpScreen() {
  const { close, isInFront } = useOwnScreen();
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const { index, turnTo, pagerProps } = usePager();
  // With four slides the index runs from 0 to 3, so this turns true at 3.
  const isLast = index === slides.length - 1;

  // On the first page there is nothing to go back to, so the same button closes the screen,
  // without the event or the flag that `next` sets.
  function back() {
    if (index > 0) turnTo(index - 1);
    else close();
  }

  // Turns the page until the last one, where it finishes the help instead.
  function next() {
    runHaptic();
    if (!isLast) return turnTo(index + 1);
    // A further press on "Done" while the screen is already leaving stops here. Without the check
    // it would track the completion twice and close once more.
    if (!isInFront()) return;
    trackEvent("onboarding_videos_completed");
    // The write is not awaited, so a slow or failing one can't hold the user on the last page. A
    // failure is only logged.
    setSurveyShown().catch((error) => logger.error("Failed to mark the help as seen", error));
    close();
  }

  // The screen insets the bottom edge alone, so each page adds the top inset itself. Pages take
  // the full window width, and those out of view are hidden from screen readers.
  return (
    <Screen edges={["bottom"]} style={styles.screen}>
      <View style={styles.whole}>
        <ScrollView {...pagerProps} overScrollMode="never" contentContainerStyle={styles.pages}>
          {slides.map(({ picture, alt }, page) => (
            <View key={alt} aria-hidden={page !== index} style={[styles.page, { width, paddingTop: top }]}>
              <Picture
                source={picture}
                alt={alt}
                contentFit="contain"
                transition={150}
                style={styles.picture}
              />
            </View>
          ))}
        </ScrollView>
        <Row justify="space-between" style={styles.bar}>
          <PageButton label={index === 0 ? "Close" : "Previous"} onPress={back} />
          <PageButton label={isLast ? "Done" : "Next"} onPress={next} />
        </Row>
      </View>
    </Screen>
  );
}

/**
 * The press's own haptic is off because `next` runs one itself; with both, a single tap would be
 * felt twice.
 */
function PageButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <FadingPress leadsOn haptic={false} heldOpacity={0.4} onPress={onPress} style={styles.button}>
      <Text style={styles.label}>{label}</Text>
    </FadingPress>
  );
}

/**
 * The bar floats over the pages, so `page` keeps padding below its picture. With `box-none`,
 * touches between the two buttons still reach the pager and can swipe it.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants }) => ({
  screen: view({ backgroundColor: "#CBC5BA" }),
  whole: view({ flex: 1 }),
  pages: view({ height: "100%" }),
  page: view({ height: "100%", paddingBottom: spacing.xl4 }),
  picture: image({ flex: 1 }),
  bar: view({ position: "absolute", left: 24, right: 24, bottom: 20, pointerEvents: "box-none" }),
  // White letters alone would hardly be seen on the page's grey.
  button: view({
    minWidth: 108,
    alignItems: "center",
    paddingVertical: 10,
    borderRadius: borderRadius.full,
    backgroundColor: "#4A433A",
  }),
  label: text({ ...textVariants.base, fontFamily: fontFamily.bold, color: "white" }),
}));
