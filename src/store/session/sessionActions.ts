// Session actions that operations and other slices need: kept apart from the slice, which imports those operations.
import { createAction } from "@reduxjs/toolkit";
import type { SessionUser } from "./sessionState";

/** Without a user: nobody is signed in. */
export const setUser = createAction<SessionUser | undefined>("session/setUser");

export const resetStateOnLogout = createAction("session/resetStateOnLogout");

/**
 * Another account has taken the place of the one held before, or nobody is signed in any more. Every slice drops
 * what belonged to the earlier account: its projects, chats, boards, the open project.
 */
export const accountChanged = createAction("session/accountChanged");
