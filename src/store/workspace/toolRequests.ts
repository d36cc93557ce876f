// What the requests of all tools share: which picture they take, and how their use is reported.
import type { ToolPicture } from "@/core/api/toolPicture";
import { localFiles } from "@/core/device/files";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { selectEditorActiveImage } from "../editor/editorSelectors";
import type { RootState } from "../rootState";
import { selectCurrentObjectRemovalAsset } from "./panelSelectors";

/**
 * "style" and "walls" replace their own earlier results, and "removal" goes on from its own. Every other tool takes the
 * picture as it is.
 */
export type PictureUse = "style" | "walls" | "removal" | "plain";

export function selectRequestPicture(state: RootState, use: PictureUse = "plain"): ToolPicture | undefined {
  if (state.editor.initialImage) return asReference(editorPicture(state, use));
  const removal = use === "removal" ? selectCurrentObjectRemovalAsset(state) : undefined;
  const { beforeImageId, tempAsset } = state.workspace.panel;
  const { uri, base64 } = tempAsset ?? {};
  if (removal || beforeImageId) return asReference(removal?.image ?? beforeImageId);
  // A file's path means nothing to a service.
  if (uri && (base64 || localFiles.isLocal(uri))) return { file: uri, base64 };
  return base64 ? { base64 } : asReference(uri);
}

const asReference = (reference: string | undefined) => (reference ? { reference } : undefined);

function editorPicture(state: RootState, use: PictureUse) {
  const { initialImage, stack } = state.editor;
  const newest = stack.undo.at(-1);
  if (use === "walls" && newest?.type === "paintInterior") return newest.payload.unpainted;
  if (use !== "style" || newest?.type !== "style_update") return selectEditorActiveImage(state);
  const base = stack.undo.findLast(({ type }) => type !== "style_update");
  const picture = base ? base.payload.imageUri : initialImage?.uri;
  // The address of a stored picture ends in its id.
  return picture?.startsWith("data:") ? picture : picture?.split("/").at(-1);
}

export const trackToolUse = ({ workspace: { panel } }: RootState, tool = panel.selectedToolId) =>
  trackEvent("tool_used", { tool, type: panel.panelType });
