import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { look, primaryTint } from "../../shared/look";

export type RevisionProgress = { isBeingRevised: boolean; hasNewer: boolean; hasFailed: boolean };

const inWork = ["time-outline", "Your designer is working on a revision."] as const;
const newer = ["sparkles", "A new revision is ready. Tap to view it."] as const;
const failed = [
  "warning-outline",
  "Your revision could not be completed. This is the recommendation before it.",
] as const;

/** Over a report that another one follows, or should have. That one comes when the user asks for it. */
export function RevisionNotice({
  consultationId,
  isBeingRevised,
  hasNewer,
  hasFailed,
}: RevisionProgress & { consultationId: string }) {
  if (!isBeingRevised && !hasNewer && !hasFailed) return null;
  const [icon, words] = hasNewer ? newer : hasFailed ? failed : inWork;
  const open = () => navigate(routes.designConsultationResultsScreen, { consultationId });
  return (
    <Press role={hasNewer ? "button" : "status"} disabled={!hasNewer} onPress={open} style={styles.notice}>
      <Icon name={icon} size={18} color={Colors.primary} />
      <Text style={[look.label, look.fill]}>{words}</Text>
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
    paddingVertical: spacing.sm,
    backgroundColor: primaryTint,
  }),
}));
