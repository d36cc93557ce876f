/*
 * Forwards the user's id to the phone's crash service; where there is no adapter for it, the call
 * does nothing.
 */
import { phoneAdapters } from "../phoneAdapters";
import type { NativeCrashes } from "./types";

export const nativeCrashes: NativeCrashes = {
  setUserId: (userId) => phoneAdapters.nativeCrashes?.tell((service) => service.setUserId(userId)),
};
