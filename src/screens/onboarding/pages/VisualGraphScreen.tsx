import { useWindowDimensions } from "react-native";
import { Text } from "@/components/text/Text";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { Image } from "../controls/Image";
import { OnboardingPage, pageTexts } from "../controls/OnboardingPage";
import { goToNextScreen, type OnboardingScreenProps } from "../flow";
import { useLocalizedOnboardingConfig } from "../onboardingConfig";

export function VisualGraphScreen({ navigation }: OnboardingScreenProps) {
  const { flow, screens } = useLocalizedOnboardingConfig();
  const { title, info, imgUrl, tracking_id } = screens.VisualGraph;
  const { width, height } = useWindowDimensions();
  // On a short screen the picture gives way to the text beneath it.
  const pictureWidth = Math.min(width * 0.9, height * 0.44);

  function goOn() {
    trackEvent(tracking_id);
    goToNextScreen(navigation, "VisualGraph", flow);
  }

  return (
    <OnboardingPage title={title} centred onContinue={goOn}>
      <Image source={{ uri: imgUrl }} width={pictureWidth} style={{ alignSelf: "center" }} />
      <Text style={[pageTexts.note, pageTexts.centred]}>{info}</Text>
    </OnboardingPage>
  );
}
