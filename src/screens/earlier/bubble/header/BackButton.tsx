/*
 * Handles leaving the workspace and hosts the prompts tied to one visit. The number of outputs is
 * fixed at mount and later compared with the current one, which tells whether this visit has
 * produced anything. That makes the component's lifetime the measure of a visit: a remount would
 * start a new count.
 */
import { useState } from "react";
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { goBack } from "@/core/navigation";
import { confirmLeavingRender, offerSignUpBeforeLeaving } from "@/flows/workspace/leaveGuard";
import { selectBubbleLoading, selectProjectOutputs } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import { selectEnableLoginSheet } from "@/store/session/remoteConfigSelectors";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";
import { setShowLoginSheet } from "@/store/session/sessionSlice";
import { colors } from "@/theme/colors";
import { createStyles, view } from "@/theme/createStyles";
import { DidYouLikeItModal } from "../../shared/DidYouLikeItModal";
import { TimeTextOfSelectedOutput } from "./TimeTextOfSelectedOutput";
import { useSettingsHelper, useVisitFeedback } from "./visitPrompts";

/** The way out, and the prompts of one visit. Among the results the picture's time stands in its place. */
export function BackButton({ hideBubbleView }: { hideBubbleView: boolean }) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const countOutputs = () => selectProjectOutputs(getState()).length;
  // The function itself is passed, so React calls it once, on the first render. Opened with 3
  // outputs, firstCount stays 3 even when the project has 5.
  const [firstCount] = useState(countOutputs);
  const feedback = useVisitFeedback(firstCount);
  useSettingsHelper(firstCount);

  // State is read at the press, so the button need not render again for each change. The order
  // matters: a running render is confirmed first, even for someone logged in. A logged-in user
  // then just leaves, and a guest gets the login sheet if it is enabled, or else the sign-up
  // offer. That offer takes a function, so the outputs are counted when it is called.
  function onPress() {
    const state = getState();
    if (selectBubbleLoading(state)) confirmLeavingRender(goBack);
    else if (selectIsLoggedIn(state)) goBack();
    else if (selectEnableLoginSheet(state)) dispatch(setShowLoginSheet(true));
    else
      offerSignUpBeforeLeaving(goBack, () => ({
        from: "Workspace",
        isRenovated: countOutputs() > firstCount,
      }));
  }

  // The modal stays outside the choice between time and button, so the feedback can appear among
  // the results too.
  return (
    <>
      {hideBubbleView ? (
        <TimeTextOfSelectedOutput />
      ) : (
        <Press accessibilityLabel="Back" onPress={onPress} style={styles.area}>
          <View style={styles.pill}>
            <Icon name="chevron-left" size={20} />
          </View>
        </Press>
      )}
      <DidYouLikeItModal {...feedback} />
    </>
  );
}

const styles = createStyles(({ borderRadius }) => ({
  area: view({ width: "50%", alignSelf: "stretch", justifyContent: "center" }),
  pill: view({
    width: 44,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray100,
  }),
}));
