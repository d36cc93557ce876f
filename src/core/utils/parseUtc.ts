const WITHOUT_ZONE = /^(\d{4}-\d\d-\d\d)[T ](\d\d:\d\d(?::\d\d(?:\.\d+)?)?)$/;

/** A service's time. Without a zone it is UTC, where `Date` would take the device's. Nothing for what is no time. */
export function parseUtc(time: string | null | undefined) {
  const date = new Date(String(time).trim().replace(WITHOUT_ZONE, "$1T$2Z"));
  return Number.isNaN(date.getTime()) ? undefined : date;
}
