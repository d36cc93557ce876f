import { useRef } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import { getFeedListThunk } from "@/store/session/appThunks";
import { selectFeedList, selectFeedLoading } from "@/store/session/sessionSelectors";
import { HEIGHT } from "@/theme/viewport";
import { feedTileCount, MAX_FEED_TILES } from "./layOutFeed";

const threshold = HEIGHT * 0.5;
const pause = 1000;

/** For the scroll events of the screen that the feed ends: asks for more when the end comes near, one page at a time. */
export function useFeedPaging() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const isAsking = useRef(false);

  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    if (contentOffset.y + layoutMeasurement.height < contentSize.height - threshold) return;
    const list = selectFeedList(getState());
    if (isAsking.current || selectFeedLoading(getState()) || feedTileCount(list) === MAX_FEED_TILES) return;

    isAsking.current = true;
    void dispatch(getFeedListThunk({ enableOffset: true })).finally(() => {
      setTimeout(() => (isAsking.current = false), pause);
    });
  };
}
