// Applies or cancels a tool that works on a workspace's result. What is applied becomes the next tool's picture.
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectWorkspaceFormattedImageHeight,
  selectWorkspaceFormattedImageWidth,
} from "@/store/workspace/projectSelectors";
import {
  cancelPanelTool,
  resetPanelPaintHistory,
  setPanelAfterImageId,
  setPanelBeforeImageId,
  setPanelSelectedToolId,
  setPanelTempAsset,
  setPanelTempBeforeImageId,
} from "@/store/workspace/workspaceActions";
import { useToolOutcome } from "./toolOutcome";

export function ConfirmationRow() {
  const dispatch = useAppDispatch();
  // A result comes with an id, or only as a uri or base64 data. Any one of the three enables the
  // apply button.
  const { resultId, resultUri: uri, resultBase64: base64 } = useToolOutcome();
  const width = Number(useAppSelector(selectWorkspaceFormattedImageWidth));
  const height = Number(useAppSelector(selectWorkspaceFormattedImageHeight));

  // Both ways out run this before they change the panel, so the layout change that follows is
  // animated and no wall paint is left behind.
  function leaveTool() {
    animateNextLayout();
    // The walls' paint outlasts its tool, and would show in place of the next one's picture.
    dispatch(resetPanelPaintHistory());
  }

  function onConfirmPress() {
    leaveTool();
    // A result without an id can't be named as the before image. Its data goes into the temp asset
    // together with its size, and the next line then sets the before image id to undefined.
    if (!resultId) dispatch(setPanelTempAsset({ uri, base64, width, height }));
    dispatch(setPanelBeforeImageId(resultId));
    dispatch(setPanelAfterImageId(undefined));
    dispatch(setPanelTempBeforeImageId(undefined));
    // With no tool selected, ControlPanel renders neither a control nor this row, so applying also
    // closes the row.
    dispatch(setPanelSelectedToolId(undefined));
  }

  function onCancelPress() {
    leaveTool();
    dispatch(cancelPanelTool());
  }

  return (
    <Row justify="space-between" style={{ paddingHorizontal: 16, paddingVertical: 8 }}>
      <IconButton icon="x" label="Cancel tool" iconSize={26} onPress={onCancelPress} />
      <IconButton
        icon="check"
        label="Apply tool"
        iconSize={26}
        disabled={!(resultId || uri || base64)}
        onPress={onConfirmPress}
      />
    </Row>
  );
}
