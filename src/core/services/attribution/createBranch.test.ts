import branch from "react-native-branch";
import { createBranch } from "./createBranch";

jest.mock("react-native-branch", () => ({ subscribe: jest.fn() }));

const link = "https://plinthora.app.link/friend";
const signInLink = "https://plinthora.app/?mode=signIn&code=1";
const params = { referralCode: "ADA" };

test.each([
  ["an open that came before the root listened is opened", link, false, [params]],
  [
    "after an error screen it is only replayed",
    link,
    true,
    [{ ...params, "+rn_cached_initial_event": true }],
  ],
  ["a used sign-in link is not replayed", signInLink, true, []],
])("%s", (_, uri, hasRootLeft, expected) => {
  const attribution = createBranch();
  const sdk = jest.mocked(branch.subscribe).mock.lastCall![0] as { onOpenComplete(open: object): void };
  const early = jest.fn();
  const leave = attribution.subscribe({ onOpenComplete: early });
  sdk.onOpenComplete({ error: null, uri, params });
  if (hasRootLeft) leave();

  const heard: unknown[] = [];
  attribution.subscribe({ onOpenComplete: (open) => heard.push(open.params) });
  expect(early).toHaveBeenCalledTimes(1);
  expect(heard).toEqual(expected);
});
