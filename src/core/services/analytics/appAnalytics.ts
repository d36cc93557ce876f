import { createEventQueue } from "./eventQueue";
import type { AppAnalytics } from "./types";

const send = createEventQueue("app", { size: 20, interval: 5000 });
let currentUser: string | null = null;

export const appAnalytics: AppAnalytics = {
  logEvent: (name, payload) => send(name, { ...payload, user_id: currentUser }),
  setUserId: (userId) => {
    currentUser = userId;
  },
  logLogin: (method) => appAnalytics.logEvent("login", { method }),
};
