/*
 * Draws one project as a picture card that opens on a press and offers pinning and deletion on a
 * long press. The outer component puts the project, its pin state and its deletion state into a
 * context, from which the face and the menu read them. The controls between get just the size, the
 * form, the disabled flag and the press handler. A deletion runs from the menu through a dialog to
 * the store, then reloads the list. Until that ends, the card shows a spinner and takes no press.
 */
import { createContext, memo, use, useLayoutEffect, useRef, useState } from "react";
import { ActivityIndicator, type DimensionValue, StyleSheet, View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { ContextMenu } from "@/components/overlays/menus/ContextMenu";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import type { Project } from "@/core/api/projectTypes";
import { showDialog, showFailure } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { counted } from "@/core/utils/text";
import { useOpenProject } from "@/flows/projectFlow/useOpenProject";
import { useAppDispatch } from "@/store/hooks";
import { deleteProject, myProjectsAsyncThunk } from "@/store/session/accountThunks";
import { createStyles, text, view } from "@/theme/createStyles";
import { CARD_MARGIN, CARD_RADIUS, CardPicture, PINNED_CARD_WIDTH } from "./CardPicture";

/**
 * The same placeholder goes with each card's picture, whichever project is shown.
 */
const blurhash = "LrAxi.WBjXa~pMV[ozflW[jZayae";

type ProjectCardProps = {
  project: Project;
  onPinPress: (projectId: string) => void;
  isPinned: boolean;
  /** The narrow form for the row of pinned projects. */
  horizontal?: boolean;
  /**
   * Without a value this is 130 in the pinned row and half the parent elsewhere. The grid form's
   * padding counts into it: in a parent 400 wide the card takes 200, and the picture 200 - 2 × 6 =
   * 188.
   */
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
  const { isDeleting, askToDelete } = useDeletion(project);
  const open = useOpenLatest(project);
  return (
    <CardContext value={{ project, isPinned, isDeleting, askToDelete, onPinPress }}>
      <CardControls width={containerWidth} horizontal={horizontal} disabled={isDeleting} onPress={open} />
    </CardContext>
  );
});

/**
 * The deletion fields come from the hook's return type, so a field added there reaches the
 * context's type without a change here.
 */
type CardState = Pick<ProjectCardProps, "project" | "isPinned" | "onPinPress"> &
  ReturnType<typeof useDeletion>;

// A scrolling list hands a card on to other projects. They reach its face and its menu through this context, past the
// controls, which would take longer to render than everything that is seen.
const CardContext = createContext<CardState | undefined>(undefined);

type CardControlsProps = {
  width: DimensionValue;
  horizontal: boolean;
  disabled: boolean;
  onPress: () => void;
};

/**
 * The face and the menu stand here without props on purpose: a project passed through this
 * component would make the controls render again whenever the card is handed on.
 */
const CardControls = ({ width, horizontal, disabled, onPress }: CardControlsProps) => (
  <ContextMenu.Root style={{ width, padding: horizontal ? 0 : CARD_MARGIN }}>
    <ContextMenu.Trigger>
      <Press
        accessibilityHint="Opens the project. Long press for more"
        activeScale={0.98}
        leadsOn
        disabled={disabled}
        onPress={onPress}
        style={styles.card}
      >
        <CardFace />
      </Press>
    </ContextMenu.Trigger>
    <CardMenu />
  </ContextMenu.Root>
);

/** Its label names the button around it. */
function CardFace() {
  // The assertion holds because the face is rendered inside the card's context. Anywhere else the
  // context is undefined, and taking it apart would throw.
  const { project, isPinned, isDeleting } = use(CardContext)!;
  // A project without outputs counts as 0, and the badge still shows that number.
  const count = project.outputs?.length ?? 0;
  return (
    <View
      accessibilityLabel={`${project.name || "Project"}, ${counted(count, "result")}${isPinned ? ", pinned" : ""}`}
    >
      <CardPicture imageId={project.input?.user_asset?.asset_id} blurhash={blurhash} />
      <View style={[styles.mark, styles.count]}>
        <Icon name="layers" size={16} color="white" />
        <Text style={styles.number}>{count}</Text>
      </View>
      {isPinned && (
        <View style={[styles.mark, styles.pin]}>
          <Icon name="pushpin" size={16} color="white" />
        </View>
      )}
      {isDeleting && (
        <View style={styles.veil}>
          <ActivityIndicator size="small" color="white" />
        </View>
      )}
    </View>
  );
}

/**
 * Both wordings of the first item call the same handler with the project's id, so the owner of the
 * pins decides which way the change goes. Choosing "Delete" removes nothing yet, it opens the
 * dialog.
 */
function CardMenu() {
  const { project, isPinned, onPinPress, askToDelete } = use(CardContext)!;
  return (
    <ContextMenu.Content>
      <ContextMenu.Item
        textValue={isPinned ? "Unpin" : "Pin to Top"}
        onSelect={() => onPinPress(project.project_id)}
      />
      <ContextMenu.Item textValue="Delete" destructive onSelect={askToDelete} />
    </ContextMenu.Content>
  );
}

/** One function for whichever project the card shows. */
function useOpenLatest(project: Project) {
  const openProject = useOpenProject();
  const shown = useRef(project);
  // A layout effect runs within the commit that shows the new project. A plain effect could run
  // later, and a press in between would open the project that was there before.
  useLayoutEffect(() => {
    shown.current = project;
  }, [project]);
  // The ref is read at the time of the press, so even a handler from an earlier render opens the
  // project now on the card.
  return () => openProject(shown.current);
}

/** The card stays until a reloaded list has lost the project. */
function useDeletion({ project_id: projectId }: Project) {
  const dispatch = useAppDispatch();
  // A list hands the card on to other projects.
  const [deletedId, setDeletedId] = useState<string>();

  async function remove() {
    trackEvent("delete_project");
    // The id is kept instead of a flag because the card may change hands during the deletion. If
    // it goes from "a" to "b", "a" no longer equals the shown id, and "b" appears without the
    // veil.
    setDeletedId(projectId);
    const outcome = await dispatch(deleteProject({ projectId }));
    // A thunk's promise resolves on failure too, so the outcome has to be matched. A failure is
    // reported, and the list is reloaded all the same.
    if (deleteProject.rejected.match(outcome)) showFailure("Project Not Deleted");
    // Waiting here keeps the veil on until the reload has ended. Without it the card would look
    // usable again while the old list still holds the deleted project.
    await dispatch(myProjectsAsyncThunk());
    setDeletedId(undefined);
  }

  // The dialog's button keeps the id from the render in which it was opened, so it deletes the
  // project that was asked about, even if the card has since moved on to another.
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
    height: 24,
    paddingHorizontal: 7,
    borderRadius: theme.borderRadius.full,
    // White marks must be read on bright rooms, too.
    backgroundColor: "rgba(16, 24, 40, 0.45)",
  }),
  count: view({ right: 6 }),
  pin: view({ left: 6, paddingHorizontal: 4 }),
  number: text({ fontSize: 12, fontFamily: theme.fontFamily.bold, color: "white" }),
  veil: view({
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: CARD_RADIUS,
    backgroundColor: "rgba(0, 0, 0, 0.3)",
  }),
}));
