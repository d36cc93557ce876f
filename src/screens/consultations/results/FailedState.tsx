/*
 * Draws the full-screen message for a consultation that failed or could not be loaded, with one
 * main action and a way out. The main action comes from the caller or else starts a new
 * consultation, and the way out depends on what lies beneath in the navigation. Both presses are
 * tracked before they act.
 */
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { goBack, navigationRef, openTab, replace } from "@/core/navigation";
import { routes } from "@/core/routes";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { IconBadge } from "../shared/IconBadge";
import { look } from "../shared/look";
import { trackResults } from "../shared/tracking";
import { WideButton } from "../shared/WideButton";

/**
 * Each default stands alone: a new primaryLabel without its own onPrimaryPress would still open
 * the new consultation flow.
 */
type FailedStateProps = {
  title?: string;
  description?: string;
  primaryLabel?: string;
  primaryHint?: string;
  onPrimaryPress?: () => void;
};

const secondaryLabel = "Back to Home";
/**
 * Replaces the failed screen, so that going back from the wizard does not lead to it again.
 */
const startAnew = () => replace(routes.newConsultationScreen);

function leave() {
  trackResults("design_consultation_fail_secondary", { action_label: secondaryLabel });
  // The second route from the end is the one beneath this screen. There is none when this is the
  // only route, and then the tab is opened.
  const beneath = navigationRef.getRootState()?.routes.at(-2)?.name;
  // Going back would land in the wizard if that lies beneath, which is not the home that the
  // button promises.
  if (beneath && beneath !== routes.newConsultationScreen) goBack();
  else openTab("Olvo");
}

export function FailedState({
  title = "Consultation could not be completed",
  description = "We hit an issue while generating your recommendations. Please try again.",
  primaryLabel = "Start New Consultation",
  primaryHint = "Opens the new consultation flow",
  onPrimaryPress = startAnew,
}: FailedStateProps) {
  // The label is tracked along with the press, because the same event serves "Start New
  // Consultation", "Retry" and "Login".
  function pressPrimary() {
    trackResults("design_consultation_fail_primary", { action_label: primaryLabel });
    onPrimaryPress();
  }

  return (
    <Screen>
      <View aria-live="polite" style={[look.fill, look.middle, styles.block]}>
        <IconBadge size={80} tint={Colors.warning[100]}>
          <Icon name="warning-outline" size={40} color={Colors.warning[600]} />
        </IconBadge>
        <Text role="heading" aria-level={1} style={[look.heading, look.centred]}>
          {title}
        </Text>
        <Text style={[look.body, look.centred]}>{description}</Text>
        <View style={styles.buttons}>
          <WideButton label={primaryLabel} accessibilityHint={primaryHint} onPress={pressPrimary} />
          <WideButton
            label={secondaryLabel}
            tone="outline"
            accessibilityHint="Returns to the consultation home tab"
            onPress={leave}
          />
        </View>
      </View>
    </Screen>
  );
}

/**
 * The keys are the values that NotLoadedState accepts as its what, so a new entry here becomes a
 * permitted case there without another change.
 */
const notLoaded = {
  status: {
    description: "We couldn't load this consultation. Check your connection and try again.",
    primaryHint: "Retries loading the consultation status",
  },
  refusedStatus: {
    description: "We couldn't load this consultation. It may not exist or may no longer be available.",
    primaryHint: "Retries loading the consultation status",
  },
  results: {
    description: "We couldn't load these recommendations. Please try again.",
    primaryHint: "Retries loading the consultation results",
  },
};

/**
 * Title and label are the same for all cases; the chosen entry adds the description and the hint,
 * which would otherwise fall back to the texts for a failed generation.
 */
export const NotLoadedState = ({ what, onRetry }: { what: keyof typeof notLoaded; onRetry: () => void }) => (
  <FailedState
    title="Consultation could not be loaded"
    primaryLabel="Retry"
    onPrimaryPress={onRetry}
    {...notLoaded[what]}
  />
);

const styles = createStyles(({ spacing }) => ({
  block: view({ gap: spacing.base, padding: spacing.xl2 }),
  buttons: view({ alignSelf: "stretch", gap: spacing.base, marginTop: spacing.lg }),
}));
