import { deviceLocale } from "@/core/device/locale";
import { en, type OnboardingTexts } from "./en";
import { es } from "./es";
import { fr } from "./fr";

export const onboardingStrings: Record<string, OnboardingTexts> = { en, es, fr };

export type TextKey = keyof OnboardingTexts;

/** Chosen once in a run, by the first of the device's languages. */
const texts = onboardingStrings[deviceLocale().languageCode ?? "en"] ?? en;

export const translate = (key: TextKey) => texts[key];
