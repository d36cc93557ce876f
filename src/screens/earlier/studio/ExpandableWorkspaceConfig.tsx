// The settings in a sheet that never closes, above the Renovate bar. It is a part of its screen, not a modal: the
// style picker and the viewer open over it.
import BottomSheet, { BottomSheetScrollView, useBottomSheet } from "@gorhom/bottom-sheet";
import { type RefObject, useEffect, useRef, useState } from "react";
import { useAnimatedReaction } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { scheduleOnRN } from "react-native-worklets";
import { Press } from "@/components/buttons/Press";
import { TextInputBase } from "@/components/fields/TextInput";
import { Icon } from "@/components/icons/Icon";
import { sheetField } from "@/components/overlays/sheets/BareSheet";
import { SheetGround, unspoken } from "@/components/overlays/sheets/sheetParts";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { MobileWorkspaceBottomSheet } from "@/screens/earlier/classic/config/MobileWorkspaceBottomSheet";
import { RenovateButton, useRenovateBarHeight } from "@/screens/earlier/classic/config/RenovateButton";
import { useCreationParams } from "@/screens/earlier/classic/config/useCreationParams";
import { dark } from "@/screens/earlier/classic/shared/dark";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectDisableWorkspaceRenovateButton,
  selectImageUploadLoading,
  selectWorkspaceOperationLoading,
} from "@/store/workspace/progressSelectors";
import { selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import { selectIsSketch } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, view } from "@/theme/createStyles";

/**
 * Used twice: it is the height of the handle and the lowest snap point, so at the lowest stop the
 * handle is what stays visible above the bar. Change it in one place and both follow.
 */
const HANDLE_HEIGHT = 40;
/**
 * Indexes into snapPoints below, which has to stay in this order, from low to high, with three
 * entries. Adding or removing a stop there means changing these numbers too.
 */
const stops = { lowest: 0, middle: 1, highest: 2 };

type ExpandableWorkspaceConfigProps = { bottomSheetModalRef: RefObject<BottomSheet | null> };

/**
 * The ref belongs to the parent, which collapses the sheet through it when the list is scrolled
 * down. The sheet and the bar are siblings in a fragment, so both are laid out against the
 * parent's own box.
 */
export function ExpandableWorkspaceConfig({ bottomSheetModalRef }: ExpandableWorkspaceConfigProps) {
  const insets = useSafeAreaInsets();
  const barHeight = useRenovateBarHeight();
  const { fullSheet = false } = useCreationParams();
  const isSketch = useAppSelector(selectIsSketch);
  // The selector answers the opposite question, hence the negation. Without the bar the sheet's
  // bottomInset falls to 0, so no empty strip is left where the bar would stand.
  const hasBar = !useAppSelector(selectDisableWorkspaceRenovateButton);
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  const isUploading = useAppSelector(selectImageUploadLoading);
  useFirstRender(isUploading);

  // Dynamic sizing is off because it would add a stop for the height of the content, and the
  // indexes in stops would then no longer be sure to match. The last padding inside the scroll
  // view is the safe area's, so the final setting can be scrolled clear of the screen's edge.
  return (
    <>
      <BottomSheet
        ref={bottomSheetModalRef}
        {...unspoken}
        index={fullSheet ? stops.highest : stops.middle}
        snapPoints={[HANDLE_HEIGHT, isSketch ? "45%" : "43%", "68%"]}
        enableDynamicSizing={false}
        bottomInset={hasBar ? barHeight : 0}
        keyboardBehavior="interactive"
        keyboardBlurBehavior="restore"
        android_keyboardInputMode="adjustPan"
        handleComponent={Handle}
        backgroundComponent={SheetGround}
        backgroundStyle={styles.sheet}
      >
        <BottomSheetScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ paddingBottom: insets.bottom }}
        >
          <TextInputBase value={sheetField}>
            <MobileWorkspaceBottomSheet />
          </TextInputBase>
        </BottomSheetScrollView>
      </BottomSheet>
      {hasBar && <RenovateButton loading={isRendering} initialLoading={isUploading} />}
    </>
  );
}

/**
 * Has to be rendered by the BottomSheet, as its handleComponent, because useBottomSheet reads the
 * context of the sheet around it.
 */
function Handle() {
  const { snapToIndex, animatedIndex } = useBottomSheet();
  // Follows the sheet's position and not the presses: the limit is (1 + 2) / 2 = 1.5, so at 1.4
  // the sheet counts as low and at 1.6 as expanded. The reaction runs on the UI thread, so the
  // state is set through scheduleOnRN.
  const [isExpanded, setIsExpanded] = useState(false);
  // The sheet reports the stops that it slides to, but not those that a finger takes it to.
  useAnimatedReaction(
    () => animatedIndex.get() > (stops.middle + stops.highest) / 2,
    (isHigh) => scheduleOnRN(setIsExpanded, isHigh),
  );

  // From the lowest or the middle stop a press goes to the highest, and from the highest to the
  // lowest. The middle stop is thus never the target of a press.
  function toggle() {
    animateNextLayout();
    snapToIndex(isExpanded ? stops.lowest : stops.highest);
  }

  return (
    <Press accessibilityLabel="Settings" aria-expanded={isExpanded} onPress={toggle} style={styles.handle}>
      <Icon name="chevron-up" size={34} color={dark.ink} style={isExpanded && styles.turned} />
    </Press>
  );
}

/** A new project that came with a wish for a style renders as soon as it exists, once in a visit. */
function useFirstRender(isUploading: boolean) {
  // The hook runs inside the settings component, so its ref lasts as long as that component stays
  // mounted.
  const dispatch = useAppDispatch();
  const { isProjectCreation, customStyle, autoStyle } = useCreationParams();
  const projectId = useAppSelector(selectWorkspaceProjectCollectionId);
  // Waits for the upload to end and the project to have an id. Boolean reduces the mix of strings
  // and flags to true or false, so a change from one truthy value to another does not run the
  // effect again.
  const isDue = Boolean(!isUploading && isProjectCreation && projectId && (customStyle || autoStyle));
  // A ref and not state, since nothing on the screen depends on it. Without it, a new customStyle
  // while isDue is still true would start another render.
  const hasStarted = useRef(false);

  useEffect(() => {
    if (!isDue || hasStarted.current) return;
    hasStarted.current = true;
    // With autoStyle alone, customStyle is undefined here and is passed on as such. The flag above
    // is set before the dispatch and is not taken back, so a failed render is not repeated by this
    // hook.
    void dispatch(renovateAsyncThunk({ customStyle, customStyleSource: "copilot", newCustomStyle: true }));
  }, [isDue, customStyle, dispatch]);
}

/**
 * The zero radius covers all corners first, and the two top corners then override it, which leaves
 * the lower edge square against the bar.
 */
const styles = createStyles(({ borderRadius }) => ({
  sheet: view({
    borderRadius: 0,
    borderTopLeftRadius: borderRadius.xxl,
    borderTopRightRadius: borderRadius.xxl,
    backgroundColor: dark.sheet,
  }),
  handle: view({ height: HANDLE_HEIGHT, alignItems: "center", justifyContent: "center" }),
  turned: { transform: [{ rotate: "180deg" }] },
}));
