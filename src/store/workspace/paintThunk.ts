// Paints a house front or kitchen cabinets around the points that the user touched.
import { HttpError } from "@/core/api/createClient";
import { paintAtPoints } from "@/core/api/paintApi";
import { showToast } from "@/core/overlays";
import { required } from "@/core/utils/required";
import { createPanelThunk } from "./createPanelThunk";
import { selectPaintLoading, selectPanelSelectedPaintColor } from "./paintSelectors";
import { selectPanelSelectedToolId } from "./panelSelectors";
import { selectRequestPicture, trackToolUse } from "./toolRequests";

type PaintArgs = {
  x?: number;
  y?: number;
  /** Paints the latest points again, in the colour and size chosen by now. */
  useLatestPoints?: boolean;
  /** A picture of the area to wipe. */
  eraseUri?: string;
};

export const paintThunk = createPanelThunk(
  "paintThunk",
  async ({ x, y, useLatestPoints, eraseUri }: PaintArgs, { getState, signal }) => {
    const state = getState();
    const { paintHistory, paintAreaSize } = state.workspace.panel.paintColor;
    if (useLatestPoints ? !paintHistory.length : !x && !y) throw new Error("Something went wrong");

    const earlier = paintHistory.at(-1)?.points ?? [];
    const request = {
      picture: required(selectRequestPicture(state)),
      points: [...earlier, x || !earlier.length ? [x, y] : earlier.at(-1)],
      color: selectPanelSelectedPaintColor(state)?.rgb,
      areaSize: paintAreaSize,
      toolId: selectPanelSelectedToolId(state),
    };
    const answer = await paintAtPoints({ ...request, paintHistory, x, y, eraseUri }, signal);
    trackToolUse(state);
    return answer;
  },
  {
    // A second request would not know of the first one's point, and wipe its paint.
    condition: (_, state) => !selectPaintLoading(state),
    onFailure(error) {
      if (error instanceof HttpError) showToast({ title: "Something went wrong", preset: "error" });
    },
  },
);
