// Boards: named collections of pictures. Every call checks what the asker is on the board.
import { Hono } from "hono";
import type { BoardRole } from "@/core/api/boardTypes";
import { type Ask, type BackendEnv, type Json, optionalText, readJson, refuse, signedIn } from "../http";
import { storeReference } from "../pictures/incoming";
import { findPicture } from "../pictures/pictureStore";
import { recognise } from "../pictures/recognise";
import { pictureById } from "../projectAccess";
import {
  addBoard,
  addPin,
  boardFor,
  boardsOf,
  deleteBoards,
  deletePin,
  newInvitation,
  removeCollaborator,
  roleOn,
  type StoredBoard,
  touch,
} from "../stores/boards";

/**
 * Serves boards with their pins, members and invitations. A call on an existing board goes through
 * boardTo, which looks among the asker's own boards and checks the role there before anything
 * changes. Handlers then alter the stored board directly or through the store's functions, and
 * answer with the form that boardFor makes for this user. Where several things are deleted at
 * once, all of them are checked before the first one goes.
 */
export const boardRoutes = new Hono<BackendEnv>();

/**
 * The roles are nested: an owner holds all three rights, an editor may look and pin, a viewer may
 * only look.
 */
const rights: Record<"look" | "pin" | "manage", { roles: BoardRole[]; refusal: string }> = {
  look: { roles: ["owner", "editor", "viewer"], refusal: "" },
  pin: { roles: ["owner", "editor"], refusal: "You can only view this board." },
  manage: { roles: ["owner"], refusal: "Only the board's owner can do this." },
};

/** A board of which the user is no member looks like one that does not exist. */
function boardTo(right: keyof typeof rights, c: Ask, boardId: unknown) {
  const { uid } = signedIn(c);
  // The id comes unchecked from a body or path. The strict comparison lets a missing or wrongly
  // typed id match nothing, so it ends in the 404 too.
  const board =
    boardsOf(uid).find(({ board_id }) => board_id === boardId) ??
    refuse(404, "This board is no longer available.");
  const { roles, refusal } = rights[right];
  return roles.includes(roleOn(board, uid)!) ? board : refuse(403, refusal);
}

const shown = (c: Ask, board: StoredBoard) => ({ board: boardFor(signedIn(c).uid, board) });

const listOf = (value: unknown, name: string): unknown[] =>
  Array.isArray(value) ? value : refuse(400, `"${name}" must be a list`);

/**
 * Trimming serves the check only: a name of mere spaces is refused, while " Attic " is kept with
 * its spaces.
 */
const nameOf = ({ name }: Json) =>
  optionalText(name)?.trim() ? (name as string) : refuse(400, "The board needs a name.");

/**
 * Image data wins when both fields are sent; asset_id is looked at only without it.
 */
async function pictureIdOf({ asset_id, image_data }: Json) {
  const unstored = optionalText(image_data);
  return (await (unstored ? storeReference(unstored) : pictureById(asset_id))).id;
}

boardRoutes.get("/boards", (c) => {
  const { uid } = signedIn(c);
  return c.json({ boards: boardsOf(uid).map((board) => boardFor(uid, board)) });
});

boardRoutes.get("/board/:id", (c) => c.json(shown(c, boardTo("look", c, c.req.param("id")))));

boardRoutes.post("/board/create", async (c) => {
  const { uid } = signedIn(c);
  const body = await readJson(c);
  // Arguments are evaluated from left to right, so a request without a name is refused before its
  // picture gets stored.
  const board = addBoard(uid, nameOf(body), [await pictureIdOf(body)]);
  if (body.privacy === "private") board.privacy = "private";
  return c.json(shown(c, board));
});

boardRoutes.post("/boards/update", async (c) => {
  const body = await readJson(c);
  const board = boardTo("manage", c, body.board_id);
  // An absent permission keeps the present one. Null does not trigger the default, so it is
  // refused below.
  const { collaboratorPermission: role = board.collaborator_role } = body;
  if (role !== "editor" && role !== "viewer") return refuse(400, "No such permission");
  // The role has passed its check by now and nameOf refuses before it assigns, so a refused update
  // leaves the board as it was.
  if ("name" in body) board.name = nameOf(body);
  if (typeof body.description === "string") board.description = body.description;
  board.collaborator_role = role;
  touch(board);
  return c.json({ updated_board: shown(c, board) });
});

