import { service } from "./clients";
import { HttpError } from "./createClient";
import { addForumComment, createForumPost } from "./forumApi";

const comment = (comment_id: string) => ({ comment_id, content: "Which lamp?" });
const post = { forum_id: "forum", post_id: "1", content: "Which lamp?", comments: [comment("earlier")] };
const writing = { content: "Which lamp?", files: [], assetIds: [] };

test.each([
  [
    "a comment",
    () => addForumComment(post, writing),
    { ...post, comments: [...post.comments, comment("new")] },
    post,
  ],
  ["a post", () => createForumPost(writing, false), { posts: [post] }, { posts: [] }],
])("%s whose answer was lost has failed only when it is not there", async (_, send, arrived, missing) => {
  jest.spyOn(service, "post").mockRejectedValue(new HttpError("Network Error"));
  const look = jest.spyOn(service, "get");
  look.mockResolvedValueOnce({ status: 200, headers: new Headers(), data: arrived });
  await send();
  look.mockResolvedValueOnce({ status: 200, headers: new Headers(), data: missing });
  await expect(send()).rejects.toThrow("Network Error");
});
