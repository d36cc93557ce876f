import { useRef, useState } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  useWindowDimensions,
} from "react-native";

/** Pages as wide as the window, turned by a finger or by `turnTo`. Spread `pagerProps` on their `ScrollView`. */
export function usePager() {
  const { width } = useWindowDimensions();
  const ref = useRef<ScrollView>(null);
  const [index, setIndex] = useState(0);

  function turnTo(page: number) {
    setIndex(page);
    ref.current?.scrollTo({ x: page * width });
  }

  // Only a page that has come to rest counts: on the way there the pager passes the one that was left.
  function onScroll({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
    const page = Math.round(contentOffset.x / width);
    if (Math.abs(contentOffset.x - page * width) < 1) setIndex(page);
  }

  const pagerProps = {
    ref,
    onScroll,
    horizontal: true,
    pagingEnabled: true,
    showsHorizontalScrollIndicator: false,
    scrollEventThrottle: 16,
  };
  return { index, turnTo, pagerProps };
}
