/*
 * Shows a tick with a title and a short text from the configuration, and reports the press on its
 * button before it moves on in the flow.
 */
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { Colors } from "@/theme/tokenColors";
import { Halo } from "../controls/Halo";
import { OnboardingPage, pageTexts, PageTitle } from "../controls/OnboardingPage";
import { goToNextScreen, type OnboardingScreenProps } from "../flow";
import { useLocalizedOnboardingConfig } from "../onboardingConfig";

export function OnboardingCompleteScreen({ navigation }: OnboardingScreenProps) {
  const { flow, screens } = useLocalizedOnboardingConfig();
  const { title, info, buttonLabel, tracking_id } = screens.OnboardingComplete;

  // Nothing is stored as complete here, whatever the screen's name suggests. This is an ordinary
  // step of the flow, and the marks are set on the way out, in leaveOnboarding.
  function goOn() {
    trackEvent(tracking_id);
    goToNextScreen(navigation, "OnboardingComplete", flow);
  }

  return (
    <OnboardingPage centred button={{ label: buttonLabel, showArrow: false }} onContinue={goOn}>
      <Halo size={200}>
        <Icon name="checkmark-circle" size={104} color={Colors.secondary} />
      </Halo>
      <PageTitle centred>{title}</PageTitle>
      <Text style={pageTexts.lead}>{info}</Text>
    </OnboardingPage>
  );
}
