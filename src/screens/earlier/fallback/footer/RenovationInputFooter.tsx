// The panel on the body's bottom edge: the prompt, or the confirm bar while renders load or wait.
import { useEffect, useRef } from "react";
import { type ScrollView, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/components/keyboard";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { CostLoadingModal } from "@/flows/cost/CostLoadingModal";
import { useCostEstimation } from "@/flows/cost/useCostEstimation";
import { useEstimateChecks } from "@/flows/cost/useSavedEstimates";
import { useRenovationFlow } from "@/flows/workspace/renovation/useRenovationFlow";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceFullScreenLoading } from "@/store/workspace/progressSelectors";
import { SCROLL_TO_END_DELAY } from "@/theme/constants";
import { createStyles, view } from "@/theme/createStyles";
import { HelperTooltipComponent } from "./HelperTooltipComponent";
import { CONTROLS_HEIGHT, RenovationInputControls } from "./RenovationInputControls";
import { CONFIRM_BAR_HEIGHT, TempOutputsConfirmBar } from "./TempOutputsConfirmBar";
import { useStyleSelectorHelper } from "./useStyleSelectorHelper";
import { useTempOutputSelection } from "./useTempOutputSelection";

/**
 * Used above and below the content and counted twice in the resting height, so the free place and
 * the panel stay equally high.
 */
const PADDING = 12;

/**
 * Takes the renovation flow and shows one of two faces of it: the confirm bar while
 * isSelectionViewActive holds, else the prompt controls. The selection, the cost estimate and the
 * strip's ref are created here and not in the bar, so they outlive a switch between the two faces.
 */
export function RenovationInputFooter({ isReturning = false }: { isReturning?: boolean }) {
  const dispatch = useAppDispatch();
  const flow = useRenovationFlow({ isReturning });
  const { tempOutputsToConfirm, loadingChips, isSelectionViewActive, selectedOutput } = flow;
  // Locks the whole panel: pointerEvents stops touches, and inert also keeps the keyboard focus
  // out on the web.
  const isUpscaling = useAppSelector(selectWorkspaceFullScreenLoading);
  const { scheduleTimeout } = useManagedTimeouts();
  // Shares the managed timeouts with the scroll after "Generate 1 More". While its tip is open,
  // the text field is locked too.
  const hint = useStyleSelectorHelper(scheduleTimeout);

  const selection = useTempOutputSelection({
    dispatch,
    selectedOutputId: selectedOutput,
    tempOutputsToConfirm,
  });
  // Undefined while no render is selected. The same id serves the check for an earlier estimate
  // and the request for a new one, so both speak of the same image.
  const savedImageId = selection.selectedTempOutput?.asset.asset_id;
  const { alreadyEstimated } = useEstimateChecks(savedImageId);
  // The function is taken out, and what is left is spread into the loading modal, so a new field
  // of this hook also reaches the modal as a prop.
  const { generateCostEstimate, ...estimation } = useCostEstimation();
  const stripRef = useStripFollowing(loadingChips.length);

  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  // The panel already has the bottom inset as padding, so only the rest of the keyboard's height
  // is lifted: a keyboard of 300 with an inset of 34 moves it up by 266. When closed, 0 - 34 is
  // negative, and Math.max keeps the panel from being moved down.
  const lift = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.max(0, keyboard.get() - bottom) }],
  }));
  // With an inset of 34 the controls need 94 + 24 + 34 = 152 and the confirm bar 126 + 24 + 34 =
  // 184. Both constants have to match what their faces really measure, or the body above is
  // covered or a gap appears.
  const restingHeight = (isSelectionViewActive ? CONFIRM_BAR_HEIGHT : CONTROLS_HEIGHT) + 2 * PADDING + bottom;

  return (
    <>
      {/* Keeps the footer's place free. The tips and the keyboard lift it over the rest, and move nothing. */}
      <View style={{ height: restingHeight }} />
      <Animated.View style={[styles.footer, lift]}>
        <HelperTooltipComponent
          tip="Describe the changes you want to make"
          side="top"
          isVisible={hint.showStyleSelectorHelper}
          onClose={hint.handleStyleSelectorHelperClose}
        >
          <View
            pointerEvents={isUpscaling ? "none" : "auto"}
            {...{ inert: isUpscaling }}
            style={[styles.container, { paddingBottom: bottom + PADDING }]}
          >
            {isSelectionViewActive ? (
              <TempOutputsConfirmBar
                {...selection}
                stripRef={stripRef}
                tempOutputsToConfirm={tempOutputsToConfirm}
                loadingChips={loadingChips}
                loading={flow.loading}
                isSaving={flow.isSaving}
                showCostEstimate={flow.showCostEstimate}
                isGeneratingCost={estimation.isGeneratingCost}
                isCurrentImageEstimated={alreadyEstimated}
                handleEditPress={flow.handleEditPress}
                handleSaveProject={flow.handleSaveProject}
                handleCostEstimate={() => void generateCostEstimate({ savedImageId })}
                handleGenerateMore={() => {
                  // Not awaited, so the scroll is timed from the press and not from the end of the
                  // render.
                  void flow.handleGenerateMore();
                  scheduleTimeout(() => stripRef.current?.scrollToEnd(), SCROLL_TO_END_DELAY);
                }}
              />
            ) : (
              <RenovationInputControls
                flow={flow}
                isFieldLocked={hint.showStyleSelectorHelper || flow.selectedStyle?.type === "image"}
              />
            )}
          </View>
        </HelperTooltipComponent>
      </Animated.View>
      <CostLoadingModal {...estimation} />
    </>
  );
}

/** The strip goes to its end when another render has started, wherever that was asked for. */
function useStripFollowing(loadingCount: number) {
  // Null while the prompt controls are shown, since only the confirm bar attaches it; hence the
  // optional calls on it.
  const strip = useRef<ScrollView>(null);
  // Starts at the first count, so renders already loading on mount cause no scroll.
  const lastCount = useRef(loadingCount);
  useEffect(() => {
    // Going from 1 to 2 scrolls, going from 2 to 1 does not.
    const hasGrown = loadingCount > lastCount.current;
    // Stored before the early return, so that a drop is remembered too: after 2, 1, 2 the last
    // step counts as growth again.
    lastCount.current = loadingCount;
    if (!hasGrown) return;
    // The delay gives the new tile time to be laid out; an immediate scroll could stop at the old
    // end.
    const timer = setTimeout(() => strip.current?.scrollToEnd(), SCROLL_TO_END_DELAY);
    // Another change of the count within the delay cancels this scroll, and a further growth
    // starts its own.
    return () => clearTimeout(timer);
  }, [loadingCount]);
  return strip;
}

const styles = createStyles(() => ({
  footer: view({ position: "absolute", left: 0, right: 0, bottom: 0, zIndex: 10 }),
  container: view({
    paddingTop: PADDING,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: "white",
    boxShadow: "0px -2px 10px 0px rgba(16, 24, 40, 0.08)",
  }),
}));
