import { memo, useState } from "react";
import { ActivityIndicator, type DimensionValue, StyleSheet, View } from "react-native";
import { Icon } from "@/components/Icon";
import { ContextMenu } from "@/components/menus/ContextMenu";
import { Picture } from "@/components/Picture";
import { Press } from "@/components/Press";
import { Text } from "@/components/Text";
import type { Project } from "@/core/api/projectTypes";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { counted } from "@/core/utils/text";
import { useOpenProject } from "@/flows/projectFlow/useOpenProject";
import { useAppDispatch } from "@/store/hooks";
import { deleteProject, myProjectsAsyncThunk } from "@/store/session/accountThunks";
import { createStyles, image, text, view } from "@/theme/createStyles";

const TRANSITION_DURATION = 190;
export const ASPECT_RATIO_PHONE = 1.5;
const pinnedWidth = 130;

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
  containerWidth = horizontal ? pinnedWidth : "50%",
}: ProjectCardProps) {
  const { project_id, name, input, outputs } = project;
  const openProject = useOpenProject();
  const { isDeleting, askToDelete } = useDeletion(project);
  const count = outputs?.length ?? 0;

  return (
    <ContextMenu.Root style={{ width: containerWidth }}>
      <ContextMenu.Trigger>
        <Press
          accessibilityLabel={`${name || "Project"}, ${counted(count, "result")}${isPinned ? ", pinned" : ""}`}
          accessibilityHint="Opens the project. Long press for more"
          activeScale={0.98}
          disabled={isDeleting}
          onPress={() => openProject(project)}
          style={styles.card}
        >
          <Picture
            source={input.user_asset.asset_id}
            transition={TRANSITION_DURATION}
            contentFit="cover"
            accessible={false}
            style={styles.picture}
          />
          <View style={[styles.mark, styles.count]}>
            <Icon name="albums" size={12} color="white" />
            <Text style={styles.number}>{count}</Text>
          </View>
          {isPinned && (
            <View style={[styles.mark, styles.pin]}>
              <Icon name="pin" size={14} color="white" />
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
  card: view({ borderRadius: theme.borderRadius.xl, overflow: "hidden" }),
  picture: image({ width: "100%", aspectRatio: ASPECT_RATIO_PHONE }),
  mark: view({
    position: "absolute",
    top: 6,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.xs,
    height: 22,
    paddingHorizontal: 7,
    borderRadius: 11,
    // White marks must be read on bright rooms, too.
    backgroundColor: "rgba(16, 24, 40, 0.45)",
  }),
  count: view({ right: 6 }),
  pin: view({ left: 6, paddingHorizontal: 4 }),
  number: text({ fontSize: 12, lineHeight: 16, fontFamily: theme.fontFamily.bold, color: "white" }),
  veil: view({
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(0, 0, 0, 0.3)",
  }),
}));
