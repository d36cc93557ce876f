// The estimates that were saved for the open project, over the canvas.
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { NotLoaded } from "@/components/states/NotLoaded";
import { Text } from "@/components/text/Text";
import type { SavedEstimateEntry } from "@/core/api/costTypes";
import { navigate } from "@/core/navigation";
import { counted } from "@/core/utils/text";
import { CardGrid } from "@/flows/workspace/layers/CardGrid";
import { LayerNotice } from "@/flows/workspace/layers/LayerNotice";
import { WorkspaceLayer } from "@/flows/workspace/layers/WorkspaceLayer";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import {
  clearWorkspaceUndoStack,
  pushWorkspaceUndoStack,
  setRenovationGridCurrentOutput,
  setShowSavedEstimates,
  setWorkspaceTempOutputsToConfirm,
} from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { SavedEstimateCard } from "./SavedEstimateCard";
import { useSavedEstimates } from "./useSavedEstimates";

/** `isClosedByHost` is for a host whose own header holds the close button. */
export function ProjectSavedEstimates({ isClosedByHost = false }) {
  const dispatch = useAppDispatch();
  const projectId = useAppSelector(selectWorkspaceProjectCollectionId);
  // `load` is what the hook returns besides the list. It is handed on whole to `NoEstimates`, so a
  // new field of the hook ends up there too.
  const { estimates, ...load } = useSavedEstimates(projectId);
  // Whether the number of estimates can be told. An empty list counts only once loading has ended
  // without an error, so "0" is not claimed too early; three estimates on show keep their count
  // during a later load or after a failure. Otherwise a single space stands in, which keeps the
  // height of the header.
  const isKnown = estimates.length > 0 || !(load.loading || load.error);

  // Changes only the flag in the store. The layer does not hide itself, so whoever draws it has to
  // follow that flag.
  const close = () => void dispatch(setShowSavedEstimates(false));

  // Leads to the overview with the saved entry as its estimate. The entry's after-image doubles as
  // the saved image, and its before-image as the original one, for which no id is known here,
  // hence the null. `||` rather than `??` lets an empty `toolUsed` fall back to "saved_estimate"
  // as well.
  const open = (entry: SavedEstimateEntry) =>
    navigate("CostOverviewScreen", {
      costEstimate: entry,
      beforeImageUrl: entry.beforeImageUrl,
      afterImageUrl: entry.afterImageUrl,
      locationEnabled: Boolean(entry.location),
      savedImageId: entry.afterImageId,
      savedImageUrl: entry.afterImageUrl,
      originalImageId: null,
      originalBeforeImageUrl: entry.beforeImageUrl,
      toolUsed: entry.toolUsed || "saved_estimate",
      projectId,
      source: "saved_estimate",
    });

  // Puts the estimate's after-image on the canvas as the current output. The undo stack is cleared
  // before the picture is pushed, so that it begins with this picture; the other way round the
  // push would be lost. An entry without an after-image id is left alone: nothing is dispatched
  // and the layer stays open.
  const edit = ({ afterImageId }: SavedEstimateEntry) => {
    if (!afterImageId) return;
    dispatch(clearWorkspaceUndoStack());
    dispatch(setRenovationGridCurrentOutput(afterImageId));
    dispatch(pushWorkspaceUndoStack(afterImageId));
    close();
    dispatch(setWorkspaceTempOutputsToConfirm([]));
  };

  // Estimates at hand win over loading and error, so a failed refresh does not take the grid away.
  // An entry with an empty id is keyed by its after-image; two such entries of the same picture
  // would share a key.
  return (
    <WorkspaceLayer name="estimates" label="Saved Estimates" onClose={close} style={styles.layer}>
      <Screen edges={["top"]}>
        <Row align="flex-start" justify="space-between" style={styles.header}>
          <View>
            <Text role="heading" aria-level={1} style={styles.title}>
              Saved Estimates
            </Text>
            <Text style={styles.count}>{isKnown ? counted(estimates.length, "saved estimate") : " "}</Text>
          </View>
          {!isClosedByHost && <IconButton icon="x" label="Close" size={32} iconSize={24} onPress={close} />}
        </Row>
        {estimates.length > 0 ? (
          <CardGrid
            items={estimates}
            keyOf={({ id, afterImageId }) => id || afterImageId}
            renderCard={(item) => <SavedEstimateCard item={item} onPress={open} onEdit={edit} />}
          />
        ) : (
          <NoEstimates {...load} />
        )}
      </Screen>
    </WorkspaceLayer>
  );
}

/**
 * Stands in place of the grid, for an empty list only. Loading is asked about first, so an error
 * that is still set does not show during a new try; with neither of them, the list is truly empty.
 * The error is itself the text that the user reads.
 */
function NoEstimates({ loading, error, refetch }: Omit<ReturnType<typeof useSavedEstimates>, "estimates">) {
  if (loading) return <LayerNotice message="Loading estimates..." />;
  return error ? (
    <NotLoaded
      title="Error Loading Estimates"
      advice={error}
      retryLabel="Retry"
      onRetry={refetch}
      style={styles.notLoaded}
    />
  ) : (
    <LayerNotice
      icon={<Icon name="logo-usd" size={48} color={Colors.gray[400]} />}
      title="No Saved Estimates"
      message="Your saved cost estimates will appear here"
    />
  );
}

const styles = createStyles((theme) => ({
  layer: view({ backgroundColor: theme.colors.background }),
  header: view({
    padding: theme.spacing.base,
    paddingLeft: theme.spacing.lg,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.border,
  }),
  title: text({ ...theme.textVariants.lg, fontFamily: theme.fontFamily.bold }),
  count: text({ ...theme.textVariants.sm, color: theme.colors.textSecondary }),
  notLoaded: view({ flex: 1 }),
}));
