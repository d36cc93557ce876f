import { ScrollView, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { ToolId } from "@/core/api/projectTypes";
import { runHaptic } from "@/core/device/haptics";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { splitArray } from "@/core/utils/splitArray";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { Tools } from "@/flows/tools/tools";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, text, view } from "@/theme/createStyles";
import { AIRenovationKitItem } from "./AIRenovationKitItem";

const title = "AI Renovation Kit";
const cardsPerLine = 7;

export function AIRenovationKit({ hasLiveCamera }: { hasLiveCamera: boolean }) {
  const { onQuickActionPress } = useProjectFlow();
  const tools = Tools.filter(({ id }) => id !== "vizoLive" || hasLiveCamera);

  function open(tool: ToolId) {
    if (tool === "vizoLive") {
      runHaptic();
      trackEvent("home_vizo_live_btn_clicked");
    } else trackEvent("tool_clicked", { tool }, true);
    onQuickActionPress(tool, "navigate", true);
  }

  return (
    <View role="group" aria-label={title}>
      <Row style={styles.heading}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
        <Press hitSlop={HIT_SLOPS.small} onPress={() => navigate(routes.allToolsScreen, { title })}>
          <Text style={styles.seeAll}>See All</Text>
        </Press>
      </Row>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        <View style={styles.lines}>
          {splitArray(tools, cardsPerLine).map((line, index) => (
            <Row key={index} gap={8}>
              {line.map((tool) => (
                <AIRenovationKitItem key={tool.id} tool={tool} onToolPress={open} />
              ))}
            </Row>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = createStyles(({ spacing, fontFamily, textVariants }) => ({
  heading: view({ justifyContent: "space-between", paddingHorizontal: spacing.lg }),
  title: text({ ...textVariants.base, fontFamily: fontFamily.bold }),
  seeAll: text({ ...textVariants.xs, paddingVertical: spacing.xs, fontFamily: fontFamily.bold }),
  lines: view({
    gap: spacing.base,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.base,
    paddingBottom: 6,
  }),
}));
