/*
 * Sends the requests about boards and unwraps each reply into the value that the fulfilled action
 * carries. The posting helpers check against one shared board shape, so replies with a whole board
 * are held to the same rule. Thunks that save a picture or remove a member read part of their
 * input from the store when they run, so the selection must be set before they are dispatched.
 * Listing boards and suggesting names use the plain account thunk; the others go through
 * `createBoardThunk`, which keeps the server's own words when it refuses.
 */
import type { Board, BoardPin, CollaboratorRole } from "@/core/api/boardTypes";
import { service } from "@/core/api/clients";
import { keepGood, keepGoodParts, optional, type Shape } from "@/core/api/shape";
import { createAccountThunk } from "../createAppThunk";
import type { BoardState } from "./boardState";
import { createBoardThunk } from "./createBoardThunk";

/**
 * A board needs an id and a name as text, while its pins and members may be absent.
 */
const boardShape: Shape = {
  board_id: "text",
  name: "text",
  pins: optional(keepGoodParts("record")),
  members: optional(keepGoodParts({ role: "text" })),
};

/**
 * Stands apart from its thunk, so the list can also be loaded without dispatching an action.
 */
export async function loadBoards() {
  const { data } = await service.get<{ boards: Board[] }>("boards", {
    expect: { boards: keepGood(boardShape) },
  });
  return data.boards;
}

export const getBoardsAsyncThunk = createAccountThunk("board/getBoards", loadBoards);

export const deleteBoardsAsyncThunk = createBoardThunk("board/deleteBoards", async (boardIds: string[]) => {
  const { data } = await service.post<{ success: true; deleted_board_ids?: string[] }>(
    "boards/delete",
    { board_ids: boardIds },
    { expect: { success: "true" } },
  );
  // The reply may confirm success without naming the boards. The list is then empty instead of
  // repeating the requested ids, so `boardIds` holds only what the server listed.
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
export const createBoardAsyncThunk = createBoardThunk(
  "board/create",
  (board: { name: string; privacy: "public" | "private" }, { getState }) =>
    postForBoard("board/create", { ...selectedPicture(getState().board), ...board }),
);

/** Puts the selected picture on a board. */
export const createPinAsyncThunk = createBoardThunk(
  "board/addAsset",
  ({ boardId, metadata }: { boardId: string; metadata?: BoardPin["metadata"] }, { getState }) => {
    const { board, bubble } = getState();
    // Outside a project this is `false`, and spreading `false` adds no keys. Inside one, the
    // output is looked up by the selected asset: with `a1` selected and an entry whose output `o7`
    // has asset `a1`, `project_output_id` becomes `o7`. An entry that is still rendering may have
    // no output, hence the optional steps.
    const origin = board.source === "project" && {
      project_output_id: bubble.projectOutputsWithExtras.find(
        ({ output }) => output?.asset.asset_id === board.selectedAssetId,
      )?.output?.output_id,
      project_id: bubble.project?.project_id,
    };
    // `source` and the origin come after the caller's metadata, so they win over keys of the same
    // name.
    return postForBoard("board/pin/create", {
      board_id: boardId,
      ...selectedPicture(board),
      metadata: { ...metadata, source: board.source, ...origin },
    });
  },
);

/**
 * The request goes by the pin's id alone; `boardId` is not sent.
 */
export const deletePinAsyncThunk = createBoardThunk(
  "board/deletePin",
  async ({ pin }: { boardId: string; pin?: BoardPin }) => {
    // Without a pin nothing is sent and the result is `undefined`, so a reader of the result has
    // to allow for that.
    if (!pin) return undefined;
    const { data } = await service.post<{ success: true; deleted_pin_id?: string }>(
      "board/pin/delete",
      { pin_id: pin.pin_id },
      { expect: { success: "true" } },
    );
    return { success: data.success, pinId: data.deleted_pin_id ?? "" };
  },
);

export const deletePinsAsyncThunk = createBoardThunk(
  "board/deletePins",
  async ({ pinIds }: { pinIds: string[]; boardId: string }) => {
    const { data } = await service.post<{ success: true; pin_ids?: string[] }>(
      "board/pins/delete",
      { pin_ids: pinIds },
      { expect: { success: "true" } },
    );
    return { success: data.success, deletedPinIds: data.pin_ids ?? [] };
  },
);

export const getBoardAsyncThunk = createBoardThunk(
  "board/getBoard",
  async ({ boardId }: { boardId: string }) => {
    const { data } = await service.get<{ board: Board }>(`board/${boardId}`, {
      expect: { board: boardShape },
    });
    return data.board;
  },
);

export const deleteBoardAsyncThunk = createBoardThunk("board/delete", async ({ board_id }: Board) => {
  const { data } = await service.post<{ success: true; deleted_board_id?: string }>(
    "board/delete",
    { board_id },
    { expect: { success: "true" } },
  );
  return { success: data.success, boardId: data.deleted_board_id ?? "" };
});

/**
 * These endpoints nest the board one level deeper than `postForBoard` expects, under
 * `updated_board`. `also` adds checks beside it: removing a member demands `success` there, a
 * plain update does not.
 */
async function postForUpdate(path: string, body: object, also?: Record<string, Shape>) {
  const { data } = await service.post<{ updated_board: { board: Board } }>(path, body, {
    expect: { updated_board: { board: boardShape }, ...also },
  });
  return data.updated_board.board;
}

/**
 * Either the name, with or without a description, or the permission; a description alone does not
 * fit.
 */
type BoardChange = { name: string; description?: string } | { collaboratorPermission: CollaboratorRole };

export const updateBoardAsyncThunk = createBoardThunk(
  "board/update",
  (change: { boardId: string } & BoardChange) =>
    postForUpdate("boards/update", { board_id: change.boardId, ...change }),
);

/**
 * The board is the one selected at dispatch, not an argument. A selection has to exist, as its id
 * becomes part of the path.
 */
export const removeBoardMemberAsyncThunk = createBoardThunk(
  "board/removeBoardMember",
  ({ userId }: { userId: string }, { getState }) =>
    postForUpdate(
      `board/${getState().board.selectedBoardId}/members/remove`,
      { user_id: userId },
      { success: "true" },
    ),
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
      { expect: { board_names: keepGood("text") } },
    );
    return data.board_names;
  },
);
