import { onboarded, walk } from "./walk";

walk(
  "What was missed without a network comes soon after it is back",
  async (user, { host }) => {
    await user.see("New renovation");
    host.isOffline = true;
    await user.press("Designer");
    await user.see("The designers could not be loaded");
    host.isOffline = false;
    await user.see(/^Amara Okafor/);
  },
  { ...onboarded, expected: /No way out of this machine|Initial notification fetch/ },
);
