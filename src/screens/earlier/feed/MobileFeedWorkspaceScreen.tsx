// The workspace that shows a project as a conversation with the service.
import { ActivityIndicator, View } from "react-native";
import { Screen } from "@/components/layout/Screen";
import { SheetLayer } from "@/components/overlays/Cover";
import { useProjectJobs } from "@/flows/workspace/renovation/useProjectJobs";
import { WaitingOverlays } from "@/screens/earlier/classic/shared/WaitingOverlays";
import { useAppSelector } from "@/store/hooks";
import { selectLoadingFullCollection } from "@/store/workspace/progressSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { AppsBottomSheet } from "./AppsBottomSheet";
import { FeedFooter } from "./FeedFooter";
import { MessageColumn } from "./MessageColumn";

export function MobileFeedWorkspaceScreen() {
  const isReloading = useAppSelector(selectLoadingFullCollection);
  useProjectJobs();

  return (
    <View style={styles.ground}>
      {/* A layer of its own keeps the sheet under the overlays. */}
      <SheetLayer>
        <Screen>
          <View style={styles.reloading}>
            {isReloading && <ActivityIndicator accessibilityLabel="Loading" color={Colors.textSecondary} />}
          </View>
          <MessageColumn />
          <FeedFooter />
        </Screen>
        <AppsBottomSheet />
      </SheetLayer>
      <WaitingOverlays />
    </View>
  );
}

const styles = createStyles(({ colors }) => ({
  ground: view({ flex: 1, backgroundColor: colors.background }),
  // Its room is kept, or each reload would shift the column.
  reloading: view({ height: 20 }),
}));
