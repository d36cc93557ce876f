// The sheet library's own ground and handle call themselves sliders, though a screen reader can move neither.
import { type BottomSheetBackgroundProps, BottomSheetHandle } from "@gorhom/bottom-sheet";
import type { ComponentProps } from "react";
import { View } from "react-native";

export const unspoken = { accessible: false, accessibilityRole: null, accessibilityLabel: null } as const;

export const SheetGround = ({ pointerEvents, style }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={style} />
);

export const SheetHandle = (props: ComponentProps<typeof BottomSheetHandle>) => (
  <BottomSheetHandle {...props} {...unspoken} accessibilityHint={null} />
);
