// The moves along the order of the onboarding's screens. A screen's key is its route name.
import { logger } from "@/core/logger";
import { FALLBACK_ONBOARDING_FLOW } from "@/core/onboardingFlow";

/**
 * Indexing the array type by number gives the type of its elements, so the keys follow the
 * fallback flow and are listed nowhere else.
 */
export type ScreenKey = (typeof FALLBACK_ONBOARDING_FLOW)[number];

type Flow = readonly string[];
type Params = { aboutYouSelection?: string | string[] };
type Navigation = { navigate: (screenKey: string, params?: Params) => void };

/** What the onboarding's stack hands each of its screens. */
export type OnboardingScreenProps = {
  navigation: Navigation & {
    isFocused: () => boolean;
    setOptions: (options: { headerShown: boolean }) => void;
  };
  route: { params?: Params };
};

/** Marks of a flow's end, which have no screen. */
const endMarks = ["Done", "Explore"];

/**
 * The membership test has to come first. For an unknown key indexOf gives -1, and with a step of 1
 * that would read index 0 and name the first screen as the next. In the flow ["Intro", "Done"],
 * "Intro" leads forward to "Done" and back to index -1, which holds nothing and so becomes null.
 */
const neighbour =
  (step: number) =>
  (screenKey: string, flow: Flow = FALLBACK_ONBOARDING_FLOW) =>
    flow.includes(screenKey) ? (flow[flow.indexOf(screenKey) + step] ?? null) : null;

export const getNextScreenName = neighbour(1);
export const getPreviousScreenName = neighbour(-1);

export const isFirstScreen = (screenKey: string, flow: Flow = FALLBACK_ONBOARDING_FLOW) =>
  flow[0] === screenKey;
export const isLastScreen = (screenKey: string, flow: Flow = FALLBACK_ONBOARDING_FLOW) =>
  flow.at(-1) === screenKey;

export function goToNextScreen(navigation: Navigation, screenKey: string, flow?: Flow, params?: Params) {
  const next = getNextScreenName(screenKey, flow);
  // At the end of a flow this does nothing and logs nothing, so a last page needs its own way out.
  if (next && !endMarks.includes(next)) navigation.navigate(next, params);
}

export function goToPreviousScreen(
  navigation: Navigation,
  screenKey: string,
  flow: Flow = FALLBACK_ONBOARDING_FLOW,
) {
  const previous = getPreviousScreenName(screenKey, flow);
  if (previous) navigation.navigate(previous);
  else if (isFirstScreen(screenKey, flow)) logger.warn("The start of the onboarding flow is reached");
  else logger.warn(`The screen ${screenKey} is not in the onboarding flow`, flow);
}
