// Values fixed when the app loads. Rotation does not change them: layouts that must follow it ask for the
// current window instead.
import { nativeApplicationVersion } from "expo-application";
import Constants from "expo-constants";
import { Dimensions } from "react-native";
import { config } from "./config";

export const version = Constants.expoConfig?.version || nativeApplicationVersion || "0.0.0";
export const appVersion = nativeApplicationVersion ? `v${nativeApplicationVersion}` : "";

const loadedWindow = Dimensions.get("window");
export const windowWidth = loadedWindow.width;
export const windowHeight = loadedWindow.height;

/** A near-white placeholder for remote pictures. */
export const whiteBlurHash = "00R:NZ";

/** The placeholder of style and result pictures. */
export const blurHash = "LPK^$,t8x^RO?^bHVsozVujrS4V@";

export const iOSBundleId = config.bundleId;
export const FEEDBACK_API_BASE_URL = config.hosts.feedback;
export const SECRET_USERNAME = config.developerAccessCode;

/** Whether `typed` opens the developer screen. Without a configured code nothing does. */
export const isDeveloperAccessCode = (typed: string) => SECRET_USERNAME !== "" && typed === SECRET_USERNAME;

export const FirebaseAuthErrorCodes = {
  "auth/credential-already-in-use": "auth/credential-already-in-use",
  "auth/email-already-in-use": "auth/email-already-in-use",
  "auth/user-disabled": "auth/user-disabled",
} as const;

/** True from the moment this run is found to be the first of the install. */
export let isFirstSession = false;

export function markFirstSession() {
  isFirstSession = true;
}
