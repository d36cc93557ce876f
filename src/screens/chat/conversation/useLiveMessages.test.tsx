/*
 * Checks that a chat recovers from a refused live query: the first attempt to listen gets a 403, a
 * message is sent, and an answer must then reach the store.
 */
import { renderHook } from "@testing-library/react";
import { Provider } from "react-redux";
import { askForFault, setJobSeconds, signInAnew, until } from "@test/account";
import { logger } from "@/core/logger";
import { auth } from "@/core/services/auth/auth";
import { sendMessage, startNewChat } from "@/store/designerGpt/designerGptThunks";
import { setUser } from "@/store/session/sessionActions";
import { store } from "@/store/store";
import { useLiveMessages } from "./useLiveMessages";

test("a chat whose live query was refused hears the answer to the next message", async () => {
  await signInAnew();
  await setJobSeconds(0);
  const id = auth.currentUser()!.uid;
  store.dispatch(setUser({ id, isAnonymous: true, email: "", displayName: "" }));
  store.dispatch(startNewChat());

  // The spy keeps the log quiet and also serves as the signal that the refusal has arrived.
  const refused = jest.spyOn(logger, "log").mockImplementation();
  // This has to come before the hook is mounted, since mounting is what starts the listening.
  await askForFault({ path: "documents/listen", status: 403 });
  renderHook(useLiveMessages, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  await until(() => refused.mock.calls.length > 0, "the refusal");

  await store.dispatch(sendMessage({ message: "Brighter" }));
  // The user's own message may be in the list too, so only one from another source counts.
  const hasAnswer = () => store.getState().designerGpt.chat.messages.some(({ source }) => source !== "user");
  await until(hasAnswer, "the answer");
});
