// Session actions that other slices and the session's own operations need: kept apart from the slice, which imports
// those operations.
import { createAction } from "@reduxjs/toolkit";

/**
 * Another account has taken the place of the one held before, or nobody is signed in any more. Every slice drops
 * what belonged to the earlier account: its projects, chats, boards, the open project.
 */
export const accountChanged = createAction("session/accountChanged");
