// Flags from outside, before anybody is let in: the remote flags and the central configuration document are fetched
// together, and once both have settled, whatever their outcome, the account and the onboarding question follow.
import {
  getDidOverwriteDisableBubblesFlagStorage,
  getEnableOldRenovationExperienceStorage,
  shouldAskForOneTimeSurvey,
} from "@/core/device/flags";
import { logger } from "@/core/logger";
import { remoteConfig } from "@/core/services/remoteConfig/remoteConfig";
import type { RemoteConfig } from "@/core/services/remoteConfig/types";
import { createAppThunk } from "@/store/createAppThunk";
import { setAuthListener } from "@/store/session/authListener";
import {
  setDidOverwriteDisableBubblesFlag,
  setEnableOldRenovationExperience,
  setIsOnboardingComplete,
  setRemoteConfig,
  setRemoteConfigLoaded,
} from "@/store/session/sessionSlice";
import { store } from "@/store/store";
import { fetchCentralRemoteConfig } from "./fetchCentralRemoteConfig";

const fetchTimeout = 20_000;
const hour = 3_600_000;

export const initializeConfig = () => fetchAndActivateRemoteConfig();

export async function fetchAndActivateRemoteConfig() {
  await Promise.allSettled([loadRemoteFlags(), fetchCentralRemoteConfig()]);
  logger.debug("[fetchAndActivateRemoteConfig] Remote config settled");
  store.dispatch(setRemoteConfigLoaded(true));
  setAuthListener();
  void askForOnboarding();
}

/** A thunk, so that it is made again with the other loads that a start has missed. */
export const getRemoteFlags = createAppThunk("session/getRemoteFlags", async (_: void, { dispatch }) => {
  await remoteConfig.fetch({ minimumFetchInterval: hour, fetchTimeout });
  const values = parseValues(await remoteConfig.activate());
  logger.debug("[fetchAndActivateRemoteConfig] Parsed config values:", Object.keys(values));
  void loadDeviceSettings();
  dispatch(setRemoteConfig(values));
});

async function loadRemoteFlags() {
  try {
    await store.dispatch(getRemoteFlags()).unwrap();
  } catch (error) {
    logger.error("[fetchAndActivateRemoteConfig] Remote config fetch error:", error);
  }
}

/** Every value arrives as text: JSON where it parses, else the text itself. */
function parseValues(texts: Record<string, string>): Partial<RemoteConfig> {
  const parse = (text: string): unknown => {
    try {
      return JSON.parse(text);
    } catch {
      return text;
    }
  };
  return Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, parse(text)]));
}

async function loadDeviceSettings() {
  store.dispatch(setEnableOldRenovationExperience(await getEnableOldRenovationExperienceStorage()));
  store.dispatch(setDidOverwriteDisableBubblesFlag(await getDidOverwriteDisableBubblesFlagStorage()));
}

async function askForOnboarding() {
  try {
    store.dispatch(setIsOnboardingComplete(!(await shouldAskForOneTimeSurvey())));
  } catch (error) {
    logger.error("[fetchAndActivateRemoteConfig] Error checking onboarding status:", error);
    store.dispatch(setIsOnboardingComplete(true));
  }
}

/** Fetches the flags whatever their age; they count from the next start on. */
export async function refreshRemoteConfig() {
  logger.debug("[remoteConfig] Refreshing remote config");
  try {
    await remoteConfig.fetch({ minimumFetchInterval: 0, fetchTimeout });
    logger.debug("[remoteConfig] Remote config refreshed successfully");
  } catch (error) {
    logger.error("[remoteConfig] Remote config fetch error:", error);
  }
}
