// The sheet library's own ground and handle call themselves sliders, though a screen reader can move neither.
import { type BottomSheetBackgroundProps, BottomSheetHandle } from "@gorhom/bottom-sheet";
import type { ComponentProps } from "react";
import { View } from "react-native";
import { useCovering } from "@/components/overlays/toasts/ToastLayer";

export const unspoken = { accessible: false, accessibilityRole: null, accessibilityLabel: null } as const;

export function SheetGround({ pointerEvents, style }: BottomSheetBackgroundProps) {
  return <View {...useCovering()} pointerEvents={pointerEvents} style={style} />;
}

export const SheetHandle = (props: ComponentProps<typeof BottomSheetHandle>) => (
  <BottomSheetHandle {...props} {...unspoken} accessibilityHint={null} />
);
