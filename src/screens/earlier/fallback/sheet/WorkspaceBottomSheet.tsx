// The body's one sheet.
import { BottomSheetScrollView, BottomSheetView } from "@gorhom/bottom-sheet";
import type { ComponentType, Ref } from "react";
import { useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { BareSheet } from "@/components/overlays/sheets/BareSheet";
import { PressableBackdrop } from "@/components/overlays/sheets/Sheet";
import { type SheetHandle, useSheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { PreserveManager } from "@/screens/earlier/preserve/PreserveManager";
import { NewStyleManager } from "@/screens/earlier/styles/NewStyleManager";
import { createStyles, view } from "@/theme/createStyles";
import { AboutManager } from "./AboutManager";
import { LayersManager } from "./LayersManager";
import { ManagerScrollView } from "./ManagerScrollView";

/**
 * What a page gets from the sheet. A page may ignore it, as the preserve page does.
 */
type Closable = { onClose: () => void };

/**
 * The scroll view is supplied here for this manager, whereas the About and Layers managers bring
 * their own.
 */
const StylePage = (props: Closable) => (
  <BottomSheetScrollView>
    <NewStyleManager {...props} />
  </BottomSheetScrollView>
);

/** The manager scrolls itself, in the height that it is given. */
function PreservePage() {
  // The height is a fixed share of the window, 304 points of 800. The bottom inset is added below
  // it as a margin and does not shorten the manager.
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return (
    <BottomSheetView>
      <View style={{ height: height * 0.38, marginBottom: bottom }}>
        <PreserveManager />
      </View>
    </BottomSheetView>
  );
}

/**
 * Stands in for a number that has no manager, so the sheet still has something to take its height
 * from.
 */
const EmptyPage = () => <ManagerScrollView />;

/** By the number of their control. */
const managers: ComponentType<Closable>[] = [StylePage, PreservePage, AboutManager, LayersManager];

type WorkspaceBottomSheetProps = {
  /**
   * The parent opens the sheet through this handle; there is no visible prop.
   */
  bottomSheetModalRef: Ref<SheetHandle>;
  /**
   * An index into managers, so the order of that array must match the controls: 0 is styles and 3
   * is layers.
   */
  selectedControl: number;
  onSheetChanges?: (index: number) => void;
};

export function WorkspaceBottomSheet({
  bottomSheetModalRef,
  selectedControl,
  onSheetChanges,
}: WorkspaceBottomSheetProps) {
  // One dismiss serves both the sheet's own closing and the page's onClose, so visible has a
  // single owner.
  const { visible, dismiss } = useSheetHandle(bottomSheetModalRef);
  // Moving to another manager swaps the component type, so React unmounts the old page and its
  // unsaved draft or choice goes with it.
  const Manager = managers[selectedControl] ?? EmptyPage;
  return (
    <BareSheet
      visible={visible}
      onClose={dismiss}
      onChange={onSheetChanges}
      backdropComponent={PressableBackdrop}
      backgroundStyle={styles.ground}
      handleStyle={styles.strip}
      handleIndicatorStyle={styles.handle}
    >
      <Manager onClose={dismiss} />
    </BareSheet>
  );
}

const styles = createStyles(() => ({
  ground: view({ borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: "white" }),
  strip: view({ paddingTop: 8, paddingBottom: 4 }),
  handle: view({ width: 40, height: 4, borderRadius: 12, backgroundColor: "#0c1821" }),
}));
