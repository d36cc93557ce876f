// What the panel's tool has come to: what the canvas shows, what "Save" saves, and what applying the tool keeps.
import { shallowEqual } from "react-redux";
import type { ToolId } from "@/core/api/projectTypes";
import { getFullBase64 } from "@/core/utils/dataUrl";
import { imageUrl, imageUrlFromUnknown } from "@/core/utils/imageUrl";
import { useAppSelector } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import {
  selectCurrentObjectRemovalAsset,
  selectPanelBeforeImageUrl,
  selectPanelSelectedToolId,
  selectUntouchedPicture,
} from "@/store/workspace/panelSelectors";
import type { WorkspacePanel } from "@/store/workspace/panelState";

export type ToolOutcome = {
  /** The canvas's picture; in a comparison, the earlier one. */
  shown?: string;
  /** The later picture of a comparison. Without it there is none. */
  after?: string;
  /** Absent while there is nothing that may be saved. */
  toSave?: string;
  /** Applying makes one of these three the picture of the next tool. Without any the tool cannot be applied. */
  resultId?: string;
  resultUri?: string;
  resultBase64?: string;
};

/** What a tool has other than the style tools. `before` is the latest picture that the tool works on. */
type Rule = (panel: WorkspacePanel, before: string | undefined, state: RootState) => ToolOutcome;

const byView: Rule = ({ paintColor, afterImageId }, before) => ({
  toSave: (paintColor.selectedView === "ai" && afterImageId) || before,
});

const housePaint: Rule = (panel, ...rest) =>
  panel.afterImageId || panel.paintColor.paintHistory.length ? byView(panel, ...rest) : { toSave: undefined };

const upscale: Rule = ({ highRes: { afterImage } }) => ({
  ...(afterImage && { after: imageUrlFromUnknown(afterImage) }),
  toSave: afterImage,
  resultId: undefined,
  resultUri: afterImage,
});

const rules: Partial<Record<ToolId, Rule>> = {
  removeObject(_panel, _before, state) {
    const image = selectCurrentObjectRemovalAsset(state)?.image;
    return { toSave: image, resultId: undefined, resultUri: image };
  },
  paintInterior({ paintWalls }) {
    const base64 = paintWalls.paintHistory.at(-1)?.image;
    const painted = base64 && getFullBase64(base64);
    return { ...(painted && { shown: painted }), toSave: painted, resultId: undefined, resultBase64: base64 };
  },
  paintExterior: (panel, ...rest) => ({
    ...housePaint(panel, ...rest),
    resultId: undefined,
    resultBase64: panel.paintColor.paintHistory.at(-1)?.base64,
  }),
  paintCabinets: housePaint,
  transform: byView,
  highResolution: upscale,
  clarityUpscaler: upscale,
};

export function selectToolOutcome(state: RootState): ToolOutcome {
  const { panel } = state.workspace;
  const before = selectPanelBeforeImageUrl(state);
  const removal = selectCurrentObjectRemovalAsset(state);
  const toolId = selectPanelSelectedToolId(state);
  return {
    shown: before,
    after: panel.afterImageId && imageUrl(panel.afterImageId, "public"),
    toSave: panel.afterImageId || panel.beforeImageId || before,
    resultId: panel.afterImageId,
    ...(toolId && rules[toolId]?.(panel, before, state)),
    ...(removal && { shown: imageUrlFromUnknown(removal.image) }),
  };
}

/** Whether "Save" would save what a tool has made, and not the picture that it was opened on. */
export function selectHasResult(state: RootState) {
  const { toSave } = selectToolOutcome(state);
  const untouched = [undefined, state.workspace.panel.beforeImageId, selectUntouchedPicture(state)];
  return !untouched.includes(toSave);
}

export const useToolOutcome = () => useAppSelector(selectToolOutcome, shallowEqual);
