// The feedback board's posts with all that hangs on them. Comments and status changes come in through `addComment`
// and `changeStatus` alone, and both end in `record`.
import { randomUUID } from "node:crypto";
import type { AuditTrailEntry, FeatureRequestComment } from "@/core/api/feedbackTypes";
import { onAccountDeleted } from "../stores/accountDeletion";
import { findAccount } from "../stores/accounts";
import { notify, plain } from "../stores/notifications";

export type Member = { uid: string; email: string };

export type Comment = FeatureRequestComment & { user_id: string };

export type Post = {
  id: string;
  author: Member;
  title: string;
  description: string;
  category: string[];
  status: string;
  tags: string[];
  /** Ids of stored pictures. */
  pictures: string[];
  voters: Set<string>;
  watchers: Set<string>;
  comments: Comment[];
  /** Newest first. */
  trail: AuditTrailEntry[];
  createdAt: string;
  updatedAt: string;
};

export const posts = new Map<string, Post>();

type NewPost = Pick<Post, "title" | "description" | "category" | "pictures"> & Partial<Pick<Post, "tags">>;

export const now = () => new Date().toISOString();

/** Its author watches it from the start. */
export function addPost(author: Member, fields: NewPost, at = now()) {
  const post: Post = {
    id: randomUUID(),
    author: { uid: author.uid, email: author.email },
    status: "submitted",
    tags: [],
    ...fields,
    voters: new Set(),
    watchers: new Set([author.uid]),
    comments: [],
    trail: [],
    createdAt: at,
    updatedAt: at,
  };
  posts.set(post.id, post);
  return post;
}

/** Where everything lands that a post's watchers would want to hear of. */
function record(post: Post, actor: Member, event: Omit<AuditTrailEntry, "id" | "user_email">) {
  post.trail.unshift({ id: randomUUID(), user_email: actor.email, ...event });
  post.updatedAt = event.created_at;
}

/** The made-up people of the board's past have no account, and hear of nothing. */
function tellWatchers(post: Post, actor: Member, title: string, news: string) {
  const body = `**${plain(post.title, 60)}**: ${plain(news)}`;
  const buttons = [{ label: "Open the board", link: "plinthora://feedback" }];
  for (const uid of post.watchers)
    if (uid !== actor.uid && findAccount(uid)) notify(uid, { title, body, buttons });
}

export function addComment(post: Post, author: Member, text: string, isNote: boolean, at = now()) {
  const comment: Comment = {
    id: randomUUID(),
    comment: text,
    is_admin_note: isNote,
    user_id: author.uid,
    user_email: author.email,
    created_at: at,
    updated_at: at,
  };
  post.comments.push(comment);
  tellWatchers(post, author, isNote ? "The team has answered" : "Somebody commented", text);
  // Readers take every entry of the trail for the team's doing.
  if (isNote) record(post, author, { event_type: "comment_added", created_at: at });
  return comment;
}

export function changeStatus(post: Post, admin: Member, status: string, at = now()) {
  if (post.status === status) return;
  post.status = status;
  tellWatchers(post, admin, "A request has moved on", `now ${status.replaceAll("_", " ")}`);
  record(post, admin, { event_type: "status_change", new_status: status, created_at: at });
}

export function changeCategory(post: Post, admin: Member, category: string, at = now()) {
  post.category = [category];
  record(post, admin, { event_type: "category_change", new_category: category, created_at: at });
}

onAccountDeleted((uid) => {
  for (const post of posts.values()) {
    if (post.author.uid === uid) posts.delete(post.id);
    post.voters.delete(uid);
    post.watchers.delete(uid);
    post.comments = post.comments.filter(({ user_id }) => user_id !== uid);
  }
});

/** Whether the user is in the set afterwards. */
export function toggle(users: Set<string>, uid: string) {
  if (!users.delete(uid)) users.add(uid);
  return users.has(uid);
}

export const newestFirst = () => [...posts.values()].sort((a, b) => b.createdAt.localeCompare(a.createdAt));

const fillers = new Set("the and for with that this from when what how can not are you your".split(" "));

/** Posts that hold the text, or half of its words, the best match first: a whole title finds its likes. */
export function search(query: string) {
  const phrase = query.trim().toLowerCase();
  const words = (phrase.match(/[\p{L}\p{N}]{3,}/gu) ?? [])
    .filter((word) => !fillers.has(word))
    .map((word) => word.replace(/(?<=...)s$/, ""));
  const score = ({ title, description, tags }: Post) => {
    const heading = title.toLowerCase();
    const whole = [title, description, ...tags].join("\n").toLowerCase();
    const found = words.filter((word) => whole.includes(word));
    if (!whole.includes(phrase) && (found.length === 0 || found.length < words.length / 2)) return 0;
    return 1 + found.length + found.filter((word) => heading.includes(word)).length;
  };
  return newestFirst()
    .map((post) => ({ post, points: score(post) }))
    .filter(({ points }) => points > 0)
    .sort((a, b) => b.points - a.points)
    .map(({ post }) => post);
}
