// The community forum: one public board of posts.
import { service } from "./clients";
import { appendFile } from "./filePart";
import type { ForumPage, ForumPost } from "./forumTypes";
import { noteSending, sendOrFind } from "./sendOrFind";
import { keepGood, keepGoodParts, optional, type Shape } from "./shape";

const FORUM = "forum/home_design_decor_forum";

const pictures = optional(keepGoodParts({ asset: { asset_id: "text" } }));
const postShape: Shape = {
  forum_id: "text",
  post_id: "text",
  content: "text",
  assets: pictures,
  likes: optional(keepGoodParts("record")),
  comments: optional(keepGoodParts({ comment_id: "text", content: "text", assets: pictures })),
};

const pathOf = ({ forum_id, post_id }: ForumPost) => `forum/${forum_id}/post/${post_id}`;

/** A text with pictures of the device, and stored ones of the user's own. */
export type Writing = { content: string; files: { uri: string; fileName?: string }[]; assetIds: string[] };

async function formOf({ content, files, assetIds }: Writing) {
  const form = new FormData();
  form.append("content", content);
  for (const { uri, fileName } of files) await appendFile(form, "images", uri, fileName || "image.jpg");
  if (assetIds.length) form.append("asset_ids", JSON.stringify(assetIds));
  return form;
}

/** Whether a text of the service is that writing's: a browser sends the line breaks of a form as two characters. */
const holds = ({ content }: Writing, sent: string) => sent.replaceAll("\r\n", "\n") === content;

/** The first page, or the one that follows `last`. */
export async function getForumPage(last?: ForumPost) {
  const params = { last_post_id: last?.post_id, last_post_date: last?.created_at };
  return (await service.get<ForumPage>(FORUM, { params, expect: { posts: keepGood(postShape) } })).data;
}

export async function createForumPost(writing: Writing, isAnonymous: boolean) {
  const form = await formOf(writing);
  if (isAnonymous) form.append("is_anonymous", "true");
  const isNew = noteSending();
  await sendOrFind<unknown>(
    () => service.post(`${FORUM}/post`, form),
    async () => (await getForumPage()).posts.some((one) => holds(writing, one.content) && isNew(one)),
  );
}

export const getForumPost = async (post: ForumPost) =>
  (await service.get<ForumPost>(pathOf(post), { expect: postShape })).data;

/** The same request likes and unlikes. An answer need not carry the post. */
export const toggleForumLike = async (post: ForumPost) =>
  (
    await service.post<ForumPost | null | undefined>(`${pathOf(post)}/like`, undefined, {
      expect: optional(postShape),
    })
  ).data;

export async function addForumComment(post: ForumPost, writing: Writing) {
  const form = await formOf(writing);
  const expect = optional(postShape);
  const isNew = noteSending();
  return sendOrFind(
    async () =>
      (await service.post<ForumPost | null | undefined>(`${pathOf(post)}/comment`, form, { expect })).data,
    async () => {
      const now = await getForumPost(post);
      const hasArrived = now.comments?.some((one) => holds(writing, one.content) && isNew(one));
      return hasArrived ? now : undefined;
    },
  );
}

/** Any content in the answer means that it is gone. */
export async function deleteForumPost(post: ForumPost) {
  await service.delete(pathOf(post), { expect: Boolean });
}
