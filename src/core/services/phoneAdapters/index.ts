// Each is chosen by the key that also links its native code (app.config.ts). Without that code, the SDK would throw
// as soon as it is imported.
import { config } from "@/core/config";
import { loadOnce } from "../loadOnce";
import type { PhoneAdapters } from "./types";

/**
 * A missing key, or an empty text as key, gives undefined, and `load` is then never called.
 * Otherwise `loadOnce` gets the function and not a promise, so this line itself starts no import.
 */
const given = <Adapter>(key: unknown, load: () => Promise<Adapter>) => (key ? loadOnce(load) : undefined);

const { hasGoogleServices, keys } = config;

/**
 * Which entries exist is settled once, while this module is evaluated; `remoteConfig` and
 * `liveChat` test their entry at that moment to choose between it and a local one. The `import()`
 * calls must stay inside the functions: a static import would evaluate the SDK even where its key
 * is absent. Branch and Crisp are built as part of loading, while the sign-in functions are handed
 * over uncalled.
 */
export const phoneAdapters: PhoneAdapters = {
  appAnalytics: given(
    hasGoogleServices,
    async () => (await import("../analytics/firebaseAnalytics")).firebaseAnalytics,
  ),
  remoteConfig: given(
    hasGoogleServices,
    async () => (await import("../remoteConfig/firebaseFlags")).firebaseFlags,
  ),
  inAppMessages: given(
    hasGoogleServices,
    async () => (await import("../inAppMessages/firebaseMessages")).firebaseMessages,
  ),
  nativeCrashes: given(
    hasGoogleServices,
    async () => (await import("../crashReporting/crashlytics")).crashlytics,
  ),
  attribution: given(keys.branch, async () => (await import("../attribution/createBranch")).createBranch()),
  liveChat: given(keys.crispWebsiteId, async () => (await import("../support/createCrisp")).createCrisp()),
  google: given(
    keys.googleSignInClientId,
    async () => (await import("../auth/providers/askGoogle")).askGoogle,
  ),
  apple: given(keys.appleServiceId, async () => (await import("../auth/providers/askApple")).askApple),
  facebook: given(
    keys.facebookAppId,
    async () => (await import("../auth/providers/askFacebook")).askFacebook,
  ),
};
