// The build's settings, typed. Nothing else in the app reads the environment.
import Constants from "expo-constants";
import type { extra } from "../../app.config";

type BuildConfig = typeof extra;

export const config = Constants.expoConfig?.extra as BuildConfig;
