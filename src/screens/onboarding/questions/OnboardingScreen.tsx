// The one screen behind the five questions. No answer is required, and Continue never waits for the network.
import { useState } from "react";
import { Keyboard } from "react-native";
import { TextInput } from "@/components/fields/TextInput";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { updateOnboardingAudience } from "@/core/api/audienceApi";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text } from "@/theme/createStyles";
import { preloadPictures } from "../controls/Image";
import { OnboardingPage, pageTexts } from "../controls/OnboardingPage";
import { translate } from "../copy/translate";
import { goToNextScreen, type OnboardingScreenProps } from "../flow";
import { audienceOf, type QuestionKey, useLocalizedOnboardingConfig } from "../onboardingConfig";
import { OptionList, takesSeveral } from "./OptionList";

const OTHER_LENGTH = 100;

type QuestionProps = Pick<OnboardingScreenProps, "navigation"> & { screenKey: QuestionKey };

export function OnboardingScreen({ screenKey, navigation }: QuestionProps) {
  const { flow, screens } = useLocalizedOnboardingConfig();
  const [chosen, setChosen] = useState<string[]>([]);
  const [other, setOther] = useState("");
  const question = screens[screenKey];
  if (!question) return <Text style={pageTexts.lead}>Screen data not found for: {screenKey}</Text>;

  const isMultiple = takesSeveral(question.type);
  const asksForOther = screenKey === "SpaceType" && chosen[0] === "other";

  const choose = (value: string) => {
    if (value !== "other") setOther("");
    if (screenKey === "AboutYou") preloadPictures([screens.OlvoInfo[audienceOf(value)].imgUrl]);
    setChosen((old) => {
      if (!isMultiple) return [value];
      return old.includes(value) ? old.filter((one) => one !== value) : [...old, value];
    });
  };

  const goOn = () => {
    const selectedValue = isMultiple ? chosen : (chosen[0] ?? "");
    const isAboutYou = screenKey === "AboutYou";
    Keyboard.dismiss();
    trackEvent(question.tracking_id, { selectedValue, ...(other && { other }) }, true);
    if (isAboutYou && chosen[0]) updateOnboardingAudience(chosen[0]).catch(() => undefined);
    goToNextScreen(
      navigation,
      screenKey,
      flow,
      isAboutYou ? { aboutYouSelection: selectedValue } : undefined,
    );
  };

  return (
    <>
      <OnboardingPage
        title={question.title}
        description={question.description}
        followsEnd={asksForOther}
        onContinue={goOn}
      >
        <OptionList question={question} chosen={chosen} onPress={choose} />
        <AnimatedPresence
          visible={asksForOther}
          initial={{ opacity: 0, translateY: -12 }}
          exit={{ opacity: 0, translateY: 12 }}
        >
          <TextInput
            placeholder={translate("spaceType.otherPlaceholder")}
            maxLength={OTHER_LENGTH}
            returnKeyType="done"
            value={other}
            onChangeText={setOther}
            style={styles.field}
          />
        </AnimatedPresence>
      </OnboardingPage>
      <KeyboardSpacer />
    </>
  );
}

const screenOf = (screenKey: QuestionKey) =>
  function QuestionScreen({ navigation }: OnboardingScreenProps) {
    return <OnboardingScreen screenKey={screenKey} navigation={navigation} />;
  };

export const SpaceTypeScreen = screenOf("SpaceType");
export const WhatSpaceScreen = screenOf("WhatSpace");
export const MainGoalScreen = screenOf("MainGoal");
export const StyleInMindScreen = screenOf("StyleInMind");
export const AboutYouScreen = screenOf("AboutYou");

const styles = createStyles(({ spacing, colors, borderRadius }) => ({
  field: text({
    height: 52,
    marginTop: 10,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: borderRadius.xl,
    borderColor: colors.gray[400],
  }),
}));
