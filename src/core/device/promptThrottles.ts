// How often the app may interrupt: to ask about a tool, to offer signing in, to tell what is new.
import { version } from "@/core/constants";
import { number, text } from "./deviceFlag";
import { getFeedbackItem } from "./flags";

const toolSkipped = (tool: string) => number(`skipOtherToolsFeedback-${tool}`);
const paintSkipped = number("skipPaintFeedback");
const propsSkipped = number("skipPropsFeedback");
const lastSignInPopup = number("lastSignPopupTime");
const lastWhatsNew = text("lastWhatsNewVersion");

const signInPause = 24 * 60 * 60 * 1000;

export const shouldShowOtherToolsFeedback = (tool: string) => getFeedbackItem(toolSkipped(tool), tool);
export const setSkipOtherToolsFeedback = (tool: string) => toolSkipped(tool).set(Date.now());
export const shouldShowPaintFeedback = () => getFeedbackItem(paintSkipped);
export const setSkipPaintFeedback = () => paintSkipped.set(Date.now());
export const shouldShowPropsFeedback = () => getFeedbackItem(propsSkipped);

export const saveLastSignPopupTime = () => lastSignInPopup.set(Date.now());

export async function getShouldPopupSignIn() {
  const last = await lastSignInPopup.get();
  return last === null || Date.now() - last > signInPause;
}

/** True once for each version of the app. */
export async function shouldShowWhatsNewByVersion() {
  const last = await lastWhatsNew.get();
  lastWhatsNew.set(version).catch(() => undefined);
  return last !== version;
}
