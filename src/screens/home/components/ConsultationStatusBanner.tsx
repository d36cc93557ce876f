import { useEffect, useEffectEvent } from "react";
import { View } from "react-native";
import { AnimatedPressable } from "@/components/buttons/AnimatedPressable";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import type { ConsultationStatus } from "@/core/api/consultationsApi";
import { useAnnouncement } from "@/core/device/announce/useAnnouncement";
import { logger } from "@/core/logger";
import { navigate, openTab } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { Colors } from "@/theme/tokenColors";
import { createStyles, text, view } from "@/theme/createStyles";
import { useAnnouncementPlace } from "../hooks/keptPlaces";
import { useConsultationUpdates } from "../hooks/useConsultationUpdates";

type Notice = { title: string; subtitle: string; icon: IconName; isWarning?: boolean };

const inProgress: Notice = {
  title: "You have a consultation in progress",
  subtitle: "Tap to check the current status.",
  icon: "time-outline",
};

const notices = new Map<string | undefined, Notice>(
  Object.entries({
    several: {
      title: "You have consultation updates",
      subtitle: "Tap to review your latest design consultation statuses.",
      icon: "sparkles",
    },
    draft: inProgress,
    processing: inProgress,
    ready: {
      title: "Your consultation is ready",
      subtitle: "Tap to view your recommendations.",
      icon: "sparkles",
    },
    failed: {
      title: "Your consultation needs attention",
      subtitle: "Tap to review what happened.",
      icon: "alert-circle",
      isWarning: true,
    },
  } satisfies Record<ConsultationStatus | "several", Notice>),
);

export function ConsultationStatusBanner() {
  const { updates, isLoading, isLoaded, dismiss } = useConsultationUpdates();
  const [first] = updates;
  const isOnlyOne = updates.length === 1;
  const kind = isOnlyOne ? first!.status : first && "several";
  const awaited = useAnnouncementPlace({ isLoading, isLoaded, content: kind });

  const track = (event: string, more?: object) =>
    trackEvent(event, {
      screen: "home",
      consultation_count: updates.length,
      primary_status: first?.status ?? null,
      ...more,
    });
  const reportView = useEffectEvent(() => track("design_consultation_banner_view"));
  const isShown = first !== undefined;
  useEffect(() => {
    if (isShown) reportView();
  }, [isShown]);

  const news = notices.get(kind);
  useAnnouncement(news === inProgress ? undefined : news?.title);

  const shown = notices.get(kind ?? awaited);
  if (!shown) return null;
  const { title, subtitle, icon, isWarning } = shown;
  const color = isWarning ? Colors.warning[600] : Colors.primary;

  async function open() {
    const destination = isOnlyOne ? "design_consultation_results" : "design_consultation_home";
    track("design_consultation_banner_tap", { destination });
    await dismiss();
    if (isOnlyOne)
      navigate(routes.designConsultationResultsScreen, {
        consultationId: first!.id,
        entryPoint: "home_banner",
      });
    else openTab("Olvo");
  }

  return (
    <AnimatedPressable
      accessibilityLabel={title}
      accessibilityHint={subtitle}
      aria-hidden={!first}
      disabled={!first}
      onPress={() => void open().catch((error) => logger.error("Opening a consultation failed:", error))}
      style={[styles.card, !first && styles.unseen]}
    >
      <View style={[styles.badge, { backgroundColor: `${color}1A` }]}>
        <Icon name={icon} size={20} color={color} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </View>
      <Icon name="chevron-right" size={18} color={Colors.gray[400]} />
    </AnimatedPressable>
  );
}

const styles = createStyles((theme) => ({
  card: view({
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.base,
    marginHorizontal: theme.spacing.lg,
    padding: theme.spacing.base,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: theme.colors.gray[200],
    backgroundColor: theme.colors.surface,
  }),
  unseen: view({ opacity: 0 }),
  badge: view({ width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" }),
  texts: view({ flex: 1, gap: theme.spacing.xs2 }),
  title: text({ fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.semibold }),
  subtitle: text({ fontSize: 13, lineHeight: 18, color: theme.colors.textSecondary }),
}));
