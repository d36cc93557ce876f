import { BottomSheetScrollView } from "@gorhom/bottom-sheet";
import type { ReactNode } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { spacing } from "@/theme/tokens";

/** The page of a manager in the sheet, which takes its height from it. */
export function ManagerScrollView({ children }: { children?: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <BottomSheetScrollView keyboardShouldPersistTaps="handled">
      <View style={{ gap: spacing.base, padding: spacing.lg, paddingBottom: bottom + spacing.xl }}>
        {children}
      </View>
    </BottomSheetScrollView>
  );
}
