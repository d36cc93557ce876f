// What the user looks at while the designer works, and when the work has just been finished.
import { ScrollView, View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { useAnnouncement } from "@/core/device/announce/useAnnouncement";
import { openTab } from "@/core/navigation";
import { requestUseNotificationPermission } from "@/core/services/push/pushPermission";
import { useOnMount } from "@/core/useOnMount";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { HEIGHT } from "@/theme/viewport";
import { ConsultationHeader } from "../../shared/ConsultationHeader";
import { IconBadge } from "../../shared/IconBadge";
import { IconLine } from "../../shared/IconLine";
import { look, primaryTint } from "../../shared/look";
import { aboutRevision, trackResults } from "../../shared/tracking";
import { WideButton } from "../../shared/WideButton";
import { backToTab } from "../backToTab";
import { type ConsultationStage, ESTIMATED_MINUTES } from "../pollingStages";
import { AnimatedTips } from "./AnimatedTips";
import { PollingStagesComponent } from "./PollingStagesComponent";

/** There everything moves closer, so that all three stages show without scrolling. */
const isShortPhone = HEIGHT < 720;

/**
 * The texts, colours and button of the two states, of which `isCompleted` picks one. `as const`
 * keeps "grey" a literal type, which the button's `tone` requires; a plain string would not
 * compile. The waiting badge has no label, so screen readers pass over it.
 */
const forms = {
  waiting: {
    badge: { tint: primaryTint },
    icon: { name: "sparkles", color: Colors.primary },
    title: "Consultation submitted!",
    description: "Your designer will review your space and prepare a recommendation.",
    button: {
      tone: "grey",
      accessibilityLabel: "Back to home",
      accessibilityHint: "Returns to the home screen.",
    },
  },
  completed: {
    badge: { tint: Colors.success[100], label: "Completed" },
    icon: { name: "check", color: Colors.success[600] },
    title: "Your consultation is ready!",
    description: "Your designer has finished reviewing your space and prepared design recommendations.",
    button: {
      icon: "sparkles",
      accessibilityLabel: "View recommendations",
      accessibilityHint: "Opens your design recommendations and hides the progress view.",
    },
  },
} as const;

type Progress = { stage?: ConsultationStage; isCompleted: boolean };

type PollingStateProps = Progress & {
  consultationId: string;
  revisionNumber?: number;
  entryPoint?: string;
  primaryActionLabel?: string;
  onPrimaryAction?: () => void;
};

const goHome = () => openTab("Home");

/**
 * The header and the button stand outside the scrolling content, so both stay in view on a short
 * phone. A caller who wants the button to open the results has to pass `onPrimaryAction` and a
 * label: the defaults lead home in either state.
 */
export function PollingState({
  stage,
  isCompleted,
  consultationId,
  revisionNumber,
  entryPoint,
  primaryActionLabel = "Return to Home",
  onPrimaryAction = goHome,
}: PollingStateProps) {
  // Asked on mount and not at each render; one of the tips promises a notification when the report
  // is ready. Nothing here waits for the answer, so the screen looks the same whatever the user
  // chooses.
  useOnMount(() => void requestUseNotificationPermission());
  // While the work goes on there is nothing to say; once `isCompleted` is true, the title on the
  // screen is also the text to announce.
  useAnnouncement(isCompleted ? forms.completed.title : undefined);

  // The tap is recorded before the action runs, since the action may leave this screen.
  // `action_label` is the visible text, so a change of wording changes the recorded value too.
  function pressPrimary() {
    trackResults("design_consultation_poll_primary_tap", {
      ...aboutRevision(consultationId, revisionNumber),
      is_completed: isCompleted,
      action_label: primaryActionLabel,
    });
    onPrimaryAction();
  }

  // The form is spread first, so it can't replace the label, `onPress` or style set here. It
  // supplies the spoken label and the hint, while the visible text comes from
  // `primaryActionLabel`.
  const { button } = forms[isCompleted ? "completed" : "waiting"];
  return (
    <Screen>
      <PollingHeaderComponent entryPoint={entryPoint} />
      <PollingContentComponent stage={stage} isCompleted={isCompleted} />
      <WideButton {...button} label={primaryActionLabel} onPress={pressPrimary} style={styles.button} />
    </Screen>
  );
}

/**
 * A missing entry point is recorded as "default" and leads to the Olvo tab, as does any other
 * value but "home_banner".
 */
function PollingHeaderComponent({ entryPoint = "default" }: { entryPoint?: string }) {
  function leave() {
    trackResults("design_consultation_poll_back_tap", { entry_point: entryPoint });
    backToTab(entryPoint === "home_banner" ? "Home" : "Olvo");
  }
  return <ConsultationHeader title="Consultation Status" onBack={leave} />;
}

/**
 * The minutes are a fixed estimate that doesn't count down, and they go away once the work is
 * completed. The icon is half as wide as its badge in both sizes: 28 in 56, or 40 in 80.
 */
function PollingContentComponent({ stage, isCompleted }: Progress) {
  const { badge, icon, title, description } = forms[isCompleted ? "completed" : "waiting"];
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <AnimatedTips />
      <View style={[look.middle, styles.middle]}>
        <IconBadge size={isShortPhone ? 56 : 80} {...badge}>
          <Icon size={isShortPhone ? 28 : 40} {...icon} />
        </IconBadge>
        <Text role="heading" aria-level={2} aria-live="polite" style={[look.heading, look.centred]}>
          {title}
        </Text>
        <Text style={[look.body, look.centred, styles.description]}>{description}</Text>
        {!isCompleted && (
          <View style={[look.pill, styles.remaining]}>
            <IconLine name="time-outline" text={`~${ESTIMATED_MINUTES} min remaining`} />
          </View>
        )}
        <PollingStagesComponent stage={stage} isCompleted={isCompleted} />
      </View>
    </ScrollView>
  );
}

/**
 * `isShortPhone` is worked out once, when the module loads, so these sizes don't follow a later
 * change of the window. `flexGrow` lets the content fill a tall screen and still scroll when it is
 * longer.
 */
const styles = createStyles(({ spacing, colors }) => ({
  content: view({ flexGrow: 1, paddingHorizontal: spacing.lg }),
  middle: view({ flexGrow: 1, gap: isShortPhone ? 6 : spacing.base }),
  description: text({ width: isShortPhone ? "100%" : "70%" }),
  remaining: view({ paddingHorizontal: spacing.base, paddingVertical: 6, backgroundColor: colors.gray[100] }),
  button: view({ marginHorizontal: spacing.lg, marginVertical: spacing.base }),
}));
