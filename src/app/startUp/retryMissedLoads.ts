// The loads that the app makes once, at its start or for a new account. One that failed is made again: after a growing
// pause, and at once when the app or a browser's network comes back.
import type { SerializedError, UnknownAction } from "@reduxjs/toolkit";
import { onlineManager } from "@tanstack/react-query";
import { AppState } from "react-native";
import { queryClient } from "@/core/api/queryClient";
import { getBoardsAsyncThunk } from "@/store/board/boardThunks";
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
  (): (dispatch: AppDispatch, getState: () => RootState, extra: unknown) => unknown;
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

const firstPause = 2000;
const longestPause = 15_000;
/** For a service that answers, but refuses. One that cannot be reached is tried as long as the app is in front. */
const roundsForRefusals = 5;

const operationOf = ({ type }: UnknownAction) => type.slice(0, type.lastIndexOf("/"));
const known = new Map<string, Load>([...loads, ...followers].map((load) => [load.typePrefix, load]));
const isFollower = (load: Load) => followers.some((follower) => follower === load);

/** Answers with the function that ends it. */
export function retryMissedLoads() {
  const missed = new Set<Load>();
  let rounds = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function retry(isWanted: (load: Load) => boolean) {
    // Without an account the whole start is made again, once there is one.
    if (!selectUserId(store.getState())) return;
    for (const load of [...missed]) if (isWanted(load)) void store.dispatch(load());
  }

  function retryLater() {
    timer ??= setTimeout(
      () => {
        timer = undefined;
        rounds++;
        if (AppState.currentState !== "background") retry((load) => !isFollower(load));
      },
      Math.min(firstPause * 2 ** rounds, longestPause),
    );
  }

  function retryNow() {
    rounds = 0;
    retry(() => true);
    void queryClient.refetchQueries({ type: "active", predicate: ({ state }) => state.status === "error" });
  }

  const stopListening = startListeningSessionState({
    // A further page of the feed is asked for by scrolling.
    predicate: (action) => known.has(operationOf(action)) && !(action.meta as { arg?: unknown }).arg,
    effect: (action) => {
      const load = known.get(operationOf(action))!;
      missed.delete(load);
      if (action.type.endsWith("/rejected")) {
        missed.add(load);
        const isUnreachable = (action.error as SerializedError).code !== undefined;
        if (!isFollower(load) && (isUnreachable || rounds < roundsForRefusals)) retryLater();
      } else if (action.type.endsWith("/fulfilled") && rounds > 0 && !timer) {
        // Android tells nobody that its network is back: a retry that works does.
        retryNow();
      }
    },
  });
  const foreground = AppState.addEventListener("change", (state) => state === "active" && retryNow());
  const stopWatchingNetwork = onlineManager.subscribe((isOnline) => isOnline && retryNow());

  return () => {
    clearTimeout(timer);
    stopListening();
    foreground.remove();
    stopWatchingNetwork();
  };
}
