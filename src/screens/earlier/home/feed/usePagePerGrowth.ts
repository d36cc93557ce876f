import { useRef } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";
import { useAppDispatch } from "@/store/hooks";
import { getFeedListThunk } from "@/store/session/appThunks";

const nearEnd = 500;

/**
 * For the scroll view that the feed ends: asks for the next page near the end, once for each size of the content. So a
 * page that brings nothing new is the last one.
 */
export function usePagePerGrowth() {
  const dispatch = useAppDispatch();
  const content = useRef({ height: 0, isLocked: false });

  return {
    onContentSizeChange: (_width: number, height: number) => {
      content.current = { height, isLocked: false };
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { height, isLocked } = content.current;
      if (isLocked || nativeEvent.contentOffset.y + nativeEvent.layoutMeasurement.height < height - nearEnd)
        return;
      content.current = { height, isLocked: true };
      void dispatch(getFeedListThunk({ enableOffset: true }));
    },
  };
}
