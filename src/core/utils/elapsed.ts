type Moment = Date | string | number | null | undefined;

/**
 * The whole seconds, minutes, hours and days since a time; nothing for what is no time. Never below zero, since the
 * server's clock may be ahead of this one.
 */
export function elapsedSince(time: Moment, now: number) {
  const milliseconds = Math.max(0, now - new Date(time ?? NaN).getTime());
  if (Number.isNaN(milliseconds)) return undefined;
  const whole = (unit: number) => Math.floor(milliseconds / unit);
  return { seconds: whole(1000), minutes: whole(60_000), hours: whole(3_600_000), days: whole(86_400_000) };
}

/** "42s", "5m", "3h" or "12d". */
export function getTimeAgo(time: Moment, now: number) {
  const age = elapsedSince(time, now);
  if (!age) return "";
  if (age.minutes < 1) return `${age.seconds}s`;
  if (age.hours < 1) return `${age.minutes}m`;
  return age.days < 1 ? `${age.hours}h` : `${age.days}d`;
}
