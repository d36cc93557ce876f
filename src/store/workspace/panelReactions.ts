// What the tool panel keeps of its requests. A request belongs to the panel it was started in: once that panel was
// cleared, its outcome is dropped.
import type { ActionReducerMapBuilder } from "@reduxjs/toolkit";
import type { PaintResult } from "@/core/api/paintApi";
import type { DominantColor, StyleResult, TransformResult, WallDetection } from "@/core/api/panelToolsApi";
import { runningPanelThunk, type PaintedWall, type PanelHighRes, type WorkspacePanel } from "./panelState";
import { fulfilled, pending, rejected, type Outcome } from "./workspaceActionTypes";
import type { WorkspaceState } from "./workspaceState";

/**
 * Taken from the parameter of `pending`, so a name that `pending` does not accept fails to compile
 * in the calls below.
 */
type Operation = Parameters<typeof pending>[0];
type Reaction<Result, Argument> = (panel: WorkspacePanel, outcome: Outcome<Result, Argument>) => void;

/** Follows one operation from its start to its end. */
function follow<Result = unknown, Argument = unknown>(
  builder: ActionReducerMapBuilder<WorkspaceState>,
  operation: Operation,
  on: {
    /**
     * Runs for each pending action, after the request id is noted. The two handlers below run only
     * if that id is still in the panel when the request ends.
     */
    start?: Reaction<unknown, Argument>;
    success: Reaction<Result, Argument>;
    failure?: (panel: WorkspacePanel) => void;
  },
) {
  // Takes the request off the list and tells whether it was there. The check has to come before
  // the filter, which would remove the evidence. With ["a", "b"] running, the end of "a" leaves
  // ["b"] and gives true; on a cleared panel the list is empty and the answer is false.
  const end = (panel: WorkspacePanel, { meta }: Outcome) => {
    const belongs = panel.runningRequests.includes(meta.requestId);
    panel.runningRequests = panel.runningRequests.filter((id) => id !== meta.requestId);
    return belongs;
  };
  builder
    .addCase(pending(operation), ({ panel }, action: Outcome<unknown, Argument>) => {
      panel.runningRequests.push(action.meta.requestId);
      on.start?.(panel, action);
    })
    .addCase(fulfilled(operation), ({ panel }, action: Outcome<Result, Argument>) => {
      if (end(panel, action)) on.success(panel, action);
    })
    .addCase(rejected(operation), ({ panel }, action: Outcome) => {
      if (end(panel, action)) on.failure?.(panel);
    });
}

function showStyleResult(panel: WorkspacePanel, result: StyleResult) {
  const { originalImageId, newImageId, customMaskId, customStyle } = result;
  panel.beforeImageId = originalImageId;
  panel.afterImageId = newImageId;
  // Only the id changes; the drawn mask in `base64` stays. A result without a mask id also clears
  // the former one.
  panel.customMask.maskId = customMaskId;
  stopProcessing(panel);
  // One entry per style: a later result for the same style overwrites the earlier one. Without a
  // selected style nothing is filed.
  if (panel.selectedStyleId) panel.generationsHistory[panel.selectedStyleId] = { imageId: newImageId };
  if (!customStyle) return;
  // A custom style that is already listed is replaced in place, which keeps the order and the
  // selection. A new one gives -1 here, goes to the end and becomes the selected style.
  const place = panel.customStyles.findIndex((style) => style.id === customStyle.id);
  if (place >= 0) {
    panel.customStyles[place] = customStyle;
  } else {
    panel.customStyles.push(customStyle);
    panel.selectedStyleId = customStyle.id;
  }
}

function stopProcessing(panel: WorkspacePanel) {
  panel.imageProcessing = false;
  // The cancel function lives outside the store, so replacing the panel state does not remove it.
  // It is dropped here because its request has ended.
  runningPanelThunk.abort = undefined;
}

