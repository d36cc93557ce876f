// Boards: named collections of pictures. Everybody has a default one.
import { Hono } from "hono";
import { type BackendEnv, type Json, optionalText, readJson, refuse, signedIn } from "../http";
import { storeReference } from "../pictures/incoming";
import { pictureById } from "../projectAccess";
import { addPin, boardsOf, deleteBoards, deletePin, newBoard } from "../stores/boards";

export const boardRoutes = new Hono<BackendEnv>();

boardRoutes.get("/boards", (c) => c.json({ boards: boardsOf(signedIn(c).uid) }));

async function pictureIdOf({ asset_id, image_data }: Json) {
  const unstored = optionalText(image_data);
  return (await (unstored ? storeReference(unstored) : pictureById(asset_id))).id;
}

boardRoutes.post("/board/create", async (c) => {
  const { uid } = signedIn(c);
  const body = await readJson(c);
  const name = optionalText(body.name) ?? refuse(400, "The board needs a name");
  const board = newBoard(name, [await pictureIdOf(body)]);
  board.privacy = body.privacy === "private" ? "private" : "public";
  boardsOf(uid).push(board);
  return c.json({ board });
});

boardRoutes.post("/board/pin/create", async (c) => {
  const { uid } = signedIn(c);
  const body = await readJson(c);
  const board =
    boardsOf(uid).find(({ board_id }) => board_id === body.board_id) ?? refuse(404, "No such board");
  addPin(board, await pictureIdOf(body));
  return c.json({ board });
});

boardRoutes.post("/board/pin/delete", async (c) => {
  const { uid } = signedIn(c);
  const { pin_id } = await readJson(c);
  if (!deletePin(uid, pin_id)) return refuse(404, "No such pin");
  return c.json({ success: true, deleted_pin_id: pin_id });
});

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
