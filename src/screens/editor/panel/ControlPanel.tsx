/*
 * Renders the control that belongs to the panel's selected tool, above the keyboard. The tool id
 * from the store decides everything: style tools share one list, transform gets the refs handed in
 * by the parent, and the others are looked up in a table. With no tool selected, only the toast
 * manager is left. The row to apply or cancel joins in when the panel is connected to a workspace,
 * except for the color finder.
 */
import type { ReactNode } from "react";
import type { PanelToolId, StyleToolId, ToolId } from "@/core/api/projectTypes";
import { useAppSelector } from "@/store/hooks";
import {
  isPanelWorkspaceConnected,
  isStyleTool,
  selectPanelSelectedToolId,
} from "@/store/workspace/panelSelectors";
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

/**
 * One element serves three paint tools, so React keeps the view mounted, with its local state,
 * when the tool changes from one of them to another.
 */
const paintColors = <PaintColorSelectionView />;

/**
 * The partial half lets the table be indexed with any tool id. The other half makes an entry
 * compulsory for each panel tool that is neither a style tool nor transform, so a new one without
 * a control fails to compile.
 */
type Controls = Partial<Record<ToolId, ReactNode>> &
  Record<Exclude<PanelToolId, StyleToolId | "transform">, ReactNode>;

const controls: Controls = {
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
      {isStyleTool(toolId) ? <PanelStylesList avoidEditor /> : toolId && controls[toolId]}
      {toolId === "transform" && <TransformController {...refs} />}
      {isConnected && toolId && toolId !== "findColors" && <ConfirmationRow />}
    </AboveKeyboard>
  );
}
