// The sheet library's own ground and handle call themselves sliders, though a screen reader can move neither.
import { type BottomSheetBackgroundProps, BottomSheetHandle } from "@gorhom/bottom-sheet";
import type { ComponentProps } from "react";
import { Platform, View } from "react-native";
import { useCovering } from "@/components/overlays/toasts/ToastLayer";

export const unspoken = { accessible: false, accessibilityRole: null, accessibilityLabel: null } as const;

export function SheetGround({ pointerEvents, style }: BottomSheetBackgroundProps) {
  const ref = Platform.OS === "web" ? holdFrame : undefined;
  return <View {...useCovering()} ref={ref} pointerEvents={pointerEvents} style={style} />;
}

/** A browser would scroll the frame to what takes the focus while the sheet still rises, and leave its head cut off. */
function holdFrame(ground: unknown) {
  const frame = (ground as HTMLElement | null)?.parentElement?.parentElement;
  if (frame) frame.style.overflow = "clip";
}

export const SheetHandle = (props: ComponentProps<typeof BottomSheetHandle>) => (
  <BottomSheetHandle {...props} {...unspoken} accessibilityHint={null} />
);