boardRoutes.post("/board/pin/create", async (c) => {
  const body = await readJson(c);
  // The right is checked before pictureIdOf runs, so that a viewer's upload is not stored.
  const board = boardTo("pin", c, body.board_id);
  addPin(board, await pictureIdOf(body));
  return c.json(shown(c, board));
});

/** All of them, or none. */
function deletePins(c: Ask, pinIds: unknown[]) {
  const boards = boardsOf(signedIn(c).uid);
  // Resolves every pin to its board before the first deletion. A pin on none of the asker's boards
  // gives 404, one on a board they can only view gives 403, and either leaves all pins in place.
  const holders = pinIds.map((pinId) => {
    const holder = boards.find(({ pins }) => pins.some(({ pin_id }) => pin_id === pinId));
    return boardTo("pin", c, holder?.board_id ?? refuse(404, "This idea is no longer on the board."));
  });
  // Boards and pin ids share their positions: for the ids [a, b], holders[1] is the board of b.
  // Two pins of one board list it twice.
  holders.forEach((board, index) => deletePin(board, pinIds[index]));
}

boardRoutes.post("/board/pin/delete", async (c) => {
  const { pin_id } = await readJson(c);
  deletePins(c, [pin_id]);
  return c.json({ success: true, deleted_pin_id: pin_id });
});

boardRoutes.post("/board/pins/delete", async (c) => {
  const { pin_ids } = await readJson(c);
  deletePins(c, listOf(pin_ids, "pin_ids"));
  return c.json({ success: true, pin_ids });
});

function deletable(c: Ask, boardId: unknown) {
  const board = boardTo("manage", c, boardId);
  return board.is_default ? refuse(400, "Your default board cannot be deleted.") : board;
}

boardRoutes.post("/board/delete", async (c) => {
  const { board_id } = await readJson(c);
  deleteBoards([deletable(c, board_id)]);
  return c.json({ success: true, deleted_board_id: board_id });
});

boardRoutes.post("/boards/delete", async (c) => {
  const { board_ids } = await readJson(c);
  // The map checks every id before deleteBoards is called, so a single default or foreign board in
  // the list keeps all of them.
  deleteBoards(listOf(board_ids, "board_ids").map((id) => deletable(c, id)));
  return c.json({ success: true, deleted_board_ids: board_ids });
});

boardRoutes.get("/boards/:id/members", (c) =>
  c.json({ members: shown(c, boardTo("look", c, c.req.param("id"))).board.members }),
);

boardRoutes.post("/board/:id/members/remove", async (c) => {
  const board = boardTo("manage", c, c.req.param("id"));
  const { user_id } = await readJson(c);
  if (!board.collaboratorIds.some((uid) => uid === user_id))
    return refuse(404, "This person is no collaborator of the board.");
  removeCollaborator(board, user_id);
  return c.json({ success: true, updated_board: shown(c, board) });
});

boardRoutes.post("/boards/:id/invite", (c) => {
  const board = boardTo("manage", c, c.req.param("id"));
  if (signedIn(c).isAnonymous) return refuse(403, "Sign in to invite collaborators.");
  const link = `${new URL(c.req.url).origin}/invitations/${newInvitation(board)}`;
  // The link comes first: the app copies the first address, and a board's name may hold another.
  return c.json({
    invitationId: `Join me at ${link} and collect ideas on "${board.name}".`,
  });
});

boardRoutes.post("/copilot/suggest/board", async (c) => {
  signedIn(c);
  const picture = await findPicture(optionalText((await readJson(c)).image_id) ?? "");
  // Without a picture or a recognised room this stays empty and "Weekend Projects" is offered; a
  // room named "Kitchen" gives "Kitchen Ideas".
  const room = picture && (await recognise(picture, "interior"))?.scene.name;
  return c.json({
    board_names: ["Dream Home", room ? `${room} Ideas` : "Weekend Projects", "Colors I Love"],
  });
});
