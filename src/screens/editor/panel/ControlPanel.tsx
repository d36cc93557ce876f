import type { ReactNode } from "react";
import type { PanelToolId, ToolId } from "@/core/api/projectTypes";
import { useAppSelector } from "@/store/hooks";
import { isPanelWorkspaceConnected, selectPanelSelectedToolId } from "@/store/workspace/panelSelectors";
import { AboveKeyboard } from "../controls/AboveKeyboard";
import { ClarityUpscalerController } from "../controls/ClarityUpscalerController";
import { ColorFinderController } from "../controls/ColorFinderController";
import { PanelStylesList } from "../controls/PanelStylesList";
import { PaintColorSelectionView } from "../paint/PaintColorSelectionView";
import { TransformController } from "../transform/TransformController";
import type { TransformRefs } from "../transform/transformRefs";
import { ConfirmationRow } from "./ConfirmationRow";
import { HighResPanelView } from "./HighResPanelView";
import { RemoveObjectController } from "./RemoveObjectController";
import { ToolInfoToastManager } from "./ToolInfoToastManager";

const styleList = <PanelStylesList avoidEditor />;
const paintColors = <PaintColorSelectionView />;

type Controls = Partial<Record<ToolId, ReactNode>> & Record<Exclude<PanelToolId, "transform">, ReactNode>;

const controls: Controls = {
  replaceSky: styleList,
  landscaping: styleList,
  paintWalls: styleList,
  flooring: styleList,
  roof: styleList,
  removeObject: <RemoveObjectController />,
  paintInterior: paintColors,
  paintExterior: paintColors,
  paintCabinets: paintColors,
  highResolution: <HighResPanelView />,
  clarityUpscaler: <ClarityUpscalerController />,
  findColors: <ColorFinderController />,
};

/** The control of the panel's tool. */
export function ControlPanel(refs: TransformRefs) {
  const toolId = useAppSelector(selectPanelSelectedToolId);
  const isConnected = useAppSelector(isPanelWorkspaceConnected);
  return (
    <AboveKeyboard>
      <ToolInfoToastManager />
      {toolId && controls[toolId]}
      {toolId === "transform" && <TransformController {...refs} />}
      {isConnected && toolId && toolId !== "findColors" && <ConfirmationRow />}
    </AboveKeyboard>
  );
}
