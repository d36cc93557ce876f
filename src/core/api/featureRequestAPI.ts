// The app's only road to the feature-request board's service. Nothing is cached or retried here: an operation that
// fails is reported under its name, and rejects.
import { FEEDBACK_API_BASE_URL } from "@/core/constants";
import { withSmallJpeg } from "@/core/device/withSmallJpeg";
import { auth } from "@/core/services/auth/auth";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { createClient, type HttpResponse } from "./createClient";
import { getAuthHeaders } from "./feedbackHeaders";
import type {
  AuditTrailEntry,
  BoardId,
  FeatureRequest,
  FeatureRequestComment,
  FeatureRequestFilters,
  NewFeatureRequest,
  PostTexts,
  WatchersInfo,
} from "./feedbackTypes";
import { appendFile } from "./filePart";
import type { FeedbackCategory, FeedbackStatus } from "./sessionTypes";
import { noteSending, sendOrFind } from "./sendOrFind";
import { keepGood, oneOf, optional, type Shape } from "./shape";

/**
 * `getAuthHeaders` is handed over uncalled, because the state it reads is connected at start-up,
 * possibly after this module has loaded.
 */
const feedbackService = createClient(FEEDBACK_API_BASE_URL, { headers: [getAuthHeaders], timeout: 10_000 });

/** Small enough to arrive within the time limit, large enough to read a phone's screen. */
const SCREENSHOT_SIDE = 1600;

const id = oneOf("text", "number");
const text = optional("text");
const texts = optional(["text"]);
const count = optional("number");
/**
 * Just the id and the title are required. The lists, the counts and the description may be missing
 * because `withDefaults` fills them in; `status` and `user_email` get no default.
 */
const post: Shape = {
  id,
  title: "text",
  description: text,
  status: text,
  category: texts,
  tags: texts,
  screenshots: texts,
  vote_count: count,
  comment_count: count,
  user_email: text,
};
const badge: Shape = {
  value: "text",
  label: "text",
  icon: text,
  iconColor: text,
  color: optional({ bg: text, color: text }),
};

/**
 * Takes a request that is already under way and unwraps its data. The error is thrown on
 * unchanged, so that `reportingFailures` can still add the operation's name and callers can
 * inspect the original.
 */
async function read<Data>(request: Promise<HttpResponse<Data>>) {
  try {
    return (await request).data;
  } catch (error) {
    crashReporting.captureException(error);
    throw error;
  }
}

/**
 * Paths are given without "/api/" and without a leading slash. Ids inside them must already have
 * gone through `segment`.
 */
const get = <Data>(path: string, expect: Shape, params?: Record<string, unknown>) =>
  read(feedbackService.get<Data>(`/api/${path}`, { expect, params }));
const send = <Data>(path: string, body: object, expect: Shape) =>
  read(feedbackService.post<Data>(`/api/${path}`, body, { expect }));
/**
 * These three pass no shape, so whatever the service answers is accepted. Use `send` when a caller
 * reads a field of the answer.
 */
const create = (path: string, body: object) => read(feedbackService.post(`/api/${path}`, body));
const put = (path: string, body: object) => read(feedbackService.put(`/api/${path}`, body));
const remove = (path: string, body: object) => read(feedbackService.delete(`/api/${path}`, { body }));

/**
 * Keeps an id within one part of the path: "a/b" becomes "a%2Fb" and can't reach another route.
 */
const segment = encodeURIComponent;
const postPath = (postId: BoardId) => `feature-requests/${segment(postId)}`;
const commentPath = (postId: BoardId, commentId: BoardId) =>
  `${postPath(postId)}/comments/${segment(commentId)}`;

/**
 * Reads the user at the moment of the call and throws synchronously when there is none. The
 * purpose completes the message: "comment" gives "User must be authenticated to comment".
 */
function signedInUser(purpose?: string) {
  const user = auth.currentUser();
  if (!user) throw new Error(`User must be authenticated${purpose ? ` to ${purpose}` : ""}`);
  return user;
}

function author(purpose: string) {
  const { uid, email } = signedInUser(purpose);
  return { user_id: uid, user_email: email };
}

/** The service decides whether this user is one. */
const admin = (purpose?: string) => ({ admin_email: signedInUser(purpose).email });

/**
 * The spread comes first so that the defaults win over null or absent fields. `??` leaves a real 0
 * or an empty text alone.
 */
const withDefaults = (sent: FeatureRequest): FeatureRequest => ({
  ...sent,
  description: sent.description ?? "",
  category: sent.category ?? [],
  tags: sent.tags ?? [],
  screenshots: sent.screenshots ?? [],
  vote_count: sent.vote_count ?? 0,
  comment_count: sent.comment_count ?? 0,
});

