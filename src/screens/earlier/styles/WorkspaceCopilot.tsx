// The assistant's style suggestions for the open project. Choosing one renders it as a new style of the project.
import { useEffect } from "react";
import { StyleSuggestionModal } from "@/components/overlays/modals/StyleSuggestionModal";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { runHaptic } from "@/core/device/haptics";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { fetchWorkspaceCopilotStyleSuggestions } from "@/store/workspace/analysisThunks";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import {
  selectWorksapceCopilotSuggestionsLoading,
  selectWorkspaceCopilotError,
  selectWorkspaceCopilotStyleSuggestions,
  selectWorkspaceCopilotVisible,
} from "@/store/workspace/screenSelectors";
import { setWorkspaceCopilotVisible } from "@/store/workspace/workspaceActions";

/**
 * Everything shown here lives in the store, so the modal can be opened from elsewhere by setting
 * the visible flag.
 */
export function WorkspaceCopilot() {
  const dispatch = useAppDispatch();
  const visible = useAppSelector(selectWorkspaceCopilotVisible);
  const suggestions = useAppSelector(selectWorkspaceCopilotStyleSuggestions);
  const loading = useAppSelector(selectWorksapceCopilotSuggestionsLoading);
  // The modal is told only whether something failed, not what.
  const error = Boolean(useAppSelector(selectWorkspaceCopilotError));

  useEffect(() => {
    // Each opening asks for suggestions anew, and so does mounting with the flag already set.
    // Closing runs the effect too, but stops here.
    if (!visible) return;
    runHaptic();
    void dispatch(fetchWorkspaceCopilotStyleSuggestions());
  }, [visible, dispatch]);

  function choose(customStyle: string | undefined) {
    runHaptic("light");
    // The modal is closed before anything else, whether or not a style was chosen.
    dispatch(setWorkspaceCopilotVisible(false));
    // Without a style, the choice amounts to closing: nothing is rendered.
    if (!customStyle) return;
    // Not awaited, as the modal is already on its way out.
    void dispatch(renovateAsyncThunk({ customStyle, customStyleSource: "copilot", newCustomStyle: true }));
  }

  return (
    <StyleSuggestionModal
      {...{ visible, loading, error }}
      styleSuggestions={suggestions ?? []}
      skipLabel="Close"
      onStyleSelect={choose}
      onRegenerate={() => {
        // Has to come before the dispatch, because it applies to the layout change that follows.
        animateNextLayout();
        // The same request as on opening, made while the modal stays visible.
        void dispatch(fetchWorkspaceCopilotStyleSuggestions());
      }}
      setVisible={(isVisible) => {
        animateNextLayout();
        dispatch(setWorkspaceCopilotVisible(isVisible));
      }}
    />
  );
}
