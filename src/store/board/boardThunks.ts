import type { Board } from "./boardState";
import { service } from "@/core/api/clients";
import { createAccountThunk } from "../createAppThunk";

export const getBoardsAsyncThunk = createAccountThunk("board/getBoards", async () => {
  const { data } = await service.get<{ boards: Board[] } | undefined>("boards");
  if (!data?.boards) throw new Error("Something went wrong");
  return data.boards;
});
