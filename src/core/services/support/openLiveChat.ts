// The one way to the support team: tells the live-chat service about the user, and opens its chat or its help centre.
import { config } from "@/core/config";
import { setHasTies } from "@/core/device/flags";
import { getState } from "@/core/storeAccessors";
import { liveChat } from "./liveChat";

type LiveChatOptions = {
  /** Opens the search of the help centre instead of the conversation. */
  openFaq?: boolean;
  /** What the user's message begins with. */
  message?: string;
};

/** Absent until the service is first used. */
let served: { userId?: string } | undefined;

/** The session calls this for each new account: nobody is to read the conversation of the one before. */
export function handLiveChatTo(userId: string | undefined) {
  if (!served || served.userId === userId) return;
  served = { userId };
  liveChat.reset(userId);
}

export function openLiveChat({ openFaq = false, message }: LiveChatOptions = {}) {
  const { user, projects } = getState().session;
  if (!served) {
    liveChat.configure(config.keys.crispWebsiteId);
    // The service may remember somebody from an earlier run.
    liveChat.reset(user?.id);
    served = { userId: user?.id };
  }
  const about = {
    ...(user && { user_id: user.id, user_email: user.email ?? "" }),
    project_count: String(projects?.length ?? 0),
    platform: "android",
  };
  // Who reads its answers is known to nobody.
  if (!openFaq) setHasTies().catch(() => undefined);
  for (const [key, value] of Object.entries(about)) liveChat.setSessionValue(key, value);
  if (openFaq) liveChat.showHelpCentre();
  else liveChat.showChat(message);
}
