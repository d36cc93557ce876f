import branch from "react-native-branch";
import { createBranch } from "./createBranch";

jest.mock("react-native-branch", () => ({ subscribe: jest.fn() }));

const link = "https://plinthora.app.link/friend";
const chatLink = "https://plinthora.app/chat";
const signInLink = "https://plinthora.app/?mode=signIn&code=1";
const params = { referralCode: "ADA" };

/** What the SDK was given to report to. */
const sdk = () =>
  jest.mocked(branch.subscribe).mock.lastCall![0] as {
    onOpenStart(start: object): void;
    onOpenComplete(open: object): void;
  };

test.each([
  ["an open that came before the root listened is opened", link, false, [params]],
  [
    "after an error screen it is only replayed",
    link,
    true,
    [{ ...params, "+rn_cached_initial_event": true }],
  ],
])("%s", (_, uri, hasRootLeft, expected) => {
  const attribution = createBranch();
  const early = jest.fn();
  const leave = attribution.subscribe({ onOpenComplete: early });
  sdk().onOpenComplete({ error: null, uri, params });
  if (hasRootLeft) leave();

  const heard: unknown[] = [];
  attribution.subscribe({ onOpenComplete: (open) => heard.push(open.params) });
  expect(early).toHaveBeenCalledTimes(1);
  expect(heard).toEqual(expected);
});

test("an answer has the address that it belongs to, whatever the SDK says, and sign-in links are the app's", () => {
  const attribution = createBranch();
  const heard: unknown[] = [];
  attribution.subscribe({ onOpenComplete: ({ uri, error }) => heard.push(uri ?? error) });
  sdk().onOpenComplete({ error: null, uri: null, params: { "+non_branch_link": chatLink } });

  for (const uri of [signInLink, link]) {
    sdk().onOpenStart({ uri });
    sdk().onOpenComplete({
      error: "Warning. Session initialization already happened.",
      uri: null,
      params: {},
    });
    sdk().onOpenComplete({ error: null, uri: chatLink, params });
  }

  // The user comes back to the app without a link.
  sdk().onOpenComplete({ error: null, uri: null, params: { "+non_branch_link": chatLink } });
  expect(heard).toEqual([chatLink, link, null]);
});
