// The assistant, descriptions and the shop, as the app meets them.
import type { ChatMessage } from "@/core/api/chatTypes";
import type { DetectedObject, Product } from "@/core/api/productSearchApi";
import { ideaOf } from "../pictures/imagine";
import { newTestAccount, type TestAccount } from "../testAccount";

/**
 * Posts a message as the form the route expects, with the payload as a JSON string in one field.
 */
function send(account: TestAccount, payload: object, more: Record<string, string> = {}) {
  const form = new FormData();
  // The extra fields are spread last, so a test can replace `chat_id` as well as add
  // `userAssetId`.
  for (const [name, value] of Object.entries({ chat_id: "one", payload: JSON.stringify(payload), ...more }))
    form.append(name, value);
  return account.post("main/designergpt/v2/message", form);
}

test("a picture is answered with a picture, and its chat is listed for its owner only", async () => {
  const [ada, other] = [await newTestAccount(), await newTestAccount()];
  // The messages are read straight after sending, without any waiting, so the speed is set to zero
  // first.
  await ada.post("control/speed", { seconds: 0 });
  await send(ada, { content: "" }, { userAssetId: "upload_scene_kitchen_original" });
  const path = `users/${ada.session.account.uid}/chat/one/messages`;
  const { body } = await ada.get<{ documents: ChatMessage[] }>(
    `documents/listen?orderBy=timestamp&path=${path}`,
  );
  // The user's upload comes first, then the greeting and the rendered picture that `aboutPhoto`
  // returns for a new photo.
  expect(body.documents.map(({ payload }) => payload.type)).toEqual(["input", "normal", "output"]);
  const result = body.documents[2]!.payload.images![0];
  // Previews run from the newest picture to the oldest, so the result stands before the upload
  // that led to it.
  expect((await ada.get("main/designergpt/chats")).body).toMatchObject([
    { chat_id: "one", preview_images: [result, "scene_kitchen_original"] },
  ]);
  expect((await other.get("main/designergpt/chats")).body).toEqual([]);
});

// Malformed input is expected to give 400, and a well-formed reference to something the sender
// does not have 404. The chat id with `../` matters because chat ids become part of a document
// path.
test.each<[what: string, payload: object, more: Record<string, string>, status: number]>([
  ["nothing", { content: "" }, {}, 400],
  ["a path as its chat", { content: "Hi" }, { chat_id: "../two" }, 400],
  ["an upload that is not the sender's", { content: "Hi" }, { userAssetId: "upload_other" }, 404],
  [
    "a suggestion that was never made",
    { content: "Hi", selected_suggestion: { suggestion_id: "x" } },
    {},
    404,
  ],
])("a message with %s is refused", async (_, payload, more, status) => {
  expect((await send(await newTestAccount(), payload, more)).status).toBe(status);
});

// Each row settles a conflict between words. The bed decides the room although a loft is named,
// "kitchen" wins over the sofa in it, and "Modern Farmhouse" wins over the shorter "Modern". In
// the last row the given style id beats the style in the text.
test.each([
  ["a loft with a big bed", "none", "Bedroom", "Industrial"],
  ["modern farmhouse kitchen with a sofa", "none", "Kitchen", "Modern Farmhouse"],
  ["industrial patio", "style_scandinavian", "Backyard", "Scandinavian"],
])('"%s" in style %s is pictured as a %s, %s', (words, styleId, room, style) => {
  expect(ideaOf(words, styleId, 0)).toMatchObject({ scene: { name: room }, style: { name: style } });
});

test("a framed piece finds its own kind, and any other area materials", async () => {
  const account = await newTestAccount();
  const imageId = "scene_living_room_original";
  const form = new FormData();
  form.append("imageId", imageId);
  const { body } = await account.post<{ result: DetectedObject[] }>("main/productSearch/objects", form);
  // The first and third vertices are opposite corners, enough to describe the whole frame as a
  // crop area.
  const [from, , to] = body.result[0]!.vertices!;
  // Edges go in the order left, top, right, bottom, as fractions of the picture, and are sent as
  // strings.
  async function namesAt(...edges: unknown[]) {
    const [left, top, right, bottom] = edges.map(String);
    const imageInfo = { imageId, cropArea: { left, top, right, bottom } };
    const found = await account.post<{ value: Product[] }>("main/productSearch/visualSearch", { imageInfo });
    return found.body.value.map(({ name }) => name);
  }
  // Filling an array with one matcher checks the count and the kind together: exactly twelve
  // names, each of them with "Sofa" in it.
  expect(await namesAt(from!.x, from!.y, to!.x, to!.y)).toEqual(
    Array(12).fill(expect.stringContaining("Sofa")),
  );
  // A low strip at the bottom left, which is meant to frame no detected piece and therefore to
  // bring material samples.
  expect(await namesAt(0.1, 0.9, 0.3, 1)).toEqual(Array(12).fill(expect.stringContaining("Sample")));
});
