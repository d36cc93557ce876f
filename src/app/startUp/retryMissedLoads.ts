// The loads that the app makes once, at its start or for a new account. One that failed is made again: after a growing
// pause, and at once when the app or the network comes back.
import { queryClient } from "@/core/api/queryClient";
import { keepTrying, onReturn } from "@/core/keepTrying";
import { getBoardsAsyncThunk } from "@/store/board/boardThunks";
import { operationOf } from "@/store/createAppThunk";
import type { AppDispatch, RootState } from "@/store/rootState";
import {
  fetchUserColorTones,
  getChats,
  getDbUserThunk,
  getUserAssets,
  myProjectsAsyncThunk,
} from "@/store/session/accountThunks";
import {
  getAppAssets,
  getAppMetadataThunk,
  getFeedListThunk,
  getSurveysData,
} from "@/store/session/appThunks";
import { startListeningSessionState } from "@/store/session/sessionListeners";
import { selectUserId } from "@/store/session/sessionSelectors";
import { store } from "@/store/store";
import { getSpacesAsyncThunk, getStylesAsyncThunk } from "@/store/workspace/catalogueThunks";
import { getRemoteFlags } from "./initializeConfig";

type Load = {
  typePrefix: string;
  (): (dispatch: AppDispatch, getState: () => RootState, extra: unknown) => { unwrap(): Promise<unknown> };
};

const loads = [
  getRemoteFlags,
  getAppMetadataThunk,
  getAppAssets,
  getSpacesAsyncThunk,
  getStylesAsyncThunk,
  getFeedListThunk,
  getSurveysData,
  getDbUserThunk,
  fetchUserColorTones,
  getUserAssets,
  getChats,
];

/** Their screens offer to try again themselves, and are not to flicker while the network stays away. */
const followers = [myProjectsAsyncThunk, getBoardsAsyncThunk];

const known = new Map<string, Load>([...loads, ...followers].map((load) => [load.typePrefix, load]));
const isFollower = (load: Load) => followers.some((follower) => follower === load);

/** Answers with the function that ends it. */
export function retryMissedLoads() {
  /** Each with the function that gives it up. */
  const missed = new Map<Load, () => void>();

  async function make(load: Load) {
    // Without an account the whole start is made again, once there is one.
    if (!selectUserId(store.getState())) throw new Error("There is no account yet");
    await store.dispatch(load()).unwrap();
  }
  const retry = (load: Load, error: unknown) =>
    isFollower(load)
      ? onReturn(() => void store.dispatch(load()))
      : keepTrying(() => make(load), undefined, Promise.reject(error));

  const stopListening = startListeningSessionState({
    // A further page of the feed is asked for by scrolling.
    predicate: (action) => known.has(operationOf(action)) && !(action.meta as { arg?: unknown }).arg,
    effect: (action) => {
      const load = known.get(operationOf(action))!;
      if (action.type.endsWith("/fulfilled")) {
        missed.get(load)?.();
        missed.delete(load);
      } else if (action.type.endsWith("/rejected") && !missed.has(load)) {
        missed.set(load, retry(load, action.error));
      }
    },
  });
  const stopRefetching = onReturn(
    () =>
      void queryClient.refetchQueries({ type: "active", predicate: ({ state }) => state.status === "error" }),
  );

  return () => {
    stopListening();
    stopRefetching();
    missed.forEach((giveUp) => giveUp());
  };
}
