// The support chat. Without a live-chat service the same question goes to the support team by e-mail.
import { config } from "@/core/config";
import { openLink } from "@/core/device/openLink";
import { getState } from "@/core/storeAccessors";

type LiveChatOptions = {
  /** Opens the search of the help centre instead of the conversation. */
  openFaq?: boolean;
  /** What the user's message begins with. */
  message?: string;
};

export function openLiveChat({ openFaq = false, message = "" }: LiveChatOptions = {}) {
  const { user, projects } = getState().session;
  const about = {
    ...(user && { user_id: user.id, user_email: user.email ?? "" }),
    project_count: String(projects?.length ?? 0),
    platform: "android",
  };
  const subject = openFaq ? "A question about Plinthora" : "Chat with the Plinthora team";
  const details = Object.entries(about).map(([key, value]) => `${key}: ${value}`);
  const body = [message, "", ...details].join("\n");
  const address = `mailto:${config.supportEmail}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
  void openLink(address, ["mailto"]);
}
