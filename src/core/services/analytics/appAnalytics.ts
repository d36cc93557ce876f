import { phoneAdapters } from "../phoneAdapters";
import { createEventQueue } from "./eventQueue";
import type { AppAnalytics } from "./types";

const send = createEventQueue("app", { size: 20, interval: 5000 });
let currentUser: string | null = null;

const local: AppAnalytics = {
  logEvent: (name, payload) => send(name, { ...payload, user_id: currentUser }),
  setUserId: (userId) => {
    currentUser = userId;
  },
  logLogin: (method) => local.logEvent("login", { method }),
};

const real = phoneAdapters.appAnalytics;

export const appAnalytics: AppAnalytics = real
  ? {
      logEvent: (name, payload) => real.tell((service) => service.logEvent(name, payload)),
      setUserId: (userId) => real.tell((service) => service.setUserId(userId)),
      logLogin: (method) => real.tell((service) => service.logLogin(method)),
    }
  : local;
