/** The first of the user's languages, such as "de" and "AT". */
export type DeviceLocale = { languageCode?: string | null; regionCode?: string | null };
