/*
 * Lets the sending of a comment and of a post fail as if the network had gone, then plays two
 * states of the service: one that holds the text and one that doesn't. The first must resolve, the
 * second reject with the original error.
 */
import { service } from "./clients";
import { HttpError } from "./createClient";
import { addForumComment, createForumPost } from "./forumApi";

// A browser changes the line breaks of what it sends as a form.
const content = "Which lamp?\r\nOr none?";
/**
 * The same text with an old date: a match on content alone would wrongly count as arrived.
 */
const earlier = { content, created_at: "2020-01-01T12:00:00" };
const anew = { content, created_at: new Date().toISOString() };
const post = { ...anew, forum_id: "forum", post_id: "1", comments: [{ ...earlier, comment_id: "1" }] };
const writing = { content: "Which lamp?\nOr none?", files: [], assetIds: [] };

test.each([
  [
    "a comment",
    () => addForumComment(post, writing),
    { ...post, comments: [...post.comments, { ...anew, comment_id: "2" }] },
    post,
  ],
  ["a post", () => createForumPost(writing, false), { posts: [post] }, { posts: [{ ...post, ...earlier }] }],
])("%s whose answer was lost has failed only when it is not there", async (_, send, arrived, missing) => {
  const noNetwork = new HttpError("Network Error", { code: "ERR_NETWORK" });
  jest.spyOn(service, "post").mockRejectedValue(noNetwork);
  // The first look fails too, so `send` resolves only if the search is tried again.
  const look = jest.spyOn(service, "get").mockRejectedValueOnce(noNetwork);
  look.mockResolvedValueOnce({ status: 200, headers: new Headers(), data: arrived });
  await send();
  look.mockResolvedValueOnce({ status: 200, headers: new Headers(), data: missing });
  await expect(send()).rejects.toThrow("Network Error");
});
