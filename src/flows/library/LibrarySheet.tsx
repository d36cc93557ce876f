// The opened library sheet: a choice in it becomes the workspace's style or its material, never both.
import { useBottomSheet } from "@gorhom/bottom-sheet";
import { useEffect, useState } from "react";
import { View } from "react-native";
import { BareSheet } from "@/components/overlays/sheets/BareSheet";
import { CustomBackdrop } from "@/components/overlays/sheets/CustomBackdrop";
import { asDialog } from "@/components/overlays/asDialog";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";
import { shouldShowMaterialTabTooltip } from "@/core/device/flags";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, view } from "@/theme/createStyles";
import { LibraryBrowser } from "./browser/LibraryBrowser";
import { TopHeader } from "./browser/TopHeader";
import { useLibraryState } from "./browser/useLibraryState";
import type { InspoLibModalTabs } from "./InspoLibModalTabs";
import { useSheetChoice } from "./useSheetChoice";

/**
 * Position 0 is the lower stop and 1 the full height. `RiseWithKeyboard` counts on that order when
 * it tests for 0.
 */
const snapPoints = ["80%", "100%"];
/**
 * Leaves Styles and Materials in the tab bar. It filters only the bar: the section drawn below
 * follows `library.tab`.
 */
const disabledTabs: InspoLibModalTabs[] = ["community", "upload"];

type LibrarySheetProps = {
  visible: boolean;
  onClose: () => void;
  initialTab: InspoLibModalTabs;
  /**
   * A new number brings `initialTab` back even when that tab is unchanged, because
   * `useLibraryState` compares the two joined, as in "styles 1" and then "styles 2".
   */
  tabRequest?: number;
  onCloseSheet?: () => void;
};

export function LibrarySheet({ visible, onClose, initialTab, tabRequest, onCloseSheet }: LibrarySheetProps) {
  const library = useLibraryState(initialTab, tabRequest, visible);
  const choice = useSheetChoice(library, { dismiss: onClose, onCloseSheet });
  const [isHintShown, setIsHintShown] = useState(false);

  // Runs whenever the sheet settles at a stop. A closed sheet reports -1, so closing it clears the
  // hint without asking the device, and so does having the Materials tab already open.
  const checkHint = async (position: number) => {
    const mayShow = position >= 0 && library.tab !== "materials";
    // A failed lookup counts as not due, so the hint stays hidden and no rejection escapes the
    // handler.
    const isDue = mayShow && (await shouldShowMaterialTabTooltip().catch(() => false));
    setIsHintShown(isDue);
    if (isDue) trackEvent("tooltip_materialmatch_shown");
  };

  return (
    <BareSheet
      visible={visible}
      onClose={onClose}
      snapPoints={snapPoints}
      backdropComponent={CustomBackdrop}
      onChange={checkHint}
    >
      <View {...asDialog("Revevoraror Odidira")} style={styles.fill}>
        <TopHeader
          hasSelection={choice.hasSelection}
          isUploading={choice.isAnalyzing}
          onConfirm={choice.confirm}
          onCancel={choice.cancel}
        />
        <LibraryBrowser
          library={library}
          disabledTabs={disabledTabs}
          isUploading={choice.isAnalyzing}
          showMaterialTooltip={visible && isHintShown}
          onDismissMaterialTooltip={() => setIsHintShown(false)}
          onUploadStylePress={choice.pickReferencePicture}
          onReferencePicture={choice.makeStyleOf}
          onMaterialUploaded={choice.applyUploadedMaterial}
          onCloseSheet={onCloseSheet}
        />
      </View>
      <RiseWithKeyboard />
    </BareSheet>
  );
}

/** The sheet library does this for its own text field only, which cannot run in a browser. */
function RiseWithKeyboard() {
  const { animatedIndex, expand, snapToIndex } = useBottomSheet();
  const isKeyboardUp = useGetKeyboardVisibility();
  // Raises a sheet resting at the lower stop while the keyboard is up, and lowers it again
  // afterwards.
  useEffect(() => {
    // The animated index is fractional while the sheet moves: 0.4 rounds to 0 and is raised, 0.6
    // rounds to 1 and is left alone.
    const before = Math.round(animatedIndex.get());
    if (!isKeyboardUp || before !== 0) return;
    expand();
    // Runs when the keyboard goes. A sheet the user has meanwhile dragged to about 0.5 stays under
    // their control.
    return () => {
      // A sheet on its way out is not called back.
      if (animatedIndex.get() > 0.99) snapToIndex(before);
    };
  }, [isKeyboardUp, animatedIndex, expand, snapToIndex]);
  return null;
}

const styles = createStyles(() => ({ fill: view({ flex: 1 }) }));
