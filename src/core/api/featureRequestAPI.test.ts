/*
 * Pins down how the board's calls behave at their edges: the query that a filter becomes, the way
 * a bad answer rejects and is reported, the gaps filled in a sparse post, and what is refused or
 * answered locally without a user. The last test runs the header builder by itself. A new sign-in
 * comes before each test and spies are undone after it, so one test's sign-out doesn't carry over.
 */
import { FEEDBACK_API_BASE_URL } from "@/core/constants";
import { auth } from "@/core/services/auth/auth";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { askForFault, signInAnew } from "@test/account";
import { featureRequestAPI } from "./featureRequestAPI";
import { getAuthHeaders, setupFeedbackServiceInterceptors } from "./feedbackHeaders";

let reported: jest.SpyInstance;

beforeEach(async () => {
  await signInAnew();
  reported = jest.spyOn(crashReporting, "captureException").mockImplementation(() => undefined);
});
afterEach(() => jest.restoreAllMocks());

// "all", "new" and "newest" name the service's own defaults and leave no parameter behind; "top"
// is translated and "oldest" passes as it is.
test.each([
  [{ status: "all", sortBy: "new", category: "all" }, ""],
  [{ sortBy: "top", category: "bug" }, "?sortBy=most_votes&category=bug"],
  [{ status: "in_progress", sortBy: "newest" }, "?status=in_progress"],
  [{ sortBy: "oldest" }, "?sortBy=oldest"],
])("the list for %j is asked for with %j", async (filters, query) => {
  const sent = jest.spyOn(globalThis, "fetch");
  await featureRequestAPI.getFeatureRequests(filters);
  expect(sent.mock.lastCall?.[0]).toBe(`${FEEDBACK_API_BASE_URL}/api/feature-requests${query}`);
});

// The last case is a list whose one entry lacks its title: it must reject, not pass for an empty
// list.
test.each([{ kind: "web-page" as const }, { status: 200, body: null }, { status: 200, body: [{ id: 1 }] }])(
  "a list answered with %j rejects, and is reported under the operation's name",
  async (fault) => {
    await askForFault({ path: "feature-requests", ...fault });
    await expect(featureRequestAPI.getFeatureRequests()).rejects.toThrow();
    // A failed request is reported once without tags before the wrapper adds its own report, so
    // the last call is the one that carries the name.
    expect(reported).toHaveBeenLastCalledWith(expect.any(Error), {
      tags: { api_service: "feedbackService" },
      extra: { functionName: "getFeatureRequests" },
    });
  },
);

test("a post that lacks its lists and counts gets empty ones", async () => {
  // `tags` is null while the other fields are absent, since both must end as the same defaults.
  await askForFault({ path: "search", status: 200, body: [{ id: 7, title: "Sofa", tags: null }] });
  expect(await featureRequestAPI.searchFeatureRequests("sofa")).toMatchObject([
    { id: 7, description: "", category: [], tags: [], screenshots: [], vote_count: 0 },
  ]);
});

test("without a user nothing is sent", async () => {
  await auth.signOut();
  const sent = jest.spyOn(globalThis, "fetch");
  // The missing user is found before any request is built, yet the caller sees a rejection and not
  // a synchronous throw.
  await expect(featureRequestAPI.voteFeatureRequest(1)).rejects.toThrow("User must be authenticated to vote");
  expect(await featureRequestAPI.getUserVotes()).toEqual([]);
  expect(await featureRequestAPI.validateAdmin()).toBe(false);
  expect(sent).not.toHaveBeenCalled();
});

test("headers without a value are left out, and a failing token leaves only the content type", async () => {
  const state = { session: { user: { id: "u1", email: "", isAnonymous: true } }, workspace: {} };
  setupFeedbackServiceInterceptors(() => state as never);
  const headers = await getAuthHeaders();
  expect(headers).toMatchObject({ "user-id": "u1", "user-anonymous": "true", "platform-os": "android" });
  expect(headers).not.toHaveProperty("user-email");
  expect(headers).not.toHaveProperty("current-project-id");

  jest.spyOn(auth, "getIdToken").mockRejectedValue(new Error("Offline"));
  expect(await getAuthHeaders()).toEqual({ "Content-Type": "application/json" });
});
