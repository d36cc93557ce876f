import { DragDropContentView as DropTarget } from "expo-drag-drop-content-view";
import { StyleSheet, View } from "react-native";
import type { DragDropContentViewProps } from "./types";

export function DragDropContentView({ onEnter, onExit, onDrop }: DragDropContentViewProps) {
  return (
    // Touches are kept from it: on a long press it would start a drag of its own. Drags arrive all the same.
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <DropTarget
        style={StyleSheet.absoluteFill}
        onEnter={onEnter}
        onExit={onExit}
        onDragEnd={onExit}
        onDrop={({ assets = [] }) =>
          onDrop(
            assets.flatMap(({ uri, type, fileName }) => (uri ? { uri, mimeType: type, name: fileName } : [])),
          )
        }
      />
    </View>
  );
}
