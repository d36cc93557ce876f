// What the requests of all tools share: which picture they take, and how their use is reported.
import type { ToolPicture } from "@/core/api/toolPicture";
import { localFiles } from "@/core/device/files";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { selectEditorActiveImage } from "../editor/editorSelectors";
import type { EditorUndoEntry } from "../editor/editorState";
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
  const pictureOf = (entry?: EditorUndoEntry) => (entry ? entry.payload.imageUri : initialImage?.uri);

  const firstPaint = stack.undo.findIndex(({ type }) => type === "paintInterior");
  if (use === "walls" && firstPaint >= 0) return pictureOf(stack.undo[firstPaint - 1]);

  if (use === "style" && stack.undo.at(-1)?.type === "style_update") {
    const unstyled = pictureOf(stack.undo.findLast(({ type }) => type !== "style_update"));
    // The address of a stored picture ends in its id.
    return unstyled?.startsWith("data:") ? unstyled : unstyled?.split("/").at(-1);
  }
  return selectEditorActiveImage(state);
}

export const trackToolUse = ({ workspace: { panel } }: RootState, tool = panel.selectedToolId) =>
  trackEvent("tool_used", { tool, type: panel.panelType });
