// Without a live-chat service, the local backend's pages stand in. `SupportWindow` shows the one that is open.
import { createClient } from "@/core/api/createClient";
import { identityHeaders } from "@/core/api/requestHeaders";
import { config } from "@/core/config";
import { openLink } from "@/core/device/openLink";
import { showDialog } from "@/core/overlays";
import { createWatchedList } from "@/core/watched";
import type { LiveChat } from "./types";

/** It has no address until the service has answered. */
export type SupportPage = { id: "support"; address?: string };

export const supportPages = createWatchedList<SupportPage>();
export const closeSupportPage = () => supportPages.remove("support");

const root = `${config.localBackend}/support`;
const support = createClient(root, { headers: [identityHeaders] });

/**
 * Collected until `reset`, and sent whole with each request for a window.
 */
let values: Record<string, string> = {};

function offerEmail(draft = "") {
  const details = Object.entries(values).map(([key, value]) => `${key}: ${value}`);
  // A draft "Hi" with `platform` set to "android" gives "Hi", an empty line and "platform:
  // android". Encoding keeps line breaks and signs such as "&" from cutting the address short.
  const address = `mailto:${config.supportEmail}?body=${encodeURIComponent([draft, "", ...details].join("\n"))}`;
  showDialog({
    title: "Support Not Reached",
    message: "Please try again, or write to us.",
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Write an E-mail", onPress: () => void openLink(address, ["mailto"]) },
    ],
  });
}

async function show(view: "chat" | "help", draft?: string) {
  const page: SupportPage = { id: "support" };
  // Put in before the request, so the window can open at once and wait for its address.
  supportPages.put(page);
  const answer = await support
    .post<{ path: string }>("window", { values, view, draft }, { expect: { path: "text" } })
    .catch(() => undefined);
  // Compares the object, not its id. If the page was closed meanwhile, or closed and opened anew,
  // this answer belongs to an earlier request and is dropped, and a late failure offers no e-mail
  // either.
  if (!supportPages.get().includes(page)) return;
  // Puts a copy under the same id instead of changing the listed object.
  if (answer) return supportPages.put({ ...page, address: `${root}/${answer.data.path}` });
  closeSupportPage();
  offerEmail(draft);
}

export const localLiveChat: LiveChat = {
  configure: () => undefined,
  // Removing the page also makes a `show` that is still waiting give up, so the previous user's
  // window cannot appear afterwards.
  reset() {
    values = {};
    closeSupportPage();
  },
  setSessionValue: (key, value) => void (values[key] = value),
  showChat: (draft) => void show("chat", draft),
  showHelpCentre: () => void show("help"),
};
