import { act, renderHook } from "@testing-library/react";
import * as forumApi from "@/core/api/forumApi";
import type { ForumPage, ForumPost } from "@/core/api/forumTypes";
import { logger } from "@/core/logger";
import { useForumPosts } from "./feed/useForumPosts";
import { isLikedBy, likesSummary, toggleLike } from "./post/likes";
import { useDraft } from "./writing/useDraft";

jest.mock("@/core/api/forumApi");

const postOf = (post_id: string, ...likerIds: string[]): ForumPost => ({
  forum_id: "forum",
  post_id,
  content: "",
  likes: likerIds.map((user_id) => ({ user_id, like_id: user_id })),
});

test.each([
  [[], ""],
  [["a", "b", "c"], "👍 3"],
  [["me"], "👍 You"],
  [["a", "me"], "👍 You and 1 other"],
  [["a", "me", "b"], "👍 You and 2 others"],
])("the likes of %j read '%s'", (likerIds, summary) => {
  expect(likesSummary(postOf("1", ...likerIds), "me")).toBe(summary);
});

test.each([
  ["both fail", [false, false], false],
  ["the first fails", [false, true], true],
  ["the second fails", [true, false], true],
])("after two quick likes of which %s, the card shows what the server has", async (_, outcomes, isLiked) => {
  for (const succeeds of outcomes)
    jest
      .mocked(forumApi.toggleForumLike)
      .mockImplementationOnce(() =>
        succeeds ? Promise.resolve(postOf("1", "me")) : Promise.reject(new Error()),
      );
  let shown = postOf("1");
  const press = () => toggleLike(shown, "me", (post) => (shown = post));
  await Promise.all([press(), press()]);
  expect(isLikedBy(shown, "me")).toBe(isLiked);
});

test("comments that fail after their page was left are there again on the page", async () => {
  jest.spyOn(logger, "error").mockImplementation();
  const openPage = () => renderHook(() => useDraft("1"));
  const [lamp, rug, sofa] = ["Lamp?", "Rug?", "Sofa?"].map((words) => {
    const { result, unmount } = openPage();
    act(() => result.current.setContent(words));
    let fail = () => {};
    const request = () => new Promise<never>((_, reject) => (fail = () => reject(new Error("Offline"))));
    act(() => void result.current.send(request, { onSent: jest.fn(), onFailed: jest.fn() }));
    unmount();
    return fail;
  });
  await act(async () => [lamp!(), rug!()]);
  const { result: page } = openPage();
  expect(page.current.content).toBe("Lamp?\nRug?");
  await act(async () => sofa!());
  expect(page.current.content).toBe("Sofa?\nLamp?\nRug?");
});

test("a reload drops the page that it overtook, and keeps a like that overtook it", async () => {
  const answers: ((page: ForumPage) => void)[] = [];
  jest
    .mocked(forumApi.getForumPage)
    .mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const answer = (request: number, post: ForumPost) =>
    act(async () => answers[request]!({ forum_id: "forum", posts: [post] }));
  const { result } = renderHook(useForumPosts);
  act(() => result.current.reload());
  await answer(0, postOf("1"));

  act(() => result.current.loadMore());
  act(() => result.current.reload());
  act(() => result.current.replace(postOf("1", "me")));
  await answer(2, postOf("1"));
  await answer(1, postOf("2"));
  expect(result.current).toMatchObject({ posts: [postOf("1", "me")], load: undefined });
});