const getPosts = async (path: string, params: Record<string, unknown>) =>
  (await get<FeatureRequest[]>(path, keepGood(post), params)).map(withDefaults);

/**
 * `field` is at once the key that the shape checks and the one that is read from the answer.
 * Signed out, the result is an empty list and no request is made; an answer without the field
 * gives an empty list too.
 */
async function getMarkedPosts(path: string, field: "voted_requests" | "watched_requests") {
  const user = auth.currentUser();
  if (!user) return [];
  type Answer = Partial<Record<typeof field, BoardId[]>>;
  return (await get<Answer>(path, { [field]: optional(keepGood(id)) }, { user_id: user.uid }))[field] ?? [];
}

const getComments = (postId: BoardId) =>
  get<FeatureRequestComment[]>(
    `${postPath(postId)}/comments`,
    keepGood({ id, comment: "text", user_email: text }),
  );

/**
 * Undefined, an empty text and "all" all mean no filter.
 */
const unlessAll = (value?: string) => (value && value !== "all" ? value : undefined);

/** The newest come first unless the service is told otherwise. */
function orderOf(sortBy?: string) {
  // Undefined stands for the service's own order, so the parameter is left out. "top" becomes
  // "most_votes", and other values, such as "oldest", go through unchanged.
  if (!sortBy || sortBy === "new" || sortBy === "newest") return undefined;
  return sortBy === "top" ? "most_votes" : sortBy;
}

const setStatus = (postId: BoardId, status: string) =>
  send<{ status: string }>(`admin/status/${segment(postId)}`, { ...admin(), status }, { status: "text" });

/**
 * The return type `never` tells the compiler that nothing follows a call. The same error object is
 * rethrown, so its class and status survive.
 */
function handleFeedbackError(error: unknown, functionName: string): never {
  crashReporting.captureException(error, {
    tags: { api_service: "feedbackService" },
    extra: { functionName },
  });
  throw error;
}

/**
 * Wraps each operation under its key in the table. That key becomes `functionName` in the reports,
 * so renaming an operation also renames its failures.
 */
function reportingFailures<Table extends Record<string, (...args: never[]) => Promise<unknown>>>(
  table: Table,
) {
  const reporting = Object.entries(table).map(([name, operation]) => [
    name,
    async (...args: never[]) => {
      try {
        // The `await` is needed: without it a rejected promise would leave the `try` before it
        // could be caught. Synchronous throws, such as that of `signedInUser`, are caught here as
        // well and become rejections. Operations are called without a receiver, so they must not
        // use `this`.
        return await operation(...args);
      } catch (error) {
        return handleFeedbackError(error, name);
      }
    },
  ]);
  // `Object.fromEntries` loses the individual signatures; the cast gives callers back those of the
  // table.
  return Object.fromEntries(reporting) as Table;
}

