/*
 * Draws the bar at the lower edge and decides what a press on its button does. The press reads the
 * store at that moment and takes exactly one of three routes: render, save new guidance and ask
 * for styles, or ask for style ideas. The component holds no state of its own; the two loading
 * props only disable the button, and the upload also shows a spinner.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { saveGuidance, SHORTEST_GUIDANCE } from "@/flows/workspace/guidance/saveGuidance";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import { selectWorkspaceCollectionGuidance } from "@/store/workspace/collectionSelectors";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import {
  selectIsSketch,
  selectWorkspaceCustomInputValue,
  selectWorkspaceCustomStyleId,
} from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { dark, RENDER_BLUR_HASH } from "../shared/dark";
import { askForStyleIdeas } from "../shared/workspaceSteps";

/** How much of the screen's lower edge the bar covers. */
export const useRenovateBarHeight = () => useSafeAreaInsets().bottom + 77;

type RenovateButtonProps = {
  loading: boolean;
  /** The photo is still being uploaded. */
  initialLoading: boolean;
};

/**
 * A render needs a style of the project's own: without one, a press asks for ideas and the next one renders. So it does
 * when new guidance was typed and not submitted.
 */
export function RenovateButton({ loading, initialLoading }: RenovateButtonProps) {
  const dispatch = useAppDispatch();
  // The store is read inside the press handler rather than through selectors, so typing guidance
  // does not render the bar again.
  const { getState } = useAppStore();
  // With a bottom inset of 34 the bar is 34 + 77 = 111 high.
  const height = useRenovateBarHeight();
  const disabled = loading || initialLoading;
  const { run } = useOneAtATime();

  // Each branch is awaited, so the promise given to `run` settles only when the dispatched work
  // has ended.
  async function renovate() {
    trackEvent("renovate_clicked");
    animateNextLayout();
    // One snapshot serves all the checks below, so they agree with each other.
    const state = getState();
    const guidance = selectWorkspaceCustomInputValue(state) ?? "";
    // A missing value counts as empty on both sides: with nothing typed and nothing saved, ""
    // equals "" and the guidance is not new.
    const isNew = guidance !== (selectWorkspaceCollectionGuidance(state) ?? "");
    // The order matters. A sketch renders first because it needs no style. New guidance comes
    // before the style check, or a selected style would render without the words just typed.
    // Guidance that is too short after trimming falls through: it renders with the selected style,
    // or asks for ideas if there is none.
    if (selectIsSketch(state)) await dispatch(renovateAsyncThunk());
    else if (isNew && guidance.trim().length >= SHORTEST_GUIDANCE)
      await dispatch(saveGuidance({ guidance, autoGenerateStyles: true }));
    else if (selectWorkspaceCustomStyleId(state)) await dispatch(renovateAsyncThunk());
    else await dispatch(askForStyleIdeas());
  }

  return (
    <View style={[styles.bar, { height }]}>
      <Press
        accessibilityLabel="Renovate"
        disabled={disabled}
        onPress={() => void run(renovate)}
        style={[styles.pill, disabled && styles.disabled]}
      >
        <Picture source={{ blurhash: RENDER_BLUR_HASH }} style={StyleSheet.absoluteFill} />
        <Text style={styles.label}>Renovate</Text>
        {initialLoading && <ActivityIndicator accessibilityLabel="Loading" size="small" color={dark.ink} />}
      </Press>
    </View>
  );
}

const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants, colors }) => ({
  bar: view({
    position: "absolute",
    bottom: 0,
    width: "100%",
    alignItems: "center",
    paddingTop: spacing.base,
    borderTopWidth: 1,
    borderColor: dark.raised,
    backgroundColor: dark.sheet,
  }),
  pill: view({
    width: "80%",
    height: 50,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    overflow: "hidden",
    borderRadius: borderRadius.full,
    backgroundColor: colors.blueLight[800],
  }),
  disabled: view({ opacity: 0.5 }),
  label: text({ ...textVariants.base, fontFamily: fontFamily.bold, color: dark.ink }),
}));
