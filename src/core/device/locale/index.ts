/*
 * Gives the first locale the system lists, or an empty object without one.
 */
import { getLocales } from "expo-localization";
import type { DeviceLocale } from "./types";

export const deviceLocale = (): DeviceLocale => getLocales()[0] ?? {};
