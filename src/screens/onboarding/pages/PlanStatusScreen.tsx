// A timed wait with no way on, then a thank-you.
import { useLayoutEffect, useState } from "react";
import { View } from "react-native";
import Svg, { Defs, LinearGradient, Path, Stop } from "react-native-svg";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { Colors } from "@/theme/tokenColors";
import { Halo } from "../controls/Halo";
import { OnboardingPage, pageTexts, PageTitle } from "../controls/OnboardingPage";
import { translate } from "../copy/translate";
import { goToNextScreen, type OnboardingScreenProps } from "../flow";
import { useLocalizedOnboardingConfig } from "../onboardingConfig";
import { PlanProgress, tinted } from "./PlanProgress";

/** By the number of steps reached, one each second. */
const percentages = [0, 19, 38, 55, 73, 91];
/**
 * With six percentages the last step falls at 5000 ms, so 91% stands for another 1500 ms until
 * DONE_MS. The figure never shows 100%, because the thank-you takes its place.
 */
const STEP_MS = 1000;
const DONE_MS = 6500;

export function PlanStatusScreen({ navigation }: OnboardingScreenProps) {
  const { flow, screens } = useLocalizedOnboardingConfig();
  const [reached, setReached] = useState(0);
  const [isDone, setIsDone] = useState(false);

  // The timers are all set at once and count from the same start, so a late one does not push the
  // others back: step 3 is due at 3000 ms whatever happened to step 2. The returned function
  // clears them all, the final one included, so that none is left to set state on a screen that is
  // gone.
  useOnMount(() => {
    const timers = percentages.map((_, step) => setTimeout(() => setReached(step), step * STEP_MS));
    timers.push(setTimeout(() => setIsDone(true), DONE_MS));
    return () => timers.forEach((timer) => clearTimeout(timer));
  });
  // The header holds the way back, so it is hidden during the wait. A layout effect applies this
  // before the screen is painted, and the header does not flash up first.
  useLayoutEffect(() => navigation.setOptions({ headerShown: isDone }), [navigation, isDone]);

  function goOn() {
    trackEvent(screens.PlanStatus.tracking_id);
    goToNextScreen(navigation, "PlanStatus", flow);
  }

  // The index cannot run past the list, because reached only takes values from the list's own
  // indexes.
  if (!isDone) return <PlanProgress percentage={percentages[reached]!} reached={reached} />;
  return (
    <OnboardingPage centred onContinue={goOn}>
      <Halo size={144}>
        <Shield />
      </Halo>
      <View>
        <PageTitle centred>{translate("planStatus.thankYou")}</PageTitle>
        <Text style={pageTexts.lead}>{translate("planStatus.trustMessage")}</Text>
      </View>
      <View style={[tinted.box, { alignItems: "center", gap: 4 }]}>
        <Icon name="shield-checkmark-outline" color={Colors.secondary} />
        <Text style={[tinted.header, pageTexts.centred]}>{translate("planStatus.privacyTitle")}</Text>
        <Text style={[pageTexts.note, pageTexts.centred]}>{translate("planStatus.privacyMessage")}</Text>
      </View>
    </OnboardingPage>
  );
}

/**
 * Purely decorative, hence hidden from screen readers. The gradient's id and the url in the fill
 * must stay the same. The drawing is scaled from 24 to 72, so the tick's stroke of 1.6 comes out
 * 4.8 wide.
 */
const Shield = () => (
  <Svg width={72} height={72} viewBox="0 0 24 24" aria-hidden>
    <Defs>
      <LinearGradient id="shield" x1="0" y1="0" x2="1" y2="1">
        <Stop offset="0" stopColor={Colors.secondaryLight} />
        <Stop offset="1" stopColor={Colors.secondary} />
      </LinearGradient>
    </Defs>
    <Path
      d="M12 2c2.4 1.7 5 2.6 8 2.8V11c0 5.2-3.2 9-8 11-4.8-2-8-5.8-8-11V4.8c3-.2 5.6-1.1 8-2.8Z"
      fill="url(#shield)"
    />
    <Path
      d="m8.5 11.8 2.5 2.5 4.6-5"
      fill="none"
      stroke={Colors.background}
      strokeWidth={1.6}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
