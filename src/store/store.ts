// The one store of the app. Code that the slices are built from reaches it through `core/storeAccessors`.
import { combineReducers, configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { setStoreAccessors } from "@/core/storeAccessors";
import { boardMiddlewareListener } from "./board/boardListeners";
import { boardSlice } from "./board/boardSlice";
import { bubbleMiddlewareListener } from "./bubble/bubbleListeners";
import { bubbleReducer } from "./bubble/bubbleSlice";
import { isOfEarlierAccount } from "./createAppThunk";
import { describeModeSlice } from "./describeMode/describeModeSlice";
import { designerGptMiddlewareListener } from "./designerGpt/designerGptListeners";
import { designerGptSlice } from "./designerGpt/designerGptSlice";
import { editorSlice } from "./editor/editorSlice";
import type { RootState } from "./rootState";
import { sessionMiddlewareListener } from "./session/sessionListeners";
import { sessionSlice } from "./session/sessionSlice";
import { workspaceMiddlewareListener } from "./workspace/workspaceListeners";
import { workspaceSlice } from "./workspace/workspaceSlice";

declare module "@/core/storeAccessors" {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- gives the accessors their type
  interface AppState extends RootState {}
}

const reducer = combineReducers({
  session: sessionSlice.reducer,
  workspace: workspaceSlice.reducer,
  designerGpt: designerGptSlice.reducer,
  describeMode: describeModeSlice.reducer,
  editor: editorSlice.reducer,
  bubble: bubbleReducer,
  board: boardSlice.reducer,
});

export const store = configureStore({
  // What an earlier account had under way was forgotten with it: its end must not stop this one's waiting.
  reducer: (state: RootState | undefined, action: UnknownAction) =>
    state && isOfEarlierAccount(action) ? state : reducer(state, action),
  // Some actions hold what the user drew; a released build shows them to no debugger.
  devTools: __DEV__,
  middleware: (getDefaultMiddleware) =>
    getDefaultMiddleware({ immutableCheck: false, serializableCheck: false }).concat(
      // For one action the effects start from the last of these to the first.
      workspaceMiddlewareListener.middleware,
      designerGptMiddlewareListener.middleware,
      sessionMiddlewareListener.middleware,
      bubbleMiddlewareListener.middleware,
      boardMiddlewareListener.middleware,
    ),
});

setStoreAccessors(store.getState, store.dispatch);
