import { type RouteProp, useRoute } from "@react-navigation/native";
import { ScrollView } from "react-native";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Screen } from "@/components/layout/Screen";
import { goBack } from "@/core/navigation";
import type { RouteParams } from "@/core/routes";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { ToolsGrid } from "@/flows/tools/ToolsGrid";

export function AllToolsScreen() {
  const { title = "All Tools", disabledTools } =
    useRoute<RouteProp<RouteParams, "AllToolsScreen">>().params ?? {};
  const { onQuickActionPress } = useProjectFlow();
  return (
    <Screen>
      <HeaderRow title={title} onBack={goBack} />
      <ScrollView contentContainerStyle={{ paddingHorizontal: 9, paddingBottom: 16 }}>
        <ToolsGrid
          showAll
          disabledTools={disabledTools}
          onToolPress={(id) => onQuickActionPress(id, "navigate", true)}
        />
      </ScrollView>
    </Screen>
  );
}
