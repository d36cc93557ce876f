// The picture that the user works on, in its rounded frame: zoomed and moved by the fingers, compared with the original,
// and with the tools for selecting an area of it.
import { useState } from "react";
import { Keyboard, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useGetKeyboardVisibility } from "@/components/useGetKeyboardVisibility";
import { useRestingWindow } from "@/components/useRestingWindow";
import { useAppSelector } from "@/store/hooks";
import {
  selectInputImageId,
  selectWorkspaceOutputImageSize,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { AREA_MARGIN, areaBox, restingPicture } from "./canvasArea";
import { CanvasPicture } from "./CanvasPicture";
import { useCanvasZoom } from "./useCanvasZoom";

export function DisplayImageSection() {
  const window = useRestingWindow();
  const { top } = useSafeAreaInsets();
  const box = areaBox(window, top);
  const pictureSize = useAppSelector(selectWorkspaceOutputImageSize);
  const resting = restingPicture(pictureSize, box, window.width - 2 * AREA_MARGIN);
  const selectedOutput = useAppSelector(selectWorkspaceRenovationGridOutput);
  const inputImageId = useAppSelector(selectInputImageId);
  const isKeyboardVisible = useGetKeyboardVisibility();
  const [isComparing] = useState(false);
  const zoom = useCanvasZoom({ ...resting, isSelecting: false, hasSelection: false });

  return (
    <View
      style={[styles.area, { height: box.height }]}
      // Any touch closes the keyboard, and is still the picture's.
      onStartShouldSetResponderCapture={() => {
        if (isKeyboardVisible) Keyboard.dismiss();
        return false;
      }}
    >
      <GestureDetector gesture={zoom.gesture}>
        <View {...zoom.frame} style={styles.frame}>
          <Animated.View style={[box, zoom.contentStyle]}>
            {inputImageId && (
              <CanvasPicture
                key={inputImageId}
                inputImageId={inputImageId}
                resultImageId={selectedOutput === inputImageId ? undefined : selectedOutput}
                isComparing={isComparing}
              />
            )}
          </Animated.View>
        </View>
      </GestureDetector>
    </View>
  );
}

const styles = createStyles((theme) => ({
  area: view({ margin: AREA_MARGIN, borderRadius: theme.borderRadius.xl, overflow: "hidden" }),
  frame: view({ flex: 1, alignItems: "center", justifyContent: "center" }),
}));
