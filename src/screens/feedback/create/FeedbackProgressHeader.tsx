/*
 * Shows how far the flow has come, with a way back and a way out. The position comes in as a prop,
 * while the draft and the closing come from the provider that the steps share. Both buttons are
 * blocked while a post is being submitted.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { askToDiscard } from "@/core/useLeaveQuestion";
import { createStyles, view } from "@/theme/createStyles";
import { useCreateRequest } from "./CreateRequestProvider";
import { hasContent } from "./createRequestReducer";

type FeedbackProgressHeaderProps = {
  /**
   * `currIndex` counts from 0, so 1 is added for show: index 1 of 3 reads "Step 2 of 3" and fills
   * 66.7% of the track.
   */
  stageStatus: { currIndex: number; totalStages: number };
  navigation: { canGoBack: () => boolean; goBack: () => void };
};

export function FeedbackProgressHeader({ stageStatus, navigation }: FeedbackProgressHeaderProps) {
  const { state, actions, closeFlow, isSubmitting } = useCreateRequest();
  const { top } = useSafeAreaInsets();
  // Asked once when the header mounts and then kept, so the arrow does not come or go as the stack
  // changes.
  const [canGoBack] = useState(() => navigation.canGoBack());
  const { currIndex, totalStages } = stageStatus;

  // Clears the draft before closing.
  const discard = () => {
    actions.reset();
    closeFlow();
  };
  // A draft of blanks alone closes without a question; a single screenshot is enough to be asked.
  const close = () => {
    if (!hasContent(state)) return discard();
    askToDiscard("Discard Changes?", "You have unsaved changes. Are you sure you want to close?", discard);
  };

  return (
    <Row gap={12} style={[styles.header, { paddingTop: top + 8 }]}>
      {canGoBack && (
        <IconButton
          icon="chevron-left"
          label="Back"
          iconSize={24}
          disabled={isSubmitting}
          onPress={() => navigation.goBack()}
        />
      )}
      <View
        role="progressbar"
        aria-label={`Step ${currIndex + 1} of ${totalStages}`}
        aria-valuemin={0}
        aria-valuenow={currIndex + 1}
        aria-valuemax={totalStages}
        style={styles.track}
      >
        <View style={[styles.done, { width: `${(100 * (currIndex + 1)) / totalStages}%` }]} />
      </View>
      <IconButton icon="close" label="Close" iconSize={24} disabled={isSubmitting} onPress={close} />
    </Row>
  );
}

const styles = createStyles(({ spacing, colors }) => ({
  header: view({ padding: spacing.sm, backgroundColor: colors.background }),
  track: view({ flex: 1, height: 6, borderRadius: 3, backgroundColor: colors.gray[200] }),
  done: view({ height: 6, borderRadius: 3, backgroundColor: colors.text }),
}));
