/*
 * Tests the forum's logic without its screens: the wording of likes, the news that goes over
 * loaded posts, the drafts and the loading of pages. The forum's server calls are mocked, so each
 * test decides what is answered and when. Drafts and news outlive a single hook, and so the tests
 * use different post ids and draft names to keep apart.
 */
import { act, renderHook } from "@testing-library/react";
import * as forumApi from "@/core/api/forumApi";
import type { ForumPage, ForumPost } from "@/core/api/forumTypes";
import * as navigation from "@/core/navigation";
import { openToasts } from "@/core/overlays";
import type { AssetsScreenParams } from "@/core/routes";
import { auth } from "@/core/services/auth/auth";
import { useForumPosts } from "./feed/useForumPosts";
import { isLikedBy, likesSummary, toggleLike } from "./post/likes";
import { tellOfAnswer, useNewest } from "./post/news";
import { useWriting } from "./writing/useWriting";

jest.mock("@/core/api/forumApi");

/**
 * Each id after the first argument becomes one like, so postOf("1", "me") is post 1 as liked by
 * "me".
 */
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
  // The answers are queued in the order of the presses. A success brings the post with the like of
  // "me", and a failure brings nothing, so one success out of two must leave the card liked.
  for (const succeeds of outcomes)
    jest
      .mocked(forumApi.toggleForumLike)
      .mockImplementationOnce(() =>
        succeeds ? Promise.resolve(postOf("1", "me")) : Promise.reject(new Error()),
      );
  // The copy is dated 0, older than any news, so whatever a like tells goes over it.
  const { result } = renderHook(() => useNewest()(postOf("1"), 0));
  const presses: Promise<void>[] = [];
  // Each press has its own act, so the second one reads the card as the first has left it. The
  // promises are collected and not awaited here, which puts the second press before the first
  // answer.
  for (const _press of outcomes) act(() => void presses.push(toggleLike(result.current, "me")));
  await act(() => Promise.all(presses));
  expect(isLikedBy(result.current, "me")).toBe(isLiked);
});

test("a like leaves alone the comments that came after one's own", () => {
  const comments = ["mine", "yours"].map((comment_id) => ({ comment_id, content: "" }));
  act(() => tellOfAnswer({ ...postOf("2"), comments: comments.slice(0, 1) }));
  // This request never settles, so the test sees the card while the like is still under way.
  jest.mocked(forumApi.toggleForumLike).mockReturnValueOnce(new Promise(() => {}));
  // The copy is dated a second after the news of one's own comment, which makes its list of two
  // comments the newer one. The like must change the likes and leave that list whole.
  const { result } = renderHook(() => useNewest()({ ...postOf("2"), comments }, Date.now() + 1000));
  act(() => void toggleLike(result.current, "me"));
  expect(result.current).toEqual({ ...postOf("2"), likes: [expect.anything()], comments });
});

test("an anonymous post stays one until it is sent, and asks for no other", async () => {
  // Each call mounts a new writer under the same name, as reopening the screen would. The writing
  // is returned as a function because result.current is replaced at each render.
  const open = (startsAnonymous = false) => {
    const { result, unmount } = renderHook(() => useWriting("new post", startsAnonymous));
    return { writing: () => result.current, unmount };
  };
  const first = open(true);
  act(() => first.writing().setContent("Which lamp?"));
  first.unmount();
  const second = open();
  expect(second.writing()).toMatchObject({ content: "Which lamp?", isAnonymous: true });
  // With its words gone the draft is empty, so the anonymous mark must go too: the third opening
  // starts as a plain post.
  act(() => second.writing().setContent(""));
  second.unmount();
  expect(open().writing().isAnonymous).toBe(false);
});

test("a guest's words go out from another account, without the guest's stored picture", async () => {
  const signIn = (uid: string) => jest.spyOn(auth, "currentUser").mockReturnValue({ uid } as never);
  const userAsset = { id: "1", asset_id: "picture", width: 4, height: 3 };
  // Choosing a picture opens another screen. The mock stands in for it by handing over the picture
  // at once through the callback in the parameters.
  jest
    .spyOn(navigation, "navigate")
    .mockImplementation((_, params) => (params as AssetsScreenParams).onAssetSelected?.({ userAsset }));
  signIn("guest");
  const { result } = renderHook(() => useWriting("comment"));
  act(() => result.current.choosePicture());
  act(() => result.current.setContent("Like this"));
  // The account changes between choosing and sending. The words may go along, but the picture was
  // stored under the guest, so its id must be missing from the request and a toast tells of it.
  signIn("ada");
  const request = jest.fn(async () => undefined);
  await act(() => result.current.send(request, { onSent: jest.fn(), onFailed: jest.fn() }));
  expect(request).toHaveBeenCalledWith({ content: "Like this", files: [], assetIds: [] });
  expect(openToasts.get().at(-1)?.title).toBe("Picture Left Behind");
});

test("a reload drops the page that it overtook, and keeps a like that overtook it", async () => {
  // The requests are answered by their index in the order they were made, so a later one can be
  // answered before an earlier one.
  const answers: ((page: ForumPage) => void)[] = [];
  jest
    .mocked(forumApi.getForumPage)
    .mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const answer = (request: number, post: ForumPost) =>
    act(async () => answers[request]!({ forum_id: "forum", posts: [post] }));
  const { result } = renderHook(useForumPosts);
  act(() => result.current.reload());
  await answer(0, postOf("1"));

  // Request 1 asks for the next page, and request 2 is the reload that overtakes it. The like is
  // told after both have left.
  act(() => result.current.loadMore());
  act(() => result.current.reload());
  act(() => tellOfAnswer(postOf("1", "me")));
  // The reload answers without the like, but it was asked for before the like was told, so the
  // like stays. The answer to request 1 comes last and is dropped, which is why post 2 does not
  // appear.
  await answer(2, postOf("1"));
  await answer(1, postOf("2"));
  expect(result.current).toMatchObject({ posts: [postOf("1", "me")], load: undefined });
});