const showHighRes = (panel: WorkspacePanel, { afterImage, beforeRes, afterRes }: PanelHighRes) => {
  // Replaces the whole object, so a field that this result lacks does not keep its value from an
  // earlier one.
  panel.highRes = { loading: false, afterImage, beforeRes, afterRes };
  panel.imageProcessing = false;
};

export function addPanelReactions(builder: ActionReducerMapBuilder<WorkspaceState>) {
  const startProcessing = (panel: WorkspacePanel) => {
    panel.imageProcessing = true;
  };
  follow<StyleResult>(builder, "onPanelStylePressThunk", {
    start: startProcessing,
    success: (panel, { payload }) => showStyleResult(panel, payload),
    failure: stopProcessing,
  });
  follow<PanelHighRes>(builder, "panelClarityUpscalerThunk", {
    start: startProcessing,
    success: (panel, { payload }) => showHighRes(panel, payload),
    failure: stopProcessing,
  });
  follow<PanelHighRes>(builder, "panelHighResThunk", {
    start: ({ highRes }) => {
      highRes.loading = true;
    },
    success: (panel, { payload }) => showHighRes(panel, payload),
    failure: ({ highRes }) => {
      highRes.loading = false;
    },
  });

  follow<PaintResult>(builder, "paintThunk", {
    start: ({ paintColor }) => {
      paintColor.loading = true;
    },
    success: ({ paintColor }, { payload }) => {
      // The newest stroke stands last, which is where `paintThunk` and the painted picture's
      // selector look for it. The brush then takes the size that came back with the stroke.
      paintColor.paintHistory.push(payload);
      paintColor.loading = false;
      paintColor.paintAreaSize = payload.area_size;
    },
    failure: ({ paintColor }) => {
      paintColor.loading = false;
    },
  });
  follow<{ dominantColors: DominantColor[] }>(builder, "findColorsThunk", {
    start: ({ findColors }) => {
      findColors.loading = true;
    },
    success: (panel, { payload: { dominantColors } }) => {
      // The first colour found becomes the selected one; an empty list leaves none selected. A
      // failure also drops the colours of an earlier search.
      panel.findColors = { loading: false, dominantColors, selectedColorId: dominantColors[0]?.colorId };
    },
    failure: (panel) => {
      panel.findColors = { loading: false, dominantColors: [] };
    },
  });
  // Without a failure handler, a failed detection leaves the earlier detection data in place.
  follow<WallDetection>(builder, "detectWallsThunk", {
    success: ({ paintWalls }, { payload }) => {
      paintWalls.detectionData = payload;
    },
  });
  follow<{ image: string; indexesToPaint: PaintedWall[] }, { paintIndex: number }>(
    builder,
    "paintWallsThunk",
    {
      start: ({ paintWalls }, { meta }) => {
        // The wall's index comes from the request's argument, as there is no payload yet. It is
        // wrapped in an object so that wall 0 still counts as loading in a truth test.
        paintWalls.loading = { index: meta.arg.paintIndex };
      },
      success: ({ paintWalls }, { payload }) => {
        paintWalls.loading = undefined;
        paintWalls.paintHistory.push({ image: payload.image, indexes: payload.indexesToPaint });
      },
      failure: ({ paintWalls }) => {
        paintWalls.loading = undefined;
      },
    },
  );

  follow<TransformResult[], { input?: string } | undefined>(builder, "transformThunkWithCustomInput", {
    start: ({ transform }, { meta }) => {
      transform.loading = true;
      // Stored at the start, so the prompt survives a failed request. A run without input keeps
      // the previous prompt.
      if (meta.arg?.input) transform.customInput = meta.arg.input;
    },
    success: ({ transform }, { payload }) => {
      transform.loading = false;
      // Only fills in a missing selection. New results go to the end of the list, so an index
      // chosen earlier still points to the same picture: with two results and 1 selected, two more
      // leave 1 valid.
      transform.selectedResultIndex ??= 0;
      if (transform.selectedOption === "props") transform.didUseProps = true;
      transform.results.push(...payload);
    },
    failure: ({ transform }) => {
      transform.loading = false;
    },
  });
}
