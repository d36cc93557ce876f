/** Compares dotted versions part by part; a part that is missing or no number counts as 0. */
export function isNewerVersion(candidate: string, current: string) {
  const parts = (version: string) => version.split(".").map((part) => Number.parseInt(part, 10) || 0);
  const [ours, theirs] = [parts(current), parts(candidate)];
  for (let index = 0; index < Math.max(ours.length, theirs.length); index++) {
    const difference = (theirs[index] ?? 0) - (ours[index] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}
