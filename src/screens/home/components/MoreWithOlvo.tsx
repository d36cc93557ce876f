import { View } from "react-native";
import { CardLane } from "@/components/layout/CardLane";
import { Press } from "@/components/buttons/Press";
import { SectionHeader } from "@/components/headers/SectionHeader";
import { Text } from "@/components/text/Text";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import type { ToolId } from "@/core/api/projectTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { ToolIcon } from "@/flows/tools/ToolIcon";
import { type HomeToolEntry, homeTools } from "@/flows/tools/tools";
import { createStyles, text, view } from "@/theme/createStyles";

type LegacyTool = Pick<HomeToolEntry, "id" | "name" | "icon">;

const virtualStaging: LegacyTool = { id: "virtualStaging", name: "Virtual Staging", icon: "sofa" };

const legacyTools = [virtualStaging, ...homeTools];

const count = `${legacyTools.length} legacy tools`;

const description =
  '"Tools" are now integrated into a new edit screen we call the Olvo Canvas, so you can just "tell Olvo" what you want. But if you prefer the old-school method, we won\'t judge.';

export function MoreWithOlvo() {
  const { onQuickActionPress } = useProjectFlow();
  const { width, height } = useScreenDimensions();
  const tileWidth = Math.min(width, height, 480) / 3;

  const start = (tool: ToolId) => {
    trackEvent("tool_clicked", { tool }, true);
    onQuickActionPress(tool, "navigate", true);
  };

  return (
    <View role="group" aria-label="Legacy Tools">
      <SectionHeader title="Legacy Tools" subtitle={description} />
      <View role="group" aria-label={count}>
        <CardLane
          items={legacyTools}
          keyOf={({ id }) => id}
          label={`${count}. Swipe horizontally to browse`}
          renderItem={({ id, name, icon }) => (
            <Press
              accessibilityLabel={`${name} tool`}
              accessibilityHint={`Double tap to open ${name}`}
              onPress={() => start(id)}
              style={[styles.tile, { width: tileWidth }]}
            >
              <ToolIcon icon={icon} size={32} color="rgba(116, 121, 150, 1)" />
              <Text numberOfLines={2} style={styles.name}>
                {name}
              </Text>
            </Press>
          )}
        />
      </View>
    </View>
  );
}

const styles = createStyles((theme) => ({
  tile: view({
    aspectRatio: 10 / 9,
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing.sm,
    padding: theme.spacing.sm,
    borderRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.background,
    boxShadow: "0px 2px 8px 0px rgba(16, 24, 40, 0.1)",
  }),
  name: text({ fontSize: 13, lineHeight: 17, fontFamily: theme.fontFamily.medium, textAlign: "center" }),
}));
