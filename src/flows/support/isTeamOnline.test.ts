/*
 * Checks both edges of the working day, a night and a weekend.
 */
import { isTeamOnline } from "./isTeamOnline";

test.each([
  ["Mon, 05 Jan 2026 12:59", false],
  ["Mon, 05 Jan 2026 13:00", true],
  ["Fri, 09 Jan 2026 22:59", true],
  ["Fri, 09 Jan 2026 23:00", false],
  ["Tue, 06 Jan 2026 02:00", false],
  ["Sat, 10 Jan 2026 15:00", false],
])("on %s UTC the team is online: %s", (time, isOnline) => {
  // Without the suffix the text would be read in the machine's own time zone.
  expect(isTeamOnline(new Date(`${time} UTC`))).toBe(isOnline);
});
