// Lets the user mark one area of a picture, with a rectangle or by drawing around it, and turns the area into a mask. The
// caller lays the tools exactly over the picture's box, shown unzoomed, and keeps what it is handed.
import { StyleSheet, View } from "react-native";
import type { Point, Size } from "@/core/utils/geometry";
import { maskUri } from "./drawMask";
import { LassoSelection } from "./LassoSelection";
import { RectangleSelection } from "./RectangleSelection";
import { boundsOf, cornersOf, reportedBounds, type SelectionBounds } from "./selectionGeometry";

export type SelectionMode = "rectangle" | "lasso";

export type SelectionToolsProps = {
  /** Without one no tool takes touches. */
  selectionMode?: SelectionMode;
  /** The box's size in points. */
  imageDimensions: Size;
  /** The picture's, where it does not fill the box: it lies in the middle. */
  pictureSize?: Size;
  /** The caller's generation runs: the rectangle stands still and pulses. */
  loading?: boolean;
  /** Told for every finished selection, before its mask. */
  setCurrentBounds?: (bounds: SelectionBounds) => void;
  setCurrentPathData: (path: string, box: Size) => void;
  /** The mask as an inline PNG picture as large as the box, white where something was selected. */
  setCurrentMaskUri: (uri: string) => void;
  /** A drawn area that the caller still holds: it is shown when the tools come back. */
  currentPathData?: string;
};

export function SelectionTools({
  selectionMode,
  imageDimensions,
  pictureSize,
  loading = false,
  setCurrentBounds,
  setCurrentPathData,
  setCurrentMaskUri,
  currentPathData,
}: SelectionToolsProps) {
  const finish = (outline: Point[]) => {
    setCurrentBounds?.(reportedBounds(boundsOf(outline)));
    setCurrentMaskUri(maskUri(outline, imageDimensions));
  };

  return (
    <View pointerEvents="box-none" style={styles.tools}>
      <RectangleSelection
        isActive={selectionMode === "rectangle"}
        imageDimensions={imageDimensions}
        loading={loading}
        onSelectionComplete={(bounds) => finish(cornersOf(bounds))}
      />
      {selectionMode === "lasso" && (
        <LassoSelection
          isActive
          imageDimensions={imageDimensions}
          pictureSize={pictureSize}
          shownPath={currentPathData}
          onSelectionComplete={(path, outline) => {
            setCurrentPathData(path, imageDimensions);
            finish(outline);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ tools: { ...StyleSheet.absoluteFill, zIndex: 100 } });
