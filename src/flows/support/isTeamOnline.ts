/** The support team works from Monday to Friday, 9:00 to 19:00, four hours behind UTC. */
export function isTeamOnline(now: Date) {
  const day = now.getUTCDay();
  const hour = now.getUTCHours() - 4;
  return day >= 1 && day <= 5 && hour >= 9 && hour < 19;
}
