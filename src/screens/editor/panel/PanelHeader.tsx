/*
 * Draws the bar above the picture, with a back button, the title and a save button, for a whole
 * project as well as for a single tool's picture. The `from` prop and the panel's connection
 * decide where back leads and which picture is saved. Saving goes through SaveButton, which stores
 * the picture on the device, remembers it as kept, and then opens the screen that follows a save.
 * The same remembered value decides whether leaving has to ask about an unsaved result.
 */
import { useState } from "react";
import { View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { ToolId } from "@/core/api/projectTypes";
import { recordClick } from "@/core/appActions/recordClick";
import { resetHelpers } from "@/core/device/flags";
import { saveImage } from "@/core/device/useSaveImage";
import { goBack, navigate, openTab, useOwnScreen } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { askToDiscardResult, useLeaveQuestion } from "@/core/useLeaveQuestion";
import { useAppSelector, useAppStore } from "@/store/hooks";
import {
  isPanelWorkspaceConnected,
  selectOriginalBeforeImage,
  selectPanelBeforeImageId,
  selectPanelBeforeImageUrl,
  selectPanelSelectedToolId,
  selectPanelTitle,
} from "@/store/workspace/panelSelectors";
import { selectInputImageId, selectWorkspaceRenovationGridOutput } from "@/store/workspace/projectSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";
import { closeHints } from "../hintToasts";
import { selectHasResult, useToolOutcome } from "./toolOutcome";
import { useWorkspaceBack } from "@/flows/workspace/useWorkspaceBack";

/** The tools whose latest picture is the panel's before image. */
const toolsThatWorkInPlace: ToolId[] = ["paintInterior", "paintExterior", "paintCabinets", "transform"];

const goHome = () => openTab("Home");

function onTutorialPress() {
  trackEvent("workspace_tutorial_clicked");
  recordClick("tutorial_click");
  navigate("WorkspaceHelpScreen");
}

/** `from`: "workspace" when it stands over a project, and not over a tool's picture. */
export function PanelHeader({ from }: { from?: string }) {
  const title = useAppSelector(selectPanelTitle);
  const isConnected = useAppSelector(isPanelWorkspaceConnected);
  const backPressOnWorkspace = useWorkspaceBack();
  const isWorkspace = from === "workspace";
  // A connected panel returns to the screen below it, while one without a workspace leads to the
  // Home tab. Over a project neither applies, as `useWorkspaceBack` supplies the handler.
  const leavePanel = isConnected ? goBack : goHome;

  return (
    <Row style={styles.header}>
      <Row style={styles.side}>
        <IconButton
          icon="chevron-left"
          label="Back"
          iconSize={24}
          onPress={isWorkspace ? backPressOnWorkspace : leavePanel}
        />
        {isWorkspace && (
          <Press accessibilityLabel="Help" onPress={onTutorialPress}>
            <AnimationView source={Animations.Help} style={styles.help} />
          </Press>
        )}
      </Row>
      <Text role="heading" aria-level={1} numberOfLines={1} onLongPress={resetHelpers} style={styles.title}>
        {title}
      </Text>
      <View style={[styles.side, styles.right]}>
        <SaveButton isWorkspace={isWorkspace} />
      </View>
    </Row>
  );
}

function SaveButton({ isWorkspace }: { isWorkspace: boolean }) {
  const store = useAppStore();
  const { isInFront } = useOwnScreen();
  const toolId = useAppSelector(selectPanelSelectedToolId);
  const gridOutput = useAppSelector(selectWorkspaceRenovationGridOutput);
  const { toSave } = useToolOutcome();
  const [isSaving, setIsSaving] = useState(false);
  /** What the tool was opened on, and then what was saved last. */
  const [kept, setKept] = useState(toSave);
  // Leaving asks only when there is a result that differs from `kept`. Opened on picture A, `kept`
  // is A; a result B makes leaving ask, saving B stops that, and a further result C makes it ask
  // again.
  useLeaveQuestion(useAppSelector(selectHasResult) && toSave !== kept, askToDiscardResult);
  // A project with no tool open saves its grid output. As soon as a tool is selected, its own
  // outcome is saved instead.
  const savedImageId = isWorkspace && !toolId ? gridOutput : toSave;

  async function onSavePress(picture: string) {
    // The state is read before the wait, so the details passed on belong to the picture that was
    // pressed, even if the store changes during the save.
    const state = store.getState();
    setIsSaving(true);
    const isSaved = await saveImage(picture);
    setIsSaving(false);
    // A save that didn't succeed leaves `kept` as it was, so leaving still asks about the result.
    if (!isSaved) return;
    setKept(picture);
    // The user may have moved to another screen during the save. The picture counts as kept by
    // then, but AfterSaveScreen must not open on top of where they are now.
    if (!isInFront()) return;
    closeHints();
    // For tools that work in place, the before image already is the latest picture, so its url can
    // be passed along. Other tools get undefined here, and with no tool at all `savedImageUrl`
    // falls back to the picture itself.
    const worked =
      toolId && toolsThatWorkInPlace.includes(toolId) ? selectPanelBeforeImageUrl(state) : undefined;
    navigate("AfterSaveScreen", {
      savedImageId: picture,
      originalImageId:
        isWorkspace || isPanelWorkspaceConnected(state)
          ? selectInputImageId(state)
          : selectPanelBeforeImageId(state),
      originalBeforeImageUrl: selectOriginalBeforeImage(state),
      savedImageUrl: toolId ? worked : picture,
      toolUsed: toolId,
    });
  }

  return (
    <Button
      label="Save"
      icon="download"
      size="sm"
      variant="neutral"
      disabled={!savedImageId}
      loading={isSaving}
      onPress={() => savedImageId && void onSavePress(savedImageId)}
      style={styles.save}
    />
  );
}

/**
 * Both sides grow from a basis of zero, so they share equally what the title leaves and keep it
 * near the middle, whatever buttons they hold. The minimum of 88 stops a long title from squeezing
 * them.
 */
const styles = createStyles(({ spacing, textVariants, fontFamily, borderRadius }) => ({
  header: view({ minHeight: 56, gap: spacing.xs, paddingLeft: spacing.sm, paddingRight: spacing.base }),
  side: view({ flexGrow: 1, flexBasis: 0, minWidth: 88 }),
  right: view({ alignItems: "flex-end" }),
  help: view({ width: 28, height: 28 }),
  title: text({
    flexShrink: 1,
    ...textVariants.lg,
    fontFamily: fontFamily.semibold,
    color: uiKitTheme.colors.blue[600],
  }),
  save: view({ borderRadius: borderRadius.full }),
}));