export const featureRequestAPI = reportingFailures({
  getFeatureRequests: ({ status, sortBy, category }: FeatureRequestFilters = {}) =>
    getPosts("feature-requests", {
      status: unlessAll(status),
      sortBy: orderOf(sortBy),
      category: unlessAll(category),
    }),
  searchFeatureRequests: (query: string) => getPosts("feature-requests/search", { query }),
  // When the answer to the sending is lost, the unfiltered list is searched for a post with the
  // same user, title and description. `getPosts` has filled in missing descriptions by then, so an
  // empty one still compares equal.
  createFeatureRequest(fields: NewFeatureRequest) {
    const writer = author("create feature requests");
    const isIt = (one: FeatureRequest) =>
      one.user_id === writer.user_id && one.title === fields.title && one.description === fields.description;
    // Of a new post's answer, the id alone is checked.
    return sendOrFind(
      () => send<FeatureRequest>("feature-requests", { ...fields, ...writer }, { id }),
      async () => (await getPosts("feature-requests", {})).find(isIt),
    );
  },
  updateFeatureRequest: (postId: BoardId, changes: PostTexts) =>
    put(postPath(postId), { ...changes, ...author("update feature requests") }),

  /** Each call toggles. */
  voteFeatureRequest: (postId: BoardId) =>
    send<{ voted: boolean }>(`${postPath(postId)}/vote`, author("vote"), { voted: "boolean" }),
  // Turns bare ids into records: [3, 7] becomes two objects whose `feature_request_id` is 3 and 7.
  getUserVotes: async () =>
    (await getMarkedPosts("user/votes", "voted_requests")).map((voted) => ({ feature_request_id: voted })),
  // Like voting, this is not sent through `sendOrFind`. A blind repeat after a lost answer could
  // undo the first call, so go by the returned `isWatching`.
  toggleWatch: (postId: BoardId) =>
    send<{ isWatching: boolean }>(`${postPath(postId)}/watch`, author("watch requests"), {
      isWatching: "boolean",
    }),
  // Does not throw when nobody is signed in, unlike `toggleWatch`. The shape checks `count` and no
  // other field of `WatchersInfo`.
  getWatchers: (postId: BoardId) =>
    get<WatchersInfo>(
      `${postPath(postId)}/watchers`,
      { count: "number" },
      { user_id: auth.currentUser()?.uid ?? "" },
    ),
  getUserWatchedRequests: () => getMarkedPosts("user/watching", "watched_requests"),

  async uploadScreenshot(uri: string) {
    // Called for its throw alone, so that a missing user is noticed before the picture is scaled
    // down.
    signedInUser("upload images");
    const form = new FormData();
    // Must be awaited before sending, or the form would go out without its picture.
    await withSmallJpeg(uri, SCREENSHOT_SIDE, (jpeg) => appendFile(form, "image", jpeg, "screenshot.jpg"));
    return send<{ url: string }>("upload-screenshot", form, { url: "text" });
  },
  // `void` drops the service's answer, so callers get undefined.
  deleteScreenshot: async (url: string) => void (await remove("delete-screenshot", { url })),

  getComments,
  createComment(postId: BoardId, fields: Pick<FeatureRequestComment, "comment" | "is_admin_note">) {
    const writer = author("comment");
    // As the service keeps it.
    const comment = fields.comment.trim();
    // Noted before the sending, so that an older comment with the same text isn't taken for this
    // one. Someone who writes "Thanks" twice must not have the first stand in for a lost second.
    const isNew = noteSending();
    // The trimmed text is both sent and compared; with the raw one, "Thanks " would never match
    // the stored "Thanks".
    const isIt = (one: FeatureRequestComment) =>
      one.user_email === writer.user_email && one.comment === comment && isNew(one);
    return sendOrFind<unknown>(
      () => create(`${postPath(postId)}/comments`, { ...fields, comment, ...writer }),
      async () => (await getComments(postId)).find(isIt),
    );
  },
  updateComment: (postId: BoardId, commentId: BoardId, comment: string) =>
    put(`${commentPath(postId, commentId)}/update`, { comment, ...author("update comments") }),
  deleteOwnComment: (postId: BoardId, commentId: BoardId) =>
    remove(commentPath(postId, commentId), author("delete comments")),
  // Uses the same path and method as `deleteOwnComment`. The body makes the difference:
  // `admin_email` here, the writer's id and email there.
  deleteComment: (postId: BoardId, commentId: BoardId) =>
    remove(commentPath(postId, commentId), admin("delete comments")),
  getAuditTrail: (postId: BoardId) =>
    get<AuditTrailEntry[]>(
      `${postPath(postId)}/audittrail`,
      keepGood({ id, user_email: text, new_category: text }),
    ),

  getCategories: () => get<FeedbackCategory[]>("categories", keepGood(badge)),
  getRequestStatuses: () => get<FeedbackStatus[]>("request-statuses", keepGood(badge)),
  // Written out in full because it bypasses `get`, which would demand a shape.
  getServerStatus: () => read(feedbackService.get("/api/status")),

  // An account without an email is answered with false and no request. A failed request rejects
  // instead, so callers must not read every failure as "not an admin".
  async validateAdmin() {
    const email = auth.currentUser()?.email;
    if (!email) return false;
    return (await send<{ isAdmin: boolean }>("admin/validate", { email }, { isAdmin: "boolean" })).isAdmin;
  },
  updateFeatureRequestStatus: setStatus,
  approveFeatureRequest: (postId: BoardId) => setStatus(postId, "approved"),
  rejectFeatureRequest: (postId: BoardId) => setStatus(postId, "rejected"),
  deleteFeatureRequest: (postId: BoardId) => remove(`admin/delete/${segment(postId)}`, admin()),
  // Unlike `getCategories`, this returns the answer without checking or filtering its entries.
  getAllCategories: () => read(feedbackService.get("/api/admin/categories")),
  // The admin's fields are spread last, so nothing in `fields` can replace them.
  createCategory: (fields: FeedbackCategory) => create("admin/categories", { ...fields, ...admin() }),
  updateCategory: (categoryId: BoardId, changes: Partial<FeedbackCategory>) =>
    put(`admin/categories/${segment(categoryId)}`, { ...changes, ...admin() }),
  deleteCategory: (categoryId: BoardId) => remove(`admin/categories/${segment(categoryId)}`, admin()),
});
