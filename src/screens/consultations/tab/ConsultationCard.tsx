/*
 * Draws one consultation of the home tab or of the full list as a pressable card, and opens its
 * results on a press. The status on its pill is worked out from the consultation and from the
 * revision promised for the same id, then goes through one table for wording and colours. The same
 * worked-out status goes into the tap event, so the event matches what the user saw.
 */
import { StyleSheet, View } from "react-native";
import { AnimatedPressable } from "@/components/buttons/AnimatedPressable";
import { AppMark } from "@/components/icons/AppLogo";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Consultation, ConsultationStatus } from "@/core/api/consultationsApi";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { relativeTimeText } from "@/core/utils/relativeTime";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { usePromisedRevision } from "../data/promisedRevision";
import { hasReachedRevision } from "../data/statusPolling";
import { IconLine } from "../shared/IconLine";
import { look } from "../shared/look";
import { trackTab } from "../shared/tracking";

/**
 * A status without an entry here gets an empty label and the gray scale, so a new status needs its
 * own row to be worded.
 */
const pills = new Map<ConsultationStatus, { label: string; scale: typeof Colors.gray }>([
  ["draft", { label: "In Review", scale: Colors.blue }],
  ["processing", { label: "In Design", scale: Colors.orange }],
  ["ready", { label: "Ready", scale: Colors.success }],
  ["failed", { label: "Failed", scale: Colors.error }],
]);

export const getConsultationStatusText = (status: ConsultationStatus) => pills.get(status)?.label ?? "";

/**
 * The caller passes `now`, so that the cards of one list count their ages from the same moment.
 */
export function ConsultationCard({ consultation, now }: { consultation: Consultation; now: number }) {
  const { id, title, roomType, previewImage, revisionNumber, updatedAt } = consultation;
  const promised = usePromisedRevision(id) ?? 0;
  // A "ready" that still belongs to the revision before the promised one must not look finished.
  // With revision 1 ready and 2 promised, a no from `hasReachedRevision` turns the pill to "In
  // Design". Other statuses pass through unchanged, and a missing number on either side counts as
  // 0.
  const isPromised = consultation.status === "ready" && !hasReachedRevision(revisionNumber ?? 0, promised);
  const status = isPromised ? "processing" : consultation.status;
  const scale = pills.get(status)?.scale ?? Colors.gray;
  const age = relativeTimeText(updatedAt, now);

  // Only the id travels to the results screen, not the consultation shown here.
  function open() {
    trackTab("design_consultation_home_cont_tap", {
      consultation_id: id,
      status,
      revision_number: revisionNumber,
    });
    navigate(routes.designConsultationResultsScreen, { consultationId: id });
  }

  // The preview is hidden from screen readers as mere decoration. Title and age are left out when
  // empty, while the designer line stays and only drops the room type.
  return (
    <AnimatedPressable onPress={open} style={[look.card, styles.card]}>
      <View aria-hidden style={[look.middle, styles.preview]}>
        {previewImage ? (
          <Picture source={previewImage} size="mediumpreview" alt="" style={StyleSheet.absoluteFill} />
        ) : (
          <AppMark size={32} />
        )}
      </View>
      <View style={styles.texts}>
        {title ? (
          <Text numberOfLines={1} style={look.name}>
            {title}
          </Text>
        ) : null}
        <Text numberOfLines={1} style={look.body}>{`Designer ${roomType ? `• ${roomType}` : ""}`}</Text>
        <Row justify="space-between" style={styles.foot}>
          <Row gap={6} style={[look.pill, { backgroundColor: scale[200] }]}>
            <View style={[styles.dot, { backgroundColor: scale[900] }]} />
            <Text style={[look.small, { color: scale[900], fontWeight: "600" }]}>
              {getConsultationStatusText(status)}
            </Text>
          </Row>
          {age ? <IconLine name="time-outline" text={age} /> : null}
        </Row>
      </View>
    </AnimatedPressable>
  );
}

const styles = createStyles(({ spacing, colors, borderRadius }) => ({
  card: view({ flexDirection: "row", alignItems: "center", padding: spacing.base }),
  preview: view({
    width: "24%",
    aspectRatio: 1,
    borderRadius: borderRadius.lg,
    overflow: "hidden",
    backgroundColor: colors.gray[100],
  }),
  texts: view({ flex: 1, gap: spacing.xs2 }),
  foot: view({ marginTop: spacing.xs }),
  dot: view({ width: 6, height: 6, borderRadius: 3 }),
}));
