import { memo, useState } from "react";
import { ActivityIndicator, type DimensionValue, StyleSheet, View } from "react-native";
import { Icon } from "@/components/Icon";
import { ContextMenu } from "@/components/menus/ContextMenu";
import { Press } from "@/components/Press";
import { Text } from "@/components/Text";
import type { Project } from "@/core/api/projectTypes";
import { isTablet } from "@/core/constants";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { counted } from "@/core/utils/text";
import { useOpenProject } from "@/flows/projectFlow/useOpenProject";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import { deleteProject, myProjectsAsyncThunk } from "@/store/session/accountThunks";
import { selectMyProjects } from "@/store/session/sessionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { CARD_MARGIN, CARD_RADIUS, CardPicture, PINNED_CARD_WIDTH } from "./CardPicture";

const blurhash = "LrAxi.WBjXa~pMV[ozflW[jZayae";

type ProjectCardProps = {
  project: Project;
  onPinPress: (projectId: string) => void;
  isPinned: boolean;
  /** The narrow form for the row of pinned projects. */
  horizontal?: boolean;
  containerWidth?: DimensionValue;
};

/** A press goes on with the project, a long press offers to pin or delete it. */
export const MobileHomeScreenProjectCard = memo(function MobileHomeScreenProjectCard({
  project,
  onPinPress,
  isPinned,
  horizontal = false,
  containerWidth = horizontal ? PINNED_CARD_WIDTH : "50%",
}: ProjectCardProps) {
  const { project_id, name, input, outputs } = project;
  const openProject = useOpenProject();
  const { isDeleting, askToDelete } = useDeletion(project);
  const { getState } = useAppStore();
  const count = outputs?.length ?? 0;
  // The card is not drawn anew for every change of its project, so the list may hold a newer record.
  const open = () =>
    openProject(selectMyProjects(getState()).find((one) => one.project_id === project_id) ?? project);

  return (
    <ContextMenu.Root style={{ width: containerWidth, padding: horizontal ? 0 : CARD_MARGIN }}>
      <ContextMenu.Trigger>
        <Press
          accessibilityLabel={`${name || "Project"}, ${counted(count, "result")}${isPinned ? ", pinned" : ""}`}
          accessibilityHint="Opens the project. Long press for more"
          activeScale={0.98}
          disabled={isDeleting}
          onPress={open}
          style={styles.card}
        >
          <CardPicture imageId={input?.user_asset?.asset_id} blurhash={blurhash} />
          <View style={[styles.mark, styles.count]}>
            <Icon name="layers" size={16} color="white" />
            <Text style={styles.number}>{count}</Text>
          </View>
          {isPinned && (
            <View style={[styles.mark, styles.pin]}>
              <Icon name="pushpin" size={isTablet ? 20 : 16} color="white" />
            </View>
          )}
          {isDeleting && (
            <View style={styles.veil}>
              <ActivityIndicator size="small" color="white" />
            </View>
          )}
        </Press>
      </ContextMenu.Trigger>
      <ContextMenu.Content>
        <ContextMenu.Item
          textValue={isPinned ? "Unpin" : "Pin to Top"}
          onSelect={() => onPinPress(project_id)}
        />
        <ContextMenu.Item textValue="Delete" destructive onSelect={askToDelete} />
      </ContextMenu.Content>
    </ContextMenu.Root>
  );
}, showSame);

/** The list is reloaded often, as new records of the same projects. */
function showSame(one: ProjectCardProps, other: ProjectCardProps) {
  return (
    one.project.project_id === other.project.project_id &&
    one.project.updated_at === other.project.updated_at &&
    one.project.outputs?.length === other.project.outputs?.length &&
    one.isPinned === other.isPinned &&
    one.containerWidth === other.containerWidth
  );
}

/** The card stays until a reloaded list has lost the project. */
function useDeletion({ project_id: projectId }: Project) {
  const dispatch = useAppDispatch();
  // A list hands the card on to other projects.
  const [deletedId, setDeletedId] = useState<string>();

  async function remove() {
    trackEvent("delete_project");
    setDeletedId(projectId);
    await dispatch(deleteProject({ projectId }));
    await dispatch(myProjectsAsyncThunk());
    setDeletedId(undefined);
  }

  const askToDelete = () =>
    showDialog({
      title: "Delete this project?",
      message: "The project and all its results will be gone for good.",
      buttons: [
        { text: "Cancel", style: "cancel" },
        { text: "Delete", style: "destructive", onPress: () => void remove() },
      ],
    });

  return { isDeleting: deletedId === projectId, askToDelete };
}

const styles = createStyles((theme) => ({
  card: view({ borderRadius: CARD_RADIUS }),
  mark: view({
    position: "absolute",
    top: 6,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.xs,
    height: isTablet ? 28 : 24,
    paddingHorizontal: 7,
    borderRadius: theme.borderRadius.full,
    // White marks must be read on bright rooms, too.
    backgroundColor: "rgba(16, 24, 40, 0.45)",
  }),
  count: view({ right: 6 }),
  pin: view({ left: 6, paddingHorizontal: 4 }),
  number: text({ fontSize: isTablet ? 20 : 12, fontFamily: theme.fontFamily.bold, color: "white" }),
  veil: view({
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: CARD_RADIUS,
    backgroundColor: "rgba(0, 0, 0, 0.3)",
  }),
}));
