// What the feature-request board's service is told with a request.
import type { getState } from "@/core/storeAccessors";
import { userHeaders } from "./userHeaders";

let readState: typeof getState | undefined;

/** Once, at start-up: from then on requests name the session's user and the open project. */
export function setupFeedbackServiceInterceptors(getStoreState: typeof getState) {
  readState = getStoreState;
}

export function getAuthHeaders() {
  const state = readState?.();
  return userHeaders(state?.session.user, state?.workspace.collection?.id);
}
