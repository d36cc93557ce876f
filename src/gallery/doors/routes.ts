import type { Door } from "../door";
import { everyRoute, type ScreenName } from "../routes/everyRoute";

/** One past for all of them, so that they can be taken in turn. */
const past = {
  projects: 3,
  outputs: 3,
  favorites: 1,
  boards: 2,
  consultations: 2,
  chatMessages: 6,
  estimates: true,
  history: true,
  bubbles: true,
};

export const doors: Door[] = Object.entries(everyRoute).map(([name, { from, open }]) => ({
  name,
  past,
  from,
  open: (entry) => open(entry, name as ScreenName),
}));
