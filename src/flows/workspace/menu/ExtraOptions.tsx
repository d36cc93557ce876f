// The three-dot menu of the workspace. Whatever screen shows it, it acts on the open project and the result shown there.
import { Icon } from "@/components/icons/Icon";
import { DropdownMenu } from "@/components/overlays/menus/DropdownMenu";
import { navigate } from "@/core/navigation";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { CostLoadingModal } from "@/flows/cost/CostLoadingModal";
import { useCostEstimation } from "@/flows/cost/useCostEstimation";
import { useEstimateChecks } from "@/flows/cost/useSavedEstimates";
import { useSaveOutput } from "@/flows/workspace/renovation/useSaveOutput";
import { selectBubbleLoading } from "@/store/bubble/bubbleSelectors";
import { useAppSelector } from "@/store/hooks";
import { selectInputImageId, selectWorkspaceRenovationGridOutput } from "@/store/workspace/projectSelectors";
import { selectWorkspaceShowSavedImages } from "@/store/workspace/screenSelectors";
import { colors } from "@/theme/colors";
import { createStyles, view } from "@/theme/createStyles";

import { idOf, type OwnPicture, useCostOfShownImage } from "./useCostOfShownImage";
import { useImageActions } from "./useImageActions";
import { useSavedViews } from "./useSavedViews";

/**
 * With none of these props given, the menu works wholly from the workspace's own result; each one
 * replaces or adds a single aspect of it.
 */
export type ExtraOptionsProps = {
  /** For a host that shows a picture of its own in place of the workspace's. */
  imageActions?: Record<"download" | "copy", () => unknown> & { saveToProject?: () => unknown };
  /** What "Cost Estimate" prices for such a host. Only a picture that was made of the open project has a price. */
  ownPicture?: OwnPicture;
  /**
   * Left out, it counts as false, so a host has to ask for the entry that opens the saved images.
   */
  showSavedImagesOption?: boolean;
  /** Offers the selection of an area. */
  onEnterSelectionMode?: () => void;
  /** The look of the classic workspace's header, which gives its place to the saved images while they are open. */
  isFromOldWorkspace?: boolean;
  disabled?: boolean;
  /**
   * Runs as the finger goes down on the trigger, ahead of any choice in the menu.
   */
  onTriggerPressIn?: () => void;
};

const { Item, Submenu } = DropdownMenu;

/**
 * Works out which picture is shown, lets hooks supply the actions for it, and leaves out or
 * disables the entries that make no sense for that picture. The hooks read the store again when an
 * entry is pressed, so the values gathered here decide mainly what is offered.
 */
