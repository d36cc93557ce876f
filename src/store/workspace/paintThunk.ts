// Paints a house front or kitchen cabinets. Each request carries every point painted so far, so the service keeps
// nothing between two of them.
import { compVisionService } from "@/core/api/clients";
import { appendFile } from "@/core/api/filePart";
import { windowWidth } from "@/core/constants";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createAppThunk } from "../createAppThunk";
import { selectPanelSelectedPaintColor } from "./paintSelectors";
import { selectOriginalBeforeImage, selectPanelSelectedToolId } from "./panelSelectors";
import type { PaintResult } from "./panelState";

export type PaintArgs = {
  x?: number;
  y?: number;
  /** Paints the latest points again, in the colour and size chosen by now. */
  useLatestPoints?: boolean;
  /** A local file with the area to wipe. */
  eraseUri?: string;
};

export const paintThunk = createAppThunk(
  "workspace/panel/paint",
  async ({ x, y, useLatestPoints, eraseUri }: PaintArgs, { getState }) => {
    const state = getState();
    const { paintColor, selectedToolId, panelType } = state.workspace.panel;
    const { paintHistory, paintAreaSize } = paintColor;
    if (useLatestPoints ? !paintHistory.length : !x && !y) throw new Error("Something went wrong");

    const earlier = paintHistory.at(-1)?.points ?? [];
    const color = selectPanelSelectedPaintColor(state);
    const fields = {
      points: JSON.stringify([...earlier, x || !earlier.length ? [x, y] : earlier.at(-1)]),
      paintHistory: JSON.stringify(paintHistory),
      color: color && JSON.stringify(color.rgb),
      display_width: windowWidth,
      image_url: selectOriginalBeforeImage(state),
      x,
      y,
      area_size: paintAreaSize,
      tool_id: selectPanelSelectedToolId(state),
    };
    const form = new FormData();
    if (eraseUri) await appendFile(form, "erase_image", eraseUri, "erase_image.jpg");
    for (const [name, value] of Object.entries(fields)) form.append(name, String(value ?? ""));

    const { data: answer } = await compVisionService.post<PaintResult>("/paint", form, {
      expect: { base64: "text", points: "list" },
    });
    trackEvent("tool_used", { tool: selectedToolId, type: panelType });
    return answer;
  },
);
