import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { look, primaryTint } from "../../shared/look";

export type RevisionProgress = { isBeingRevised: boolean; hasNewer: boolean };

/** Over a report that is open while another one is written. That one comes when the user asks for it. */
export function RevisionNotice({
  consultationId,
  isBeingRevised,
  hasNewer,
}: RevisionProgress & { consultationId: string }) {
  if (!isBeingRevised && !hasNewer) return null;
  const open = () => navigate(routes.designConsultationResultsScreen, { consultationId });
  return (
    <Press role={hasNewer ? "button" : "status"} disabled={!hasNewer} onPress={open} style={styles.notice}>
      <Icon name={hasNewer ? "sparkles" : "time-outline"} size={18} color={Colors.primary} />
      <Text style={[look.label, look.fill]}>
        {hasNewer ? "A new revision is ready. Tap to view it." : "Your designer is working on a revision."}
      </Text>
    </Press>
  );
}

const styles = createStyles(({ spacing }) => ({
  notice: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.sm,
    minHeight: 44,
    paddingHorizontal: spacing.lg,
    backgroundColor: primaryTint,
  }),
}));
