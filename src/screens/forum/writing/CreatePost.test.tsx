/*
 * Checks what becomes of a draft when its request ends while the writer is away from the page.
 * Each test holds the promise of createForumPost open, moves between screens, settles it and then
 * looks at the text field.
 */
import { renderStack } from "@test/renderStack";
import { act, fireEvent, screen } from "@testing-library/react";
import * as forumApi from "@/core/api/forumApi";
import { logger } from "@/core/logger";
import { goBack, navigate } from "@/core/navigation";
import { CreatePost } from "./CreatePost";

const field = () => screen.getByPlaceholderText<HTMLTextAreaElement>(/^Ask or share/);

test("a post that was sent while its writer was elsewhere is not there to be sent again", async () => {
  let answer = () => {};
  // Stays pending until answer is called, so the move to the other screen happens while the post
  // is being sent.
  jest.spyOn(forumApi, "createForumPost").mockReturnValue(new Promise((resolve) => (answer = resolve)));
  renderStack(["CreatePost", "NotificationsScreen"], { drawn: { CreatePost } });
  fireEvent.change(field(), { target: { value: "Which lamp?" } });
  fireEvent.click(screen.getByText("Post"));
  act(() => navigate("NotificationsScreen"));
  await act(async () => answer());
  act(() => goBack());
  expect(field().value).toBe("");
});

test("a post whose page is closed while it is being sent is there again when that fails", async () => {
  // The failure is expected and gets logged; this keeps it out of the test's output.
  jest.spyOn(logger, "error").mockImplementation(() => {});
  let fail = (_: Error) => {};
  jest.spyOn(forumApi, "createForumPost").mockReturnValue(new Promise((_resolve, reject) => (fail = reject)));
  renderStack(["NotificationsScreen", "CreatePost"], { drawn: { CreatePost } });
  act(() => navigate("CreatePost"));
  fireEvent.change(field(), { target: { value: "Which lamp?" } });
  fireEvent.click(screen.getByText("Post"));
  fireEvent.click(screen.getByLabelText("Close"));
  await act(async () => fail(new Error("Network Error")));
  // The page was closed, so the text has to come from a draft kept outside the closed component.
  act(() => navigate("CreatePost"));
  expect(field().value).toBe("Which lamp?");
});
