import { getAnalytics, logEvent, logLogin, setUserId } from "@react-native-firebase/analytics";
import type { AppAnalytics, EventPayload } from "./types";

const analytics = getAnalytics();

/** The service refuses a name with other signs, or a longer one. */
const fitName = (name: string) => name.replace(/\W/g, "_").slice(0, 40);

/** It keeps texts and numbers only. */
const fitPayload = (payload: EventPayload = {}) =>
  Object.fromEntries(
    Object.entries(payload)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([name, value]) => [
        fitName(name),
        typeof value === "string" || typeof value === "number" ? value : JSON.stringify(value),
      ]),
  );

export const firebaseAnalytics: AppAnalytics = {
  logEvent: (name, payload) => logEvent(analytics, fitName(name), fitPayload(payload)),
  setUserId: (userId) => setUserId(analytics, userId),
  logLogin: (method) => logLogin(analytics, { method }),
};
