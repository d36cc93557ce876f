import { renderStack } from "@test/renderStack";
import { act, fireEvent, screen } from "@testing-library/react";
import * as forumApi from "@/core/api/forumApi";
import { goBack, navigate } from "@/core/navigation";
import { CreatePost } from "./CreatePost";

test("a post that was sent while its writer was elsewhere is not there to be sent again", async () => {
  let answer = () => {};
  jest.spyOn(forumApi, "createForumPost").mockReturnValue(new Promise((resolve) => (answer = resolve)));
  renderStack(["CreatePost", "NotificationsScreen"], { drawn: { CreatePost } });
  const field = () => screen.getByPlaceholderText<HTMLTextAreaElement>(/^Ask or share/);
  fireEvent.change(field(), { target: { value: "Which lamp?" } });
  fireEvent.click(screen.getByText("Post"));
  act(() => navigate("NotificationsScreen"));
  await act(async () => answer());
  act(() => goBack());
  expect(field().value).toBe("");
});
