/*
 * The bar over the picture, with a back button and, once a generated picture exists, undo and
 * redo, a menu and a button to continue. Leaving, saving and downloading are handed to the parent,
 * while undo and redo are dispatched to the store from here and copying calls the shared image
 * action.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { DropdownMenu } from "@/components/overlays/menus/DropdownMenu";
import { showDialog } from "@/core/overlays";
import { copyImage } from "@/flows/workspace/menu/useImageActions";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceRedoStack, selectWorkspaceUndoStack } from "@/store/workspace/projectSelectors";
import { onWorkspaceRedo, onWorkspaceUndo } from "@/store/workspace/workspaceActions";
import { colors } from "@/theme/colors";
import { createStyles, view } from "@/theme/createStyles";

/**
 * Kept apart from the header's own props so that the header can pass these on to the menu in one
 * spread.
 */
type MenuProps = { currentAssetId: string; onDownload: () => void };

type VizoLiveHeaderProps = MenuProps & {
  hasGeneratedImage: boolean;
  isGenerating: boolean;
  isRecording: boolean;
  /**
   * Runs at once when there is nothing to keep, otherwise after "Ok" in the dialog.
   */
  onBack: () => void;
  onSaveToProject: () => void;
};

/**
 * What is left in menu after the named props is exactly MenuProps. A prop added to that type
 * reaches the menu without a change here.
 */
export function VizoLiveHeader({
  hasGeneratedImage,
  isGenerating,
  isRecording,
  onBack,
  onSaveToProject,
  ...menu
}: VizoLiveHeaderProps) {
  const { top } = useSafeAreaInsets();

  function handleBackPress() {
    // All three flags must be false to leave without a question. An untouched photo goes straight
    // back, while a first render still running already brings up the dialog. "Cancel" has no
    // handler, so nothing else happens on it.
    if (!isGenerating && !isRecording && !hasGeneratedImage) return onBack();
    showDialog({
      title: "Progress will be saved in Projects",
      message: "Your progress will be saved in Projects. Are you sure you want to exit?",
      buttons: [
        { text: "Ok", style: "destructive", onPress: onBack },
        { text: "Cancel", style: "cancel" },
      ],
    });
  }

  // The bar spans the width of the screen, and box-none lets touches between its buttons through
  // to the picture, where they can zoom or toggle the controls.
  return (
    <View pointerEvents="box-none" style={[styles.bar, { top: top + 8 }]}>
      <IconButton icon="chevron-left" label="Back" tone="soft" onPress={handleBackPress} />
      {hasGeneratedImage && (
        <>
          <VersionSteps />
          <VizoLiveActionsMenu {...menu} />
          <Button label="Continue" variant="yellow" size="sm" onPress={onSaveToProject} style={styles.next} />
        </>
      )}
    </View>
  );
}

function VersionSteps() {
  const dispatch = useAppDispatch();
  // Selecting a boolean instead of the stack keeps this quiet while the answer stays the same:
  // growing from one step to two does not cause a render, going from none to one does.
  const canUndo = useAppSelector((state) => selectWorkspaceUndoStack(state).length > 0);
  const canRedo = useAppSelector((state) => selectWorkspaceRedoStack(state).length > 0);
  // One set of measures for both buttons, so the pair stays even. With a slop of 2 on each side,
  // 38 points make a touch target of 42.
  const look = { size: 38, iconSize: 20, hitSlop: 2 };
  return (
    <View style={styles.steps}>
      <IconButton
        {...look}
        icon="undo"
        label="Undo"
        disabled={!canUndo}
        onPress={() => dispatch(onWorkspaceUndo())}
      />
      <View style={styles.divider} />
      <IconButton
        {...look}
        icon="redo"
        label="Redo"
        disabled={!canRedo}
        onPress={() => dispatch(onWorkspaceRedo())}
      />
    </View>
  );
}

function VizoLiveActionsMenu({ currentAssetId, onDownload }: MenuProps) {
  const onCopy = () => void copyImage(currentAssetId);
  // The trigger carries the accessible name, which is why the icon button inside it has an empty
  // label.
  return (
    <DropdownMenu.Root>
      <DropdownMenu.Trigger accessibilityLabel="Picture actions">
        <IconButton icon="more" label="" tone="soft" color={colors.secondary} />
      </DropdownMenu.Trigger>
      <DropdownMenu.Content>
        <DropdownMenu.Item key="copy" textValue="Copy" onSelect={onCopy} />
        <DropdownMenu.Item key="download" textValue="Download" onSelect={onDownload} />
      </DropdownMenu.Content>
    </DropdownMenu.Root>
  );
}

/**
 * The automatic right margin on the steps takes up the free width and pushes the menu and
 * "Continue" to the right edge. Without it they would gather next to undo and redo.
 */
const styles = createStyles((theme) => ({
  bar: view({
    position: "absolute",
    left: theme.spacing.lg,
    right: theme.spacing.lg,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.sm,
  }),
  steps: view({
    flexDirection: "row",
    alignItems: "center",
    marginRight: "auto",
    paddingHorizontal: theme.spacing.xs2,
    borderWidth: 1,
    borderColor: theme.colors.border,
    borderRadius: theme.borderRadius.full,
    backgroundColor: "rgba(255, 255, 255, 0.9)",
  }),
  divider: view({ width: 1, height: 20, backgroundColor: theme.colors.border }),
  next: view({ height: 40, paddingHorizontal: theme.spacing.lg, borderRadius: theme.borderRadius.full }),
}));
