// The editor's top row: the way out, and the way to keep the picture.
import { ActivityIndicator } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { goBack } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { ExtraOptions } from "@/flows/workspace/menu/ExtraOptions";
import { copyImage, downloadImage } from "@/flows/workspace/menu/useImageActions";
import { selectProjectOutputs, selectRenovationGridOutput } from "@/store/bubble/bubbleSelectors";
import { selectEditorActiveImage, selectEditorImageTool } from "@/store/editor/editorSelectors";
import { useAppSelector } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import { selectDisableBubbles } from "@/store/session/remoteConfigSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { colors } from "./colors";
import { type EditorSave, selectHasEdits, useEditorSave } from "./useEditorSave";

/**
 * Matches on the asset's id, so the caller gets the whole output with its `output_id` and
 * `original_asset_id`. The first match wins; without one the result is undefined, which
 * ReplaceOutput has to allow for.
 */
const selectShownOutput = (state: RootState) =>
  selectProjectOutputs(state).find(({ asset }) => asset.asset_id === selectRenovationGridOutput(state));

export function StatusBar() {
  // The store holds the flag the other way round, as a switch that disables bubbles, hence the
  // negation.
  const isBubbleMode = !useAppSelector(selectDisableBubbles);
  // Called once here and not in the two buttons, because the hook also sets up the question asked
  // on leaving. The same flag picks that question and the button below, so the two agree on the
  // mode.
  const save = useEditorSave(isBubbleMode);

  return (
    <Row justify="space-between" style={styles.bar}>
      <IconButton icon="chevron-left" label="Close editor" tone="soft" onPress={goBack} />
      {isBubbleMode ? <ReplaceOutput {...save} /> : <SaveToProject {...save} />}
    </Row>
  );
}

/**
 * Without a picture the button is dimmed but can still be pressed. That press does nothing, since
 * `saveToProject` reads the active image from the store itself and returns when there is none.
 * Only a running save disables the button.
 */
function SaveToProject({ isSaving, saveToProject }: EditorSave) {
  const picture = useAppSelector(selectEditorActiveImage);
  const toolUsed = useAppSelector(selectEditorImageTool);
  const imageActions = {
    // With no picture the `&&` stops before the call, so the menu's actions do nothing instead of
    // passing on an empty reference.
    download: () => picture && downloadImage(picture),
    copy: () => picture && copyImage(picture),
    saveToProject,
  };
  // Serves as the visible text and as the accessibility label, so a screen reader also learns that
  // the save is running.
  const label = isSaving ? "Saving..." : "Save to Project";
  return (
    <Row gap={4}>
      <ExtraOptions
        imageActions={imageActions}
        ownPicture={{ reference: picture, isOfProject: true, toolUsed }}
      />
      <Press
        accessibilityLabel={label}
        accessibilityState={{ busy: isSaving }}
        disabled={isSaving}
        onPress={saveToProject}
        style={[styles.button, !picture && styles.faint]}
      >
        {isSaving && <ActivityIndicator size="small" color={colors.active} />}
        <Text style={styles.label}>{label}</Text>
        {!isSaving && <Icon name="arrow-forward" size={16} color={colors.active} />}
      </Press>
    </Row>
  );
}

/** Among bubbles an edit takes its result's place, and a result that was edited before can be reverted. */
function ReplaceOutput({ isSaving, replaceOutput }: EditorSave) {
  // May be undefined, for example when the shown asset is not among the project's outputs; hence
  // the optional chaining further down.
  const output = useAppSelector(selectShownOutput);
  const hasEdits = useAppSelector(selectHasEdits);
  // Fresh edits win over reverting. A result with an `original_asset_id` and an empty undo stack
  // offers "Revert"; after one step on that same result the button turns to "Save". A result
  // without an original and without steps leaves both flags false, and the button is off.
  const reverts = Boolean(output?.original_asset_id) && !hasEdits;
  const isOff = !reverts && !hasEdits;
  const label = reverts ? "Revert" : "Save";
  // Follows the background: white on the red of `styles.revert`, the dark active colour on the
  // yellow highlight. The spinner takes it too.
  const color = reverts ? "white" : colors.active;

  // Saving starts at once, while a revert goes through a dialog first, because it gives up the
  // edits already stored in the result. The same `replace` serves both paths and differs only in
  // the `reverts` flag it hands on.
  function onPress() {
    const replace = () => replaceOutput(output?.output_id ?? "", reverts);
    if (!reverts) return replace();
    showDialog({
      title: "Revert to Original",
      message: "Revert to original will remove all edits made to this photo.",
      buttons: [
        { text: "Cancel", style: "cancel" },
        { text: "Revert", style: "destructive", onPress: replace },
      ],
    });
  }

  return (
    <Press
      accessibilityLabel={label}
      accessibilityState={{ busy: isSaving }}
      disabled={isOff}
      onPress={onPress}
      style={[styles.button, reverts && styles.revert, isOff && styles.off]}
    >
      {isSaving ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <Text style={[styles.label, { color }]}>{label}</Text>
      )}
    </Press>
  );
}

/**
 * `revert` and `off` come after `button` in the style arrays, so their values win over the base
 * ones.
 */
const styles = createStyles((theme) => ({
  bar: view({ height: 56, paddingHorizontal: theme.spacing.base }),
  button: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 40,
    paddingHorizontal: theme.spacing.lg,
    borderRadius: theme.borderRadius.full,
    backgroundColor: colors.highlight,
  }),
  revert: view({ backgroundColor: theme.colors.error[600] }),
  faint: view({ opacity: 0.5 }),
  off: view({ opacity: 0.4 }),
  label: text({ ...theme.textVariants.sm, fontFamily: theme.fontFamily.semibold, color: colors.active }),
}));
