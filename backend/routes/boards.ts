// Boards: named collections of pictures. Everybody has a default one.
import { Hono } from "hono";
import { type BackendEnv, readJson, refuse, signedIn } from "../http";
import { boardsOf, deleteBoards } from "../stores/boards";

export const boardRoutes = new Hono<BackendEnv>();

boardRoutes.get("/boards", (c) => c.json({ boards: boardsOf(signedIn(c).uid) }));

boardRoutes.post("/boards/delete", async (c) => {
  const { uid } = signedIn(c);
  const { board_ids } = await readJson(c);
  if (!Array.isArray(board_ids)) return refuse(400, '"board_ids" must be a list');
  return c.json({ success: true, deleted_board_ids: deleteBoards(uid, board_ids) });
});

boardRoutes.post("/copilot/suggest/board", (c) => {
  signedIn(c);
  return c.json({ board_names: ["Dream Home", "Weekend Projects", "Colours I Love"] });
});
