/*
 * Checks describe mode through the app's store, with requests that overlap, arrive late or fail.
 * Each test starts with a new sign-in, jobs set to zero seconds and a fresh prompt.
 */
import { openDialogs } from "@/core/overlays";
import { askForFault, setJobSeconds, signInAnew } from "@test/account";
import { store } from "../store";
import { resetDescribeMode, setDescribeModePrompt, setDescribeModeResults } from "./describeModeSlice";
import { describeModeCreate } from "./describeModeThunks";

const { dispatch } = store;
const state = () => store.getState().describeMode;

beforeEach(async () => {
  await signInAnew();
  await setJobSeconds(0);
  // The reset has to come before the prompt is set, since it clears the prompt as well.
  dispatch(resetDescribeMode());
  dispatch(setDescribeModePrompt("A kitchen"));
});

test("results add up, and loading lasts until the last request has ended", async () => {
  const both = [dispatch(describeModeCreate()), dispatch(describeModeCreate())];
  await Promise.race(both);
  // Either one or both requests may have ended by now. Each brings two results, so loading must
  // hold exactly while fewer than four are there.
  expect(state().loading).toBe(state().result.length < 4);
  await Promise.all(both);
  expect([state().result.length, state().loading]).toEqual([4, false]);
});

test.each([
  ["the results", setDescribeModeResults([])],
  ["the description", resetDescribeMode()],
])("an answer that comes after the user has left %s is dropped", async (_, leave) => {
  const late = dispatch(describeModeCreate());
  dispatch(leave);
  // A hand-made request of the next visit that never ends: the late answer must neither add
  // results nor switch off its loading.
  dispatch(describeModeCreate.pending("next visit", undefined));
  // Unwrapping throws on a rejection, so the test cannot pass merely because the request failed.
  await late.unwrap();
  expect(state()).toMatchObject({ result: [], loading: true });
});

test.each([{ status: 500 }, { status: 200, body: null }, { kind: "web-page" as const }])(
  "after %j the same text can be tried again",
  async (fault) => {
    await askForFault({ path: "describeMode/create", ...fault });
    await dispatch(describeModeCreate());
    expect(state()).toMatchObject({ result: [], loading: false, prompt: "A kitchen" });
    expect(openDialogs.get()).toEqual([]);
  },
);
