import { Fragment, type ReactNode } from "react";
import { View } from "react-native";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { AuditTrailEntry } from "@/core/api/feedbackTypes";
import { parseUtc } from "@/core/utils/parseUtc";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { CategoryPill, StatusPill } from "../shared/Pill";
import { getUserIdentifier, SUPPORT_TEAM } from "../shared/userLabels";
import { Block, ThinLine } from "./Block";

type ActivityHistoryProps = { auditTrail: AuditTrailEntry[]; isAdmin: boolean; showFullEmails?: boolean };

/** For those who are no admin. */
const SHOWN_ENTRIES = 5;

export function ActivityHistory({ auditTrail, isAdmin, showFullEmails = true }: ActivityHistoryProps) {
  if (auditTrail.length === 0) return null;
  const shown = isAdmin ? auditTrail : auditTrail.slice(0, SHOWN_ENTRIES);
  const more = auditTrail.length - shown.length;
  return (
    <Block title="Activity History">
      {shown.map((entry, index) => (
        <Fragment key={entry.id}>
          {index > 0 && <ThinLine />}
          <Entry
            entry={entry}
            actor={isAdmin ? getUserIdentifier(entry.user_email, showFullEmails) : SUPPORT_TEAM}
          />
        </Fragment>
      ))}
      {more > 0 && <Text style={[styles.quiet, styles.more]}>{`And ${more} more entries...`}</Text>}
    </Block>
  );
}

function told(entry: AuditTrailEntry, actor: string): [icon: IconName, words: string, pill?: ReactNode] {
  switch (entry.event_type) {
    case "comment_added":
      return ["chatbox-outline", `${actor} commented`];
    case "category_change":
      return [
        "pricetag-outline",
        "Category changed to ",
        <CategoryPill key="pill" isPlain category={entry.new_category ?? ""} />,
      ];
    default:
      return [
        "time-outline",
        "Status changed to ",
        <StatusPill key="pill" isPlain status={entry.new_status} />,
      ];
  }
}

function Entry({ entry, actor }: { entry: AuditTrailEntry; actor: string }) {
  const [icon, words, pill] = told(entry, actor);
  return (
    <Row gap={10} align="flex-start">
      <Icon name={icon} size={18} color={Colors.textSecondary} style={styles.icon} />
      <View style={styles.body}>
        <Row wrap style={styles.sentence}>
          <Text style={styles.words}>{words.trim()}</Text>
          {pill}
          {pill && <Text style={styles.words}>by {actor}</Text>}
        </Row>
        <Text style={styles.quiet}>{parseUtc(entry.created_at)?.toLocaleString()}</Text>
      </View>
    </Row>
  );
}

const styles = createStyles(({ spacing, colors, textVariants }) => ({
  icon: text({ marginTop: 3 }),
  body: view({ flex: 1, gap: spacing.xs2 }),
  sentence: view({ columnGap: spacing.xs }),
  words: text({ fontSize: 14, lineHeight: 24, flexShrink: 1, color: colors.gray[700] }),
  quiet: text({ ...textVariants.xs, color: colors.textSecondary }),
  more: text({ textAlign: "center" }),
}));
