/*
 * Runs the chat's send through the real store and checks what stays in the chat and which alerts
 * are open after a success, a failure, a lost answer, a change of chat or account, and a degraded
 * service. Each test begins with a new sign-in, no dialogs and a new chat that holds the same
 * attachment, so it can tell whether a send took the attachment or gave it back.
 */
import { service } from "@/core/api/clients";
import { HttpError } from "@/core/api/createClient";
import { openDialogs } from "@/core/overlays";
import { auth } from "@/core/services/auth/auth";
import { askForFault, setJobSeconds, signInAnew } from "@test/account";
import { getAppAssets } from "../session/appThunks";
import { accountChanged, setUser } from "../session/sessionActions";
import { store } from "../store";
import { setChatAttachment, setMessages } from "./designerGptSlice";
import { sendMessage, startNewChat } from "./designerGptThunks";

// Shortens the look for a lost message to half a second, so that a test in which nothing is found
// ends soon. The rest of the module stays real.
jest.mock("@/core/api/sendOrFind", () => ({
  ...jest.requireActual("@/core/api/sendOrFind"),
  LONGEST_LOOK: 500,
}));

const { dispatch } = store;
const chat = () => store.getState().designerGpt.chat;
const alerts = () => openDialogs.get().map(({ title }) => title);
const attachment = {
  existingAsset: { id: "upload_scene_kitchen_original", asset_id: "scene_kitchen_original" },
};

beforeEach(async () => {
  await signInAnew();
  dispatch(setUser({ id: auth.currentUser()!.uid, isAnonymous: true, email: "", displayName: "" }));
  await setJobSeconds(0);
  openDialogs.get().forEach(({ id }) => openDialogs.remove(id));
  // Starting a chat also ends a wait left over from the test before, because setting an empty list
  // clears `sending`.
  dispatch(startNewChat());
  dispatch(setChatAttachment(attachment));
});

test("a message shows at once and takes the attachment along; a second one is refused meanwhile", async () => {
  const sending = dispatch(sendMessage({ message: "Brighter" }));
  // The first send is not awaited: its pending step has already set `responseLoading`, and that is
  // what makes the condition turn this one down.
  await dispatch(sendMessage({ message: "Darker" }));
  expect(chat()).toMatchObject({
    responseLoading: true,
    attachment: undefined,
    messages: [{ source: "user", payload: { content: "Brighter" } }],
  });
  await sending.unwrap();
  expect([chat().responseLoading, alerts()]).toEqual([false, []]);
});

test("a failure says so once, takes the message out and gives the attachment back", async () => {
  await askForFault({ path: "v2/message", status: 500 });
  await dispatch(sendMessage({ message: "Brighter" }));
  expect(chat()).toMatchObject({ responseLoading: false, attachment, messages: [] });
  expect(alerts()).toEqual(["Error"]);
});

test("a message that arrived has not failed, though its answer was lost and its chat was left", async () => {
  const { post } = service;
  // The post goes through and only its answer is thrown away, so the message does exist when the
  // send looks for it.
  const loseAnswer = async (...request: Parameters<typeof post>) => {
    await post(...request);
    throw new HttpError("Network Error");
  };
  jest.spyOn(service, "post").mockImplementationOnce(loseAnswer as typeof post);
  const sending = dispatch(sendMessage({ message: "Brighter" }));
  // Leaving clears the wait, but the send goes on with the chat it captured and looks for its
  // message there.
  dispatch(startNewChat());
  await sending.unwrap();
  expect([chat().attachment, alerts()]).toEqual([undefined, []]);
});

test("an earlier message with the same words does not stand for a lost one, before the chat has loaded", async () => {
  await dispatch(sendMessage({ message: "Brighter" })).unwrap();
  // With an empty list the earlier message's id is unknown to the next send, as in a chat that has
  // not loaded.
  dispatch(setMessages([]));
  jest.spyOn(service, "post").mockRejectedValueOnce(new HttpError("Network Error"));
  // Only the time can now tell the two messages apart, so the second send happens a minute after
  // the first.
  const aMinuteOn = Date.now() + 60_000;
  const clock = jest.spyOn(Date, "now").mockReturnValue(aMinuteOn);
  const outcome = await dispatch(sendMessage({ message: "Brighter" }));
  clock.mockRestore();
  expect(sendMessage.rejected.match(outcome)).toBe(true);
});

test("the failure of a chat that was left gives the next one only the picture back", async () => {
  await askForFault({ path: "v2/message", status: 500 });
  const failing = dispatch(sendMessage({ message: "Old" }));
  dispatch(startNewChat());
  // A bare pending action stands for a send in the next chat, with no request behind it. Its
  // `sentAt` of 1 gives its message the id "1", which must survive the old failure together with
  // its wait.
  dispatch(sendMessage.pending("next", { message: "New" }, { sentAt: 1 }));
  await failing;
  expect(chat()).toMatchObject({
    responseLoading: true,
    attachment,
    messages: [{ message_id: "1" }],
  });
});

test("the chat goes with the account", () => {
  dispatch({ type: accountChanged.type });
  expect(chat()).toEqual({ chatId: "", messages: [], responseLoading: false, fullScreenImage: "" });
});

test("while the service is degraded nothing is sent, and the attachment stays", async () => {
  dispatch({ type: getAppAssets.fulfilled.type, payload: { system: { degraded: true } } });
  await dispatch(sendMessage({ message: "Brighter" }));
  expect(chat()).toMatchObject({ attachment, messages: [] });
  expect(alerts()).toEqual(["Degraded Performance"]);
});
