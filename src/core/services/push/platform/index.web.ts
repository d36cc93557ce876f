// A browser gets its push messages from the local backend, while the page is open, and shows them as its own
// notifications when the user is elsewhere.
import { createClient } from "@/core/api/createClient";
import { config } from "@/core/config";
import { text } from "@/core/device/deviceFlag";
import { newUUID } from "@/core/utils/newUUID";
import type { PushPayload, PushPlatform } from "./types";

const storedToken = text("browserPushToken");
/**
 * Browsers say "default" while the user has not decided.
 */
const permissions = { granted: "granted", denied: "denied", default: "undetermined" } as const;
const hasNotifications = () => typeof Notification !== "undefined";

async function keepToken() {
  const token = (await storedToken.get()) ?? newUUID();
  await storedToken.set(token);
  return token;
}

/**
 * Holds the promise and not the text, so two early callers share one `keepToken`. Otherwise both
 * could find the store empty and each make a token of its own.
 */
let token: Promise<string> | undefined;

export const pushPlatform: PushPlatform = {
  getPermission: async () => (hasNotifications() ? permissions[Notification.permission] : "denied"),
  requestPermission: async () => hasNotifications() && (await Notification.requestPermission()) === "granted",
  async getToken() {
    // Checked on each call, even once the token is known. `subscribeToTopic` and `listen` go
    // through here, so without permission they reject as well, and no socket is opened.
    if ((await pushPlatform.getPermission()) !== "granted") throw new Error("Notifications are not allowed");
    return (token ??= keepToken());
  },
  subscribeToTopic: async (topic) =>
    createClient(`${config.localBackend}/push`).post("topics", {
      topic,
      token: await pushPlatform.getToken(),
    }),
  async listen({ onTap }) {
    const address = config.localBackend.replace("http", "ws");
    const socket = new WebSocket(`${address}/push/socket?token=${await pushPlatform.getToken()}`);
    socket.onmessage = (event) => {
      // A message that comes while the page has the focus is dropped, not kept for later.
      if (document.hasFocus()) return;
      const { title, body, data } = JSON.parse(event.data) as {
        title: string;
        body: string;
        data: PushPayload;
      };
      // The page is running whenever this fires, so the source is never "closed_app". `onToken`
      // goes unused, since the token stays the same for as long as the page is open.
      new Notification(title, { body }).onclick = () => {
        window.focus();
        onTap(data, "background");
      };
    };
    return () => socket.close();
  },
};
