/*
 * Passes a user's id to the native crash SDK, looking up its default instance at each call.
 */
import { getCrashlytics, setUserId } from "@react-native-firebase/crashlytics";
import type { NativeCrashes } from "./types";

export const crashlytics: NativeCrashes = { setUserId: (userId) => setUserId(getCrashlytics(), userId) };
