/*
 * Keeps one of the project's pictures current and offers the ways to change it. The current id
 * lives in the store, and the arrows, the strip, the mount and the deletion effect all set it
 * through the same action. The place in the list and the state of the buttons are worked out anew
 * from it on each render.
 */
import { useEffect } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectInputImageId,
  selectWorkspaceOutputImages,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import { setRenovationGridCurrentOutput } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { OPACITIES } from "@/theme/constants";
import { openInViewer } from "../../shared/openInViewer";
import { PillButton } from "../PillButton";
import { OutputStrip } from "./OutputStrip";

/** The strip of results, under the arrows that step through it and the way into the editor. */
export function WorkspaceV3ImageOutputs() {
  const dispatch = useAppDispatch();
  const outputs = useAppSelector(selectWorkspaceOutputImages);
  const currentId = useAppSelector(selectWorkspaceRenovationGridOutput);
  const inputId = useAppSelector(selectInputImageId);
  const place = outputs.findIndex(({ imageId }) => imageId === currentId);
  const newestId = outputs[0]?.imageId;
  const choose = (imageId?: string) => void dispatch(setRenovationGridCurrentOutput(imageId));

  // On mount the newest result replaces whatever was current; without results the choice is left
  // as it is.
  useOnMount(() => {
    if (newestId) choose(newestId);
  });

  // A deleted result must not stay the one that is saved, edited and rendered from.
  const isDeleted = Boolean(currentId) && currentId !== inputId && place < 0;
  // This settles after one dispatch: the newest result is found in the list, and with no results
  // left the id becomes undefined, which stands for the project's own picture.
  useEffect(() => {
    if (isDeleted) dispatch(setRenovationGridCurrentOutput(newestId));
  }, [dispatch, isDeleted, newestId]);

  const onEditPress = () => dispatch(openInViewer({ resultId: currentId, viewerImageId: inputId }));

  // The neighbours need no range checks, since an index outside the list gives undefined and
  // disables the arrow. With the original current, `place` is -1: "previous" reads index -2 and
  // rests, while "next" reads index 0, the newest result.
  const arrow = (icon: "undo" | "redo", label: string, target?: { imageId: string }) => (
    <IconButton
      icon={icon}
      label={label}
      iconSize={24}
      disabled={!target}
      onPress={() => choose(target?.imageId)}
      style={!target && styles.disabled}
    />
  );

  return (
    <View>
      <Row justify="center" gap={20} style={styles.controls}>
        {arrow("undo", "Previous result", outputs[place - 1])}
        <PillButton
          icon="grid-outline"
          label="Edit Result"
          disabled={!currentId}
          onPress={onEditPress}
          style={!currentId && styles.disabled}
        />
        {arrow("redo", "Next result", outputs[place + 1])}
      </Row>
      <OutputStrip outputs={outputs} currentId={currentId} onChoose={choose} />
    </View>
  );
}

const styles = createStyles(({ spacing }) => ({
  controls: view({ paddingTop: spacing.sm, paddingBottom: spacing.xs2 }),
  disabled: view({ opacity: OPACITIES.disabled }),
}));
