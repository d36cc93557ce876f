import type { ImageLoadEventData } from "expo-image";
import { useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import { containedSize, type Size } from "@/core/utils/geometry";

/**
 * The box of a picture that is fitted whole into an area, for corners or layers that must meet its edges. `onLayout`
 * belongs on the area, `onLoad` on the picture; until that has loaded it counts as `assumed`.
 */
export function useFittedPicture(assumed: Size) {
  const [area, setArea] = useState<Size>({ width: 0, height: 0 });
  const [loaded, setLoaded] = useState<Size>();
  return {
    box: containedSize(loaded ?? assumed, area),
    loaded,
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setArea({ width: layout.width, height: layout.height }),
    onLoad: ({ source: { width, height } }: ImageLoadEventData) => setLoaded({ width, height }),
  };
}
