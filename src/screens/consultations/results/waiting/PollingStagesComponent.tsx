/*
 * Draws the stages of a consultation from top to bottom, each with a badge, a title and a
 * description, and with a connector between neighbours. The two props are first turned into one
 * position in `POLLING_STAGE_ITEMS`. Comparing a row's index with that position gives the row's
 * status, and the status picks colours and icon from `looks`.
 */
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Loading } from "@/components/loaders/Loading";
import { Text } from "@/components/text/Text";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { IconBadge } from "../../shared/IconBadge";
import { look, primaryTint } from "../../shared/look";
import { type ConsultationStage, POLLING_STAGE_ITEMS } from "../pollingStages";

/**
 * The keys are the words that a row's status takes. The same words are read out in the row's
 * label, so renaming one changes what is spoken.
 */
const looks = {
  completed: {
    tint: Colors.success[100],
    ink: Colors.success[700],
    icon: <Icon name="check" size={18} color={Colors.success[600]} />,
  },
  active: { tint: primaryTint, ink: Colors.text, icon: <Loading size={16} /> },
  pending: {
    tint: Colors.gray[100],
    ink: Colors.textSecondary,
    icon: <Icon name="ellipse-outline" size={16} color={Colors.gray[400]} />,
  },
};

export function PollingStagesComponent({
  stage,
  isCompleted,
}: {
  stage?: ConsultationStage;
  isCompleted: boolean;
}) {
  // Infinity lies after every index, so a finished consultation shows all stages as completed. A
  // stage that is undefined or not in the list gives -1, and then all are pending. With the second
  // stage the position is 1: row 0 is completed, row 1 active, and later ones are pending.
  const active = isCompleted
    ? Infinity
    : POLLING_STAGE_ITEMS.findIndex(({ stageName }) => stageName === stage);
  return (
    <View role="list" style={styles.list}>
      {POLLING_STAGE_ITEMS.map(({ stageName, title, description }, index) => {
        const status = index < active ? "completed" : index === active ? "active" : "pending";
        const { tint, ink, icon } = looks[status];
        return (
          <Row
            key={stageName}
            accessible
            role="listitem"
            aria-label={`${title}: ${status}`}
            accessibilityState={{ checked: status === "completed", selected: status === "active" }}
            gap={12}
            align="flex-start"
          >
            <View style={look.middle}>
              <IconBadge size={32} tint={tint} label={status === "completed" ? "Completed" : undefined}>
                {icon}
              </IconBadge>
              {index < POLLING_STAGE_ITEMS.length - 1 && (
                <View style={[styles.connector, { backgroundColor: tint }]} />
              )}
            </View>
            <View>
              <Text style={[look.label, { color: ink }]}>{title}</Text>
              <Text style={look.small}>{description}</Text>
            </View>
          </Row>
        );
      })}
    </View>
  );
}

const styles = createStyles(({ spacing }) => ({
  list: view({ marginTop: spacing.sm }),
  connector: view({ width: 2, height: spacing.lg }),
}));
