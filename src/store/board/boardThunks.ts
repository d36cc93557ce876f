import type { Board, BoardPin, BoardState } from "./boardState";
import { service } from "@/core/api/clients";
import { optional, type Shape } from "@/core/api/shape";
import { createAccountThunk } from "../createAppThunk";

const boardShape: Shape = { board_id: "text", pins: optional(["record"]) };

export const getBoardsAsyncThunk = createAccountThunk("board/getBoards", async () => {
  const { data } = await service.get<{ boards: Board[] }>("boards", { expect: { boards: [boardShape] } });
  return data.boards;
});

export const deleteBoardsAsyncThunk = createAccountThunk("board/deleteBoards", async (boardIds: string[]) => {
  const { data } = await service.post<{ success: true; deleted_board_ids?: string[] }>(
    "boards/delete",
    { board_ids: boardIds },
    { expect: { success: "true" } },
  );
  return { success: data.success, boardIds: data.deleted_board_ids ?? [] };
});

/** A picture that is not stored yet travels whole. */
const selectedPicture = ({ selectedAssetId, source }: BoardState) => ({
  asset_id: selectedAssetId,
  ...((source === "create_space" || source === "old_workspace") && { image_data: selectedAssetId }),
});

async function postForBoard(path: string, body: object) {
  const { data } = await service.post<{ board: Board }>(path, body, { expect: { board: boardShape } });
  return data.board;
}

/** A new board that holds the selected picture. */
export const createBoardAsyncThunk = createAccountThunk(
  "board/create",
  (board: { name: string; privacy: "public" | "private" }, { getState }) =>
    postForBoard("board/create", { ...selectedPicture(getState().board), ...board }),
);

/** Puts the selected picture on a board. */
export const createPinAsyncThunk = createAccountThunk(
  "board/addAsset",
  ({ boardId, metadata }: { boardId: string; metadata?: BoardPin["metadata"] }, { getState }) => {
    const { board, bubble } = getState();
    const origin = board.source === "project" && {
      project_output_id: bubble.projectOutputsWithExtras.find(
        ({ output }) => output?.asset.asset_id === board.selectedAssetId,
      )?.output?.output_id,
      project_id: bubble.project?.project_id,
    };
    return postForBoard("board/pin/create", {
      board_id: boardId,
      ...selectedPicture(board),
      metadata: { ...metadata, source: board.source, ...origin },
    });
  },
);

export const deletePinAsyncThunk = createAccountThunk(
  "board/deletePin",
  async ({ pin }: { boardId: string; pin?: BoardPin }) => {
    if (!pin) return undefined;
    const { data } = await service.post<{ success: true; deleted_pin_id?: string }>(
      "board/pin/delete",
      { pin_id: pin.pin_id },
      { expect: { success: "true" } },
    );
    return { success: data.success, pinId: data.deleted_pin_id ?? "" };
  },
);

/** Names for a new board that would start with this picture. */
export const getBoardSuggestions = createAccountThunk(
  "board/getBoardSuggestions",
  async ({ imageId }: { imageId: string }) => {
    const { data } = await service.post<{ board_names: string[] }>(
      "copilot/suggest/board",
      {
        image_id: imageId,
      },
      { expect: { board_names: ["text"] } },
    );
    return data.board_names;
  },
);
