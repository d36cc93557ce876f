// The offer to sign in, and the place where a later start takes the onboarding up again.
import type { ReactNode } from "react";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { ProviderLogo } from "@/components/icons/ProviderLogo";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { setOnboardingCheckpoint } from "@/core/device/flags";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { isOffered } from "@/core/services/auth/providerDialogs";
import { useOneAtATime } from "@/core/useOneAtATime";
import { useOnMount } from "@/core/useOnMount";
import { isInUse, signInWithApple, signInWithFacebook, signInWithGoogle } from "@/store/session/signIn";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { Halo } from "../controls/Halo";
import { OnboardingPage, pageTexts } from "../controls/OnboardingPage";
import { translate } from "../copy/translate";
import { goToNextScreen, type OnboardingScreenProps } from "../flow";
import { useLocalizedOnboardingConfig } from "../onboardingConfig";

const providers = [
  {
    id: "apple",
    label: "saveProgress.signInApple",
    signIn: signInWithApple,
    delay: 100,
    isShown: false,
    look: { backgroundColor: Colors.text, borderColor: Colors.text },
    ink: Colors.background,
  },
  {
    id: "google",
    label: "saveProgress.signInGoogle",
    signIn: signInWithGoogle,
    delay: 200,
    isShown: true,
    look: { backgroundColor: Colors.background, borderColor: Colors.text },
    ink: Colors.text,
  },
  {
    id: "facebook",
    label: "saveProgress.signInFacebook",
    signIn: signInWithFacebook,
    delay: 200,
    isShown: true,
    look: { backgroundColor: "#0866FF", borderColor: "#0866FF" },
    ink: Colors.background,
  },
] as const;

export function SaveProgressScreen({ navigation }: OnboardingScreenProps) {
  const { flow, screens } = useLocalizedOnboardingConfig();
  const { title, buttonSort, tracking_id } = screens.SaveProgress;
  const shown = providers
    .filter(({ id, isShown }) => isShown && isOffered(id))
    .sort((one, other) => buttonSort.indexOf(one.id) - buttonSort.indexOf(other.id));

  const { run } = useOneAtATime();

  useOnMount(() => {
    setOnboardingCheckpoint("SaveProgress").catch((error: unknown) =>
      logger.error("Failed to store the onboarding checkpoint", error),
    );
  });

  // A sign-in may return after the user has skipped, or gone back.
  const goOn = () => {
    if (navigation.isFocused()) goToNextScreen(navigation, "SaveProgress", flow);
  };

  const signInWith = ({ id, signIn }: (typeof providers)[number]) =>
    run(() => {
      trackEvent(tracking_id, { action: `${id}_sign_in` });
      return signIn().then(goOn, (error: unknown) => {
        // The sign-in has told the user to take the other account; that need not hold up the onboarding.
        if (isInUse(error)) return goOn();
        const message = (error instanceof Error && error.message) || String(error);
        trackEvent(tracking_id, { action: "sign_in_error", provider: id, message });
      });
    });

  function skip() {
    trackEvent(tracking_id, { action: "skip" });
    goOn();
  }

  return (
    <OnboardingPage title={title} centred>
      <Halo size={170}>
        <Icon name="cloud-done" size={68} color={Colors.secondary} />
      </Halo>
      {shown.map((provider) => (
        <Rising key={provider.id} delay={provider.delay}>
          <Press onPress={() => signInWith(provider)} style={[styles.pill, provider.look]}>
            <ProviderLogo provider={provider.id} size={20} color={provider.ink} />
            <Text style={[styles.label, { color: provider.ink }]}>{translate(provider.label)}</Text>
          </Press>
        </Rising>
      ))}
      <Rising delay={300}>
        <Row gap={6} justify="center" wrap style={styles.later}>
          <Text style={pageTexts.note}>{translate("saveProgress.signInLater")}</Text>
          <Press hitSlop={24} onPress={skip}>
            <Text style={[pageTexts.note, styles.skip]}>{translate("skip")}</Text>
          </Press>
        </Row>
      </Rising>
    </OnboardingPage>
  );
}

const Rising = ({ delay, children }: { delay: number; children: ReactNode }) => (
  <AnimatedPresence
    visible
    initial={{ opacity: 0, translateY: 16 }}
    animate={{ transition: { duration: 300, delay } }}
  >
    {children}
  </AnimatedPresence>
);

const styles = createStyles(({ spacing, colors, borderRadius, fontFamily, textVariants }) => ({
  pill: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 10,
    height: 54,
    borderWidth: 1,
    borderRadius: borderRadius.full,
  }),
  label: text({ ...textVariants.base, fontFamily: fontFamily.medium }),
  // Android takes no touch outside a control's parent.
  later: view({ paddingVertical: spacing.xl2, marginTop: -spacing.lg }),
  skip: text({ fontFamily: fontFamily.semibold, color: colors.text, textDecorationLine: "underline" }),
}));
