/*
 * Promotes the visual product search with a picture, a few fixed words and a button that leads to
 * choosing a picture. The picture's id comes from the session in the store. Viewing and pressing
 * are each reported as an event, so the two can be set against each other.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect } from "react";
import { View } from "react-native";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { Text } from "@/components/text/Text";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { type FlowNavigation, screenOpener } from "@/flows/projectFlow/flowNavigation";
import { useAppSelector } from "@/store/hooks";
import { selectVisualSearchGifId } from "@/store/session/sessionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { WizardScreen } from "../WizardScreen";
import { IntroPicture } from "./IntroPicture";

export function VisualSearchPromoModalScreen() {
  const navigation = useNavigation<FlowNavigation>();
  const pictureId = useAppSelector(selectVisualSearchGifId);

  // The empty dependency list ties the event to mounting, so a new render, such as when the
  // picture id changes, does not count as another view.
  useEffect(() => void trackEvent("visual_search_promo_modal_viewed"), []);

  // The event goes out before the navigation takes this screen away. Replacing it means that going
  // back from the asset screen does not return to the promotion, and the mode tells that screen
  // what the picture is for.
  function tryNow() {
    trackEvent("visual_search_promo_modal_clicked");
    screenOpener(navigation, "replace")("AssetsScreen", { mode: "visualSearch" });
  }

  // The ratio of 0.66 reserves an upright shape: at a height of 300 it is 198 wide.
  return (
    <WizardScreen header="NEW 🥳" backButtonText="">
      <View style={styles.picture}>
        <IntroPicture source={pictureId} aspectRatio={0.66} accessibilityLabel="Visual Search Gif" />
      </View>
      <View style={styles.words}>
        <Text style={styles.title}>Visual Product Search</Text>
        <Text style={styles.market}>Live in the US market. Other countries coming soon!</Text>
        <Text style={styles.description}>
          Simply browse through your renovated room and click on any item to instantly find shopping links for
          similar items.
        </Text>
        <MobileGeneralButton
          label="Try Now!"
          accessibilityHint="Double tap to choose a picture to search in"
          onPress={tryNow}
          style={styles.button}
        />
      </View>
    </WizardScreen>
  );
}

/**
 * Picture and words share the free height 6 to 4, so 500 points split into 300 and 200.
 */
const styles = createStyles((theme) => ({
  picture: view({ flex: 6, paddingHorizontal: theme.spacing.lg }),
  words: view({
    flex: 4,
    width: "75%",
    alignSelf: "center",
    justifyContent: "center",
    gap: theme.spacing.sm,
  }),
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.bold, textAlign: "center" }),
  market: text({ ...theme.textVariants.xs, fontFamily: theme.fontFamily.bold, textAlign: "center" }),
  description: text({ ...theme.textVariants.sm, color: theme.colors.gray[600], textAlign: "center" }),
  button: view({ marginTop: theme.spacing.lg }),
}));
