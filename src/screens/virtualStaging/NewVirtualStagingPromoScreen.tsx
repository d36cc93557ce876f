/*
 * Advertises virtual staging with before-and-after examples, a list of selling points and a button
 * that leads on to AssetsScreen for this tool. The index of the chosen example is the one piece of
 * state: the strip sets it, and both the slider's pictures and the strip's highlight follow from
 * it. The staged pictures are loaded ahead on mount, so that switching examples need not wait for
 * them.
 */
import { Asset } from "expo-asset";
import { useState } from "react";
import { ScrollView, useWindowDimensions, View } from "react-native";
import { stagingExamples, stagingPromo } from "@/assets/stagingExamples";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Screen } from "@/components/layout/Screen";
import { ComparisonSlider } from "@/components/pictures/ComparisonSlider";
import { Picture } from "@/components/pictures/Picture";
import { ThumbnailStrip } from "@/components/pictures/ThumbnailStrip";
import { Text } from "@/components/text/Text";
import { goBack, replace } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Width over height of the pictures. A window 390 wide gives a slider 243.75 high; the promo
 * picture below uses the same ratio.
 */
const SHAPE = 1.6;

/**
 * Each text is also its row's React key, so no two may be alike.
 */
const features = [
  "95% cheaper than traditional staging",
  "MLS compliant renders for your listings",
  "8+ Room Types",
  "300+ Furniture Sets",
  "20 different renders and variations per photo",
];

export function NewVirtualStagingPromoScreen() {
  const { width } = useWindowDimensions();
  const [chosen, setChosen] = useState(0);
  // The index starts at 0 and then comes from the strip, which is built from the same array. The
  // non-null assertion rests on that, and on the array having at least one entry.
  const { empty, staged } = stagingExamples[chosen]!;
  // Both pictures get this one size, so the empty and the staged room cover each other exactly
  // under the slider.
  const size = { width, height: width / SHAPE };

  // The loading is not awaited, so the screen shows at once. Without the catch, a picture that
  // fails to load would surface as an unhandled rejection.
  useOnMount(() => {
    trackEvent("staging_promo_screen_viewed");
    // The thumbnails load the empty rooms. A picture that is missed here loads when it is chosen.
    Asset.loadAsync(stagingExamples.map((example) => example.staged)).catch(() => undefined);
  });

  // The button stands outside the scroll view and so stays in sight however far the content is
  // scrolled. It uses replace, so the promo does not wait underneath when the user goes back from
  // AssetsScreen. The stars are decoration and hidden from screen readers.
  return (
    <Screen style={styles.screen}>
      <HeaderRow title="Virtual Staging" backIcon="arrow-back" backLabel="Back" onBack={goBack} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <ComparisonSlider
          animateLeftToRightAndMiddle
          before={<Picture source={empty} alt="The empty room" style={size} />}
          after={<Picture source={staged} alt="The staged room" style={size} />}
        />
        <ThumbnailStrip
          pictures={stagingExamples.map((example) => example.empty)}
          noun="Example room"
          selectedIndex={chosen}
          onSelect={setChosen}
          size={{ width: 52, height: 42 }}
          contentStyle={styles.examples}
        />
        <View style={styles.features}>
          {features.map((feature) => (
            <View key={feature} style={styles.feature}>
              <Text aria-hidden style={styles.star}>
                ★
              </Text>
              <Text style={styles.featureText}>{feature}</Text>
            </View>
          ))}
        </View>
        <Picture
          source={stagingPromo}
          alt="One empty room, staged in three styles"
          contentFit="contain"
          style={styles.promo}
        />
      </ScrollView>
      <MobileGeneralButton
        label="Continue"
        onPress={() => replace("AssetsScreen", { toolId: "virtualStaging" })}
        style={styles.next}
      />
    </Screen>
  );
}

/**
 * The side padding of 5.5 percent leaves 89 percent for the features, which is the promo picture's
 * width, so their edges line up; change the two together. In examples, flexGrow lets a short strip
 * fill the row and be centred, while a longer one can still scroll. flex on featureText makes long
 * lines wrap beside the star.
 */
const styles = createStyles((theme) => ({
  screen: view({ backgroundColor: theme.colors.background }),
  content: view({ gap: theme.spacing.lg, paddingBottom: theme.spacing.sm }),
  examples: view({ flexGrow: 1, justifyContent: "center" }),
  features: view({ gap: theme.spacing.sm, paddingHorizontal: "5.5%" }),
  feature: view({ flexDirection: "row", gap: theme.spacing.sm }),
  star: text({ fontSize: 16, lineHeight: 20, color: theme.colors.warning[400] }),
  featureText: text({ ...theme.textVariants.sm, flex: 1, fontFamily: theme.fontFamily.medium }),
  promo: { width: "89%", aspectRatio: SHAPE, alignSelf: "center", borderRadius: theme.borderRadius.xl },
  next: view({ marginHorizontal: theme.spacing.lg, marginVertical: theme.spacing.base }),
}));
