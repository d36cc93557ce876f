/*
 * Presents Olvo in words and a picture chosen by the answer to the question about the user. The
 * answer arrives as a route parameter, audienceOf turns it into one of the variants in the
 * configuration, and the page lays that out as a cropped picture, a scrolling panel of numbered
 * steps and a button beneath. The button reports the answer and moves on in the flow.
 */
import { ScrollView, useWindowDimensions, View } from "react-native";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";
import { Image } from "../controls/Image";
import { IntroButton } from "../controls/IntroButton";
import { pageTexts } from "../controls/OnboardingPage";
import { translate } from "../copy/translate";
import { goToNextScreen, type OnboardingScreenProps } from "../flow";
import { audienceOf, useLocalizedOnboardingConfig } from "../onboardingConfig";

/** How much of the picture's height shows above the panel where there is room, in widths of the picture. */
const SHOWN_HEIGHT = 1.8;

export function OlvoInfoScreen({ navigation, route }: OnboardingScreenProps) {
  const { flow, screens } = useLocalizedOnboardingConfig();
  // Kept as it was given, since the tracking reports this value and not the audience. Somebody who
  // chose "educator" reads the homeowner's page but is reported as "educator".
  const selectedValue = route.params?.aboutYouSelection;
  const { title, description, steps, footer, imgUrl } = screens.OlvoInfo[audienceOf(selectedValue)];
  // In a window 400 wide the picture is 200 wide, and the stage around it grows to 360 at most.
  const pictureWidth = useWindowDimensions().width / 2;

  // The answer is not passed along, so the next screen gets no parameters from here.
  function goOn() {
    trackEvent(screens.OlvoInfo.tracking_id, { selectedValue });
    goToNextScreen(navigation, "OlvoInfo", flow);
  }

  return (
    <>
      <View style={[styles.stage, { maxHeight: pictureWidth * SHOWN_HEIGHT }]}>
        <Image source={{ uri: imgUrl }} width={pictureWidth} style={styles.picture} />
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.panel}
        contentContainerStyle={styles.words}
      >
        <View style={styles.head}>
          <Text role="heading" aria-level={1} style={styles.title}>
            {title}
          </Text>
          <Text style={[pageTexts.note, pageTexts.centred]}>{description}</Text>
        </View>
        {steps.map((step, index) => (
          <Row key={step.title} gap={12}>
            <Text style={styles.number}>{index + 1}</Text>
            <View style={styles.step}>
              <Text style={styles.stepTitle}>{step.title}</Text>
              {step.description && <Text style={styles.stepNote}>{step.description}</Text>}
            </View>
          </Row>
        ))}
        {footer && <Text style={[pageTexts.note, styles.footer]}>{footer}</Text>}
      </ScrollView>
      <View style={styles.foot}>
        <IntroButton label={translate("continue")} onPress={goOn} />
      </View>
    </>
  );
}

/**
 * The stage's huge flexGrow gives it nearly all the spare height until its maximum is reached, and
 * the rest then goes to the panel. Its basis of 110 keeps part of the picture in view when the
 * words are long, and the panel scrolls instead. The panel's negative margin and the equal padding
 * of its words cancel out, so the border runs wider than the text. A number's radius of 14 is half
 * its width and line height, which makes it a disc.
 */
const styles = createStyles(({ spacing, colors, fontFamily }) => ({
  // It takes what the words leave, and the panel covers the rest of the picture.
  stage: view({ flexGrow: 1000, flexBasis: 110, overflow: "hidden" }),
  picture: { position: "absolute", top: 0, alignSelf: "center" },
  panel: view({ marginHorizontal: -spacing.lg, borderTopWidth: 1, borderColor: colors.gray[200] }),
  words: view({
    flexGrow: 1,
    justifyContent: "center",
    gap: spacing.base,
    paddingTop: spacing.lg,
    paddingHorizontal: spacing.lg,
  }),
  head: view({ gap: spacing.xs, marginBottom: spacing.xs }),
  title: text({
    fontSize: 22,
    lineHeight: 28,
    letterSpacing: -0.5,
    fontFamily: fontFamily.semibold,
    textAlign: "center",
  }),
  number: text({
    width: 28,
    lineHeight: 28,
    borderRadius: 14,
    overflow: "hidden",
    fontSize: 14,
    fontFamily: fontFamily.semibold,
    textAlign: "center",
    color: colors.background,
    backgroundColor: colors.secondary,
  }),
  step: view({ flex: 1 }),
  stepTitle: text({ fontSize: 15, lineHeight: 20, fontFamily: fontFamily.medium }),
  stepNote: text({ fontSize: 13, lineHeight: 18, color: colors.textSecondary }),
  footer: text({ marginTop: spacing.xs, fontStyle: "italic", textAlign: "center" }),
  foot: view({ paddingTop: spacing.base }),
}));
