// Read from the language tag. The library would also work out number formats, for which the browser loads its tables:
// the slowest single step of the start's first request.
import type { DeviceLocale } from "./types";

export function deviceLocale(): DeviceLocale {
  const [, languageCode, regionCode] =
    /^([a-z]+)(?:-[a-z]{4})?(?:-([a-z]{2}|\d{3})\b)?/i.exec(navigator.language) ?? [];
  return { languageCode: languageCode?.toLowerCase(), regionCode: regionCode?.toUpperCase() };
}
