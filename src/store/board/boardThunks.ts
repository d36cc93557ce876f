import type { Board } from "./boardState";
import { service } from "@/core/api/clients";
import { required } from "@/core/utils/required";
import { createAccountThunk } from "../createAppThunk";

export const getBoardsAsyncThunk = createAccountThunk("board/getBoards", async () => {
  const { data } = await service.get<{ boards: Board[] } | undefined>("boards");
  if (!data?.boards) throw new Error("Something went wrong");
  return data.boards;
});

export const deleteBoardsAsyncThunk = createAccountThunk("board/deleteBoards", async (boardIds: string[]) => {
  const { data } = await service.post<{ success?: boolean; deleted_board_ids?: string[] } | undefined>(
    "boards/delete",
    { board_ids: boardIds },
  );
  const { success, deleted_board_ids = [] } = required(data);
  return { success: Boolean(success), boardIds: deleted_board_ids };
});

/** Names for a new board that would start with this picture. */
export const getBoardSuggestions = createAccountThunk(
  "board/getBoardSuggestions",
  async ({ imageId }: { imageId: string }) => {
    const { data } = await service.post<{ board_names?: string[] } | undefined>("copilot/suggest/board", {
      image_id: imageId,
    });
    return required(data?.board_names);
  },
);
