/*
 * Runs the feedback board's API against a local backend, with four accounts that differ only in
 * how they signed in. The setup lets the author open one post with one comment, and the tests
 * share both through `post` and `comment`. The first test sends requests that must be refused, the
 * second reads the trail that the admin's actions leave, and the last takes a category from
 * creation to deletion. The second relies on the post having no trail entries yet, so what runs
 * before it must not add any.
 */
import type { AuditTrailEntry, FeatureRequest, FeatureRequestComment } from "@/core/api/feedbackTypes";
import type { AccountSession, ProviderPeople, ProviderPerson } from "@/core/services/auth/wire";
import { accountCalls, newTestAccount, type TestAccount } from "../testAccount";

const ADMIN = "maya.lindqvist@example.com";
const api = "feedback/api";

let guest: TestAccount, author: TestAccount, impostor: TestAccount, admin: TestAccount;
let id: FeatureRequest["id"], post: string, comment: string;

/**
 * The guest's calls serve only to reach the sign-in; the session that comes back gets calls of its
 * own.
 */
async function signIn(provider: string, { token }: ProviderPerson) {
  const { body } = await guest.post<AccountSession>("accounts/sign-in", { provider, token });
  return accountCalls(process.env.LOCAL_BACKEND_URL!, body);
}

/**
 * The person has to exist at the provider first, because signing in takes the token handed out
 * there.
 */
const newMember = async (email: string) =>
  signIn(
    "apple",
    (await guest.post<ProviderPerson>("accounts/providers/apple/people", { name: "A", email })).body,
  );

beforeAll(async () => {
  guest = await newTestAccount();
  author = await newMember("author@example.com");
  impostor = await newMember("impostor@example.com");
  // The admin must come from Google's list: the board compares accounts by that credential, and an
  // Apple person with the same address would have no admin rights.
  const { people } = (await guest.get<ProviderPeople>("accounts/providers/google/people")).body;
  admin = await signIn(
    "google",
    people.find(({ email }) => email === ADMIN)!,
  );
  // The foreign `user_id` is deliberate. The author can still edit this post later, which shows
  // that the token decided whose it is.
  const fields = { title: "Skylights", description: "In the attic", user_id: "somebody else" };
  ({ id } = (await author.post<FeatureRequest>(`${api}/feature-requests`, fields)).body);
  post = `${api}/feature-requests/${id}`;
  const written = await author.post<FeatureRequestComment>(`${post}/comments`, { comment: "Round ones" });
  comment = `${post}/comments/${written.body.id}`;
});

test("rights follow the token, whatever a body or an address claims", async () => {
  const claims = {
    user_id: author.session.account.uid,
    user_email: "author@example.com",
    admin_email: ADMIN,
  };
  const texts = { ...claims, title: "Mine", description: "Mine", comment: "Mine" };
  // One request for each way in: a guest without an address, a member touching another's post or
  // comment, a member posing as admin, and the admin rewriting somebody else's comment.
  const refused = await Promise.all([
    guest.post(`${post}/vote`, claims),
    guest.post(`${api}/feature-requests`, texts),
    impostor.put(post, texts),
    impostor.put(`${comment}/update`, texts),
    admin.put(`${comment}/update`, texts),
    impostor.delete(comment),
    impostor.post(`${post}/comments`, { ...texts, is_admin_note: true }),
    impostor.post(`${api}/admin/status/${id}`, { ...claims, status: "rejected" }),
    impostor.delete(`${api}/admin/delete/${id}`),
    impostor.post(`${api}/admin/categories`, { value: "ui", label: "UI" }),
  ]);
  expect(refused.map(({ status }) => status)).toEqual(refused.map(() => 403));
  expect((await impostor.post(`${api}/admin/validate`, { email: ADMIN })).body).toEqual({ isAdmin: false });
  // The same body passes when the post's author sends it, so the refusals above were due to the
  // sender and not to the fields.
  expect((await author.put(post, texts)).status).toBe(200);
});

test("the trail holds what the team did, the newest first", async () => {
  await admin.post(`${api}/admin/status/${id}`, { status: "approved" });
  // Only a comment marked as an admin note enters the trail. The author's "Round ones" from the
  // setup leaves no entry, and the array match would fail on a third one.
  await admin.post(`${post}/comments`, { comment: "Good idea", is_admin_note: true });
  expect((await guest.get<AuditTrailEntry[]>(`${post}/audittrail`)).body).toMatchObject([
    { event_type: "comment_added", user_email: ADMIN },
    { event_type: "status_change", new_status: "approved" },
  ]);
});

test("an admin adds, changes and deletes a category", async () => {
  // Skips the four categories that the board starts with. A change to their number in `labels.ts`
  // has to be repeated here.
  const listed = async () => (await guest.get<object[]>(`${api}/categories`)).body.slice(4);
  await admin.post(`${api}/admin/categories`, { value: "ui", label: "UI" });
  await admin.put(`${api}/admin/categories/ui`, { is_active: false });
  expect(await listed()).toMatchObject([{ value: "ui", label: "UI", is_active: false }]);
  await admin.delete(`${api}/admin/categories/ui`);
  expect(await listed()).toEqual([]);
});
