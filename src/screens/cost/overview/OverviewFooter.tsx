// Download and Save, and with Save the question on leaving.
import { View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/components/keyboard";
import { Row } from "@/components/layout/Row";
import { useOwnScreen } from "@/core/navigation";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { createStyles, view } from "@/theme/createStyles";
import { SaveButton } from "../components/PillButton";
import { DownloadButton } from "./DownloadButton";
import { useSaveEstimate } from "./useSaveEstimate";
import { useUnsavedChanges } from "./useUnsavedChanges";
import type { Visit } from "./visit";

/**
 * Used both for the footer's height and for the space above it; the two have to agree.
 */
const FOOTER_HEIGHT = 76;
/**
 * Milliseconds between a successful save and the closing of the screen.
 */
const LEAVE_DELAY = 100;

/**
 * One `save` serves both the button and the question on leaving, so the two ways of saving cannot
 * drift apart.
 */
export function OverviewFooter({ visit }: { visit: Visit }) {
  const ownScreen = useOwnScreen();
  const { scheduleTimeout } = useManagedTimeouts();
  const { save, isSaving } = useSaveEstimate(visit);
  // Without a project there is nothing to save to: the button is disabled, and useUnsavedChanges
  // is told the same.
  const canSave = Boolean(visit.projectId);
  useUnsavedChanges(save, canSave);

  // The buttons stay under the keyboard: on a small phone they would leave no room for what is typed.
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  // The footer and the inset already take up part of the keyboard's height, so the spacer adds the
  // rest: 336 - 76 - 34 gives 226. With the keyboard closed the sum is negative, and Math.max
  // holds it at 0.
  const covered = useAnimatedStyle(() => ({ height: Math.max(0, keyboard.get() - FOOTER_HEIGHT - bottom) }));

  // Does nothing while a save is running. When save gives a falsy answer the screen stays open,
  // with the edits still at hand.
  const saveAndLeave = async () => {
    if (isSaving || !(await save())) return;
    scheduleTimeout(ownScreen.close, LEAVE_DELAY);
  };

  // The spacer stands above the buttons and not below them: it lifts the content clear of the
  // keyboard and leaves the buttons covered.
  return (
    <>
      <Animated.View style={covered} />
      <Row gap={12} style={styles.footer}>
        <View style={styles.half}>
          <DownloadButton label="Download" visit={visit} />
        </View>
        <View style={styles.half}>
          <SaveButton
            label="Save"
            disabled={!canSave}
            isBusy={isSaving}
            onPress={() => void saveAndLeave()}
          />
        </View>
      </Row>
    </>
  );
}

/**
 * The footer's height is fixed rather than left to its content, because the spacer's sum counts on
 * it.
 */
const styles = createStyles(({ colors, spacing }) => ({
  footer: view({
    height: FOOTER_HEIGHT,
    paddingHorizontal: spacing.xl,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  }),
  half: view({ flex: 1 }),
}));