export function ExtraOptions({
  imageActions,
  ownPicture,
  showSavedImagesOption = false,
  onEnterSelectionMode,
  isFromOldWorkspace = false,
  disabled = false,
  onTriggerPressIn,
}: ExtraOptionsProps) {
  const workspaceResult = useAppSelector(selectWorkspaceRenovationGridOutput);
  // A host's picture wins even when it has no reference yet: the id is then undefined and does not
  // fall back to the canvas result, which the user is not looking at.
  const shownResult = ownPicture ? idOf(ownPicture) : workspaceResult;
  const inputImageId = useAppSelector(selectInputImageId);
  // Looked up by the id of the shown picture, so "Cost Estimate" goes off for a picture that has
  // been priced and comes back when another one is shown.
  const { hasEstimates, alreadyEstimated: isEstimated } = useEstimateChecks(shownResult);
  // The rest of the hook's state is kept together because the loading modal below takes all of it,
  // while the menu itself reads only `isGeneratingCost`.
  const { generateCostEstimate, ...estimation } = useCostEstimation();
  const estimateCost = useCostOfShownImage(generateCostEstimate, ownPicture);
  // Called even when the host brings its own actions, since a hook may not be called
  // conditionally.
  const workspaceActions = useImageActions();
  const { showSavedImages, showSavedEstimates } = useSavedViews();
  const { handleSaveProject } = useSaveOutput();
  // Both selectors end in a plain boolean, so the menu renders again only when the answer flips.
  // Outside the classic workspace the saved images never hide it.
  const isReplaced = useAppSelector((state) => isFromOldWorkspace && selectWorkspaceShowSavedImages(state));
  const isOff = useAppSelector((state) => disabled || (isFromOldWorkspace && selectBubbleLoading(state)));
  // This must stay below every hook call: React needs the same hooks in the same order on each
  // render, also when nothing is drawn.
  if (isReplaced) return null;

  // The check for undefined matters: with neither a result nor an input picture the two ids would
  // be equal, and the menu would take the missing result for the input. With "a" shown and "a" as
  // input it is true, and both pricing and saving are withheld.
  const isInputShown = shownResult !== undefined && shownResult === inputImageId;
  // A host's actions replace the workspace's as a whole. If it leaves out `saveToProject`, the
  // entry disappears and does not fall back to the workspace's save. Without a host, saving is
  // offered only for a result that is there and is not the input picture itself.
  const { download, copy, saveToProject } = imageActions ?? {
    ...workspaceActions,
    saveToProject: shownResult && !isInputShown ? handleSaveProject : undefined,
  };
  // Builds the handler for a help entry; the event is tracked before the screen or chat opens.
  const help = (event: string, open: () => void) => () => {
    trackEvent(event);
    open();
  };

  // The loading modal stands beside the menu and not in its content, so it does not depend on the
  // menu staying open while an estimate is made.
  return (
    <>
      <DropdownMenu.Root disabled={isOff}>
        <DropdownMenu.Trigger
          accessibilityLabel="More options"
          accessibilityHint="Double tap to open cost estimates, downloads and help"
          onPressIn={onTriggerPressIn}
          style={[styles.trigger, isFromOldWorkspace && styles.classic, isOff && styles.faint]}
        >
          <Icon name="more" size={20} color={isFromOldWorkspace ? colors.secondary : undefined} />
        </DropdownMenu.Trigger>
        <DropdownMenu.Content>
          <Item
            key="cost_estimate"
            textValue="Cost Estimate"
            disabled={estimation.isGeneratingCost || isEstimated || isInputShown}
            onSelect={() => void estimateCost()}
          />
          {onEnterSelectionMode && (
            <Item key="select_components" textValue="Select with Lasso" onSelect={onEnterSelectionMode} />
          )}
          {showSavedImagesOption && (
            <Item key="show_saved_images" textValue="Show Previous Iterations" onSelect={showSavedImages} />
          )}
          {hasEstimates && (
            <Item
              key="show_saved_estimates"
              textValue="Show Saved Estimates"
              disabled={estimation.isGeneratingCost}
              onSelect={showSavedEstimates}
            />
          )}
          <Submenu title="Save & Download">
            <Item key="download" textValue="Download Image" onSelect={() => void download()} />
            <Item key="copy" textValue="Copy to Clipboard" onSelect={() => void copy()} />
            {saveToProject && (
              <Item key="save_to_project" textValue="Save to Project" onSelect={() => void saveToProject()} />
            )}
          </Submenu>
          <Submenu title="Help">
            <Item
              key="talk_to_us"
              textValue="Live Chat"
              onSelect={help("canvas_live_chat_click", () => openLiveChat())}
            />
            <Item
              key="request_feature"
              textValue="Request a feature"
              onSelect={help("canvas_request_feature_click", () =>
                navigate("FeedbackBoardScreen", { source: "home_screen" }),
              )}
            />
            <Item
              key="how_to_use"
              textValue="Watch: How to Use"
              onSelect={help("canvas_how_to_use_click", () => navigate("OlvoTutorialsScreen"))}
            />
          </Submenu>
        </DropdownMenu.Content>
      </DropdownMenu.Root>
      <CostLoadingModal {...estimation} />
    </>
  );
}

/**
 * `classic` and `faint` are laid over `trigger`, so they hold only what differs from it.
 */
const styles = createStyles((theme) => ({
  trigger: view({
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.full,
  }),
  classic: view({ backgroundColor: theme.colors.gray[100] }),
  faint: view({ opacity: 0.5 }),
}));
