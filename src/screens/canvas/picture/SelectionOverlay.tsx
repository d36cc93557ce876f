/*
 * Lays the selection tools over the picture in a full-size layer and puts them in a box of the
 * picture's dimensions, so they cover just the picture. The mode steers the touch handling and the
 * spoken texts, and it goes on to the tools.
 */
import { View } from "react-native";
import { SelectionTools, type SelectionToolsProps } from "@/components/marking/selection/SelectionTools";
import { createStyles, view } from "@/theme/createStyles";

/** The drawn area over the picture. While nothing is being drawn, touches pass through to the picture. */
export function SelectionOverlay({ selectionMode, imageDimensions, ...tools }: SelectionToolsProps) {
  // With no mode this gives "Lasso" too, but the label uses the word only while a mode is set.
  const tool = selectionMode === "rectangle" ? "Rectangle" : "Lasso";
  return (
    <View
      pointerEvents={selectionMode ? "box-none" : "none"}
      role="group"
      accessibilityLabel={
        selectionMode ? `Selection tools active. ${tool} selection mode.` : "Selection overlay active"
      }
      accessibilityHint={selectionMode && "Draw on the image to select an area for renovation"}
      style={styles.overlay}
    >
      <View pointerEvents="box-none" style={imageDimensions}>
        <SelectionTools
          {...tools}
          imageDimensions={imageDimensions}
          selectionMode={selectionMode ?? "lasso"}
        />
      </View>
    </View>
  );
}

const styles = createStyles(() => ({
  overlay: view({ position: "absolute", inset: 0, alignItems: "center" }),
}));
