// The canvas's top row: the way out, the shown result and its siblings, undo and redo, sharing and the further options.
// While an area is being drawn it confirms or cancels that.
import { View } from "react-native";
import { GlassView } from "@/components/layout/GlassView";
import { ShareButton } from "@/flows/workspace/menu/ShareButton";
import {
  selectIsViewingOriginalImage,
  selectShownImageId,
} from "@/flows/workspace/renovation/renovationSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectMyCollectionCount } from "@/store/session/sessionSelectors";
import {
  selectWorkspaceProjectOutputs,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import { pickResult } from "@/store/workspace/resultSteps";
import { setRenovationGridCurrentOutput, setShowSavedImages } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { HeaderExtraOptionsWithTooltip } from "./HeaderExtraOptionsWithTooltip";
import { HeaderImageTitleDropdownMenu } from "./HeaderImageTitleDropdownMenu";
import { HeaderNavigationDropdownMenu } from "./HeaderNavigationDropdownMenu";
import { HeaderUndoRedoButtons } from "./HeaderUndoRedoButtons";
import { SelectionModeHeader } from "./SelectionModeHeader";
import { useHeaderTooltips } from "./useHeaderTooltips";

type CanvasHeaderProps = {
  /**
   * Any set value swaps the whole row for the selection header; undefined brings the normal row
   * back.
   */
  selectionMode?: "lasso";
  /** The area drawn so far. */
  currentMaskUri?: string;
  onEnterSelectionMode: () => void;
  onExitSelectionMode: () => void;
  /**
   * Reached only once `currentMaskUri` is set, because the confirm button is disabled until then.
   * It carries no mask, so the host has to know the drawn area itself.
   */
  onConfirmSelection: () => void;
  /** A render is under way. The way out stays open. */
  disabled: boolean;
};

/**
 * Reads the shown result from the store and sends choices back as actions, while the selection
 * mode belongs to the host and goes through callbacks. `disabled` is passed to the title menu,
 * sharing and the further options. The undo and redo buttons take no props and look up the running
 * render in the store themselves.
 */
export function CanvasHeader({
  selectionMode,
  currentMaskUri,
  onEnterSelectionMode,
  onExitSelectionMode,
  onConfirmSelection,
  disabled,
}: CanvasHeaderProps) {
  const dispatch = useAppDispatch();
  const outputs = useAppSelector(selectWorkspaceProjectOutputs);
  const selectedOutput = useAppSelector(selectWorkspaceRenovationGridOutput);
  const isViewingOriginalImage = useAppSelector(selectIsViewingOriginalImage);
  const shownImageId = useAppSelector(selectShownImageId);
  // A count that is not there yet is passed to the tooltips as zero.
  const collectionCount = useAppSelector(selectMyCollectionCount) ?? 0;
  // The back tooltip's pair goes to the navigation menu, and whatever else the hook returns is
  // spread into the further options. The names the hook returns must therefore match the props of
  // `HeaderExtraOptionsWithTooltip`.
  const { showBackTooltip, onBackTooltipClose, ...extraOptionsTooltip } = useHeaderTooltips(
    outputs.length,
    collectionCount,
  );

  // Stays below the hooks: returning earlier would change the number of hooks between renders when
  // the mode switches, which React does not allow.
  if (selectionMode) {
    return <SelectionModeHeader {...{ onExitSelectionMode, onConfirmSelection, currentMaskUri }} />;
  }
  // Picking a result goes through `pickResult` with the image's asset id, whereas going back to
  // the original clears the grid's current output, so undefined there stands for the original
  // picture. Sharing needs more than an idle workspace: without a shown image id it is disabled
  // too.
  return (
    <View role="toolbar" aria-label="Workspace header" style={styles.row}>
      <HeaderNavigationDropdownMenu
        showBackTooltip={showBackTooltip}
        onBackTooltipClose={onBackTooltipClose}
      />
      <HeaderImageTitleDropdownMenu
        isViewingOriginalImage={isViewingOriginalImage}
        projectOutputs={outputs}
        selectedOutput={selectedOutput}
        disabled={disabled}
        onImageSelect={({ asset }) => dispatch(pickResult(asset.asset_id))}
        onOriginalImageSelect={() => dispatch(setRenovationGridCurrentOutput(undefined))}
        onShowAllImages={() => dispatch(setShowSavedImages(true))}
      />
      <GlassView direction="horizontal" style={styles.group}>
        <HeaderUndoRedoButtons />
        <ShareButton
          picture={shownImageId}
          eventPayload={{ source: "workspace_header" }}
          iconSize={20}
          label="Share image"
          accessibilityHint="Double tap to share the image on view"
          disabled={disabled || !shownImageId}
        />
        <HeaderExtraOptionsWithTooltip
          {...extraOptionsTooltip}
          showSavedImagesOption
          onEnterSelectionMode={onEnterSelectionMode}
          disabled={disabled}
        />
      </GlassView>
    </View>
  );
}

/**
 * The automatic left margin pushes the group to the far end. It does not shrink, so on a narrow
 * screen the title menu, which can, gives way and cuts its text short.
 */
const styles = createStyles((theme) => ({
  row: view({
    height: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.xs,
    paddingHorizontal: theme.spacing.sm,
  }),
  group: view({
    flexShrink: 0,
    alignItems: "center",
    marginLeft: "auto",
    paddingHorizontal: theme.spacing.xs,
    borderRadius: theme.borderRadius.full,
    boxShadow: "0px 0px 10px 0px rgba(16, 24, 40, 0.08)",
  }),
}));
