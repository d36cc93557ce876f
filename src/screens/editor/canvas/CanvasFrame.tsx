// The picture's box in the middle of the space that it is given, which two fingers zoom and move. Its children are the
// layers of that box, and learn its size and zoom from `useCanvas`. The parent clips.
import { createContext, type ReactNode, use, useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated, { type SharedValue } from "react-native-reanimated";
import { useZoomPan, type ZoomRules } from "@/components/pictures/zoom/useZoomPan";
import { containedSize, type Size } from "@/core/utils/geometry";
import { required } from "@/core/utils/required";
import { createStyles, view } from "@/theme/createStyles";
import { closeHints } from "../hintToasts";

const rules: ZoomRules = { min: 1, max: 7.99, about: "centre", pan: "twoFingers", give: 0, shrinks: true };

const CanvasContext = createContext<{ box: Size; ratio: number; zoom: SharedValue<number> } | undefined>(
  undefined,
);

export const useCanvas = () => required(use(CanvasContext), "A layer needs a CanvasFrame around it");

type CanvasFrameProps = {
  /** The picture is narrower only where it would not fit. */
  width: number;
  /** Width over height. */
  ratio: number;
  /** Shows the picture unzoomed, and leaves all fingers to the layers. */
  still?: boolean;
  children: ReactNode;
};

export function CanvasFrame({ width, ratio, still = false, children }: CanvasFrameProps) {
  const [space, setSpace] = useState<Size>();
  const room = { width: Math.min(width, space?.width ?? 0), height: space?.height ?? 0 };
  const box = containedSize({ width: ratio, height: 1 }, room);
  const { frame, gesture, contentStyle, scale, reset } = useZoomPan({ rules, content: box, enabled: !still });

  const unzoom = useEffectEvent(() => reset());
  useEffect(() => {
    if (still) unzoom();
  }, [still]);

  return (
    <GestureDetector gesture={gesture}>
      <View
        {...frame}
        onLayout={(event) => {
          frame.onLayout(event);
          const { layout } = event.nativeEvent;
          // In a browser a screen beneath another one has no size, and its layers must outlast that.
          if (layout.width && layout.height) setSpace(layout);
        }}
        // Sees every touch first, and leaves it to whoever it is for.
        onStartShouldSetResponderCapture={() => {
          closeHints();
          return false;
        }}
        style={styles.frame}
      >
        {space && (
          <Animated.View style={[styles.box, box, contentStyle]}>
            <CanvasContext value={{ box, ratio, zoom: scale }}>{children}</CanvasContext>
          </Animated.View>
        )}
      </View>
    </GestureDetector>
  );
}

const styles = createStyles(() => ({
  frame: view({ flex: 1, alignSelf: "stretch", alignItems: "center", justifyContent: "center" }),
  // Outside the flow, so that its size never feeds back into the frame's.
  box: view({ position: "absolute" }),
}));
