// The sheet in which one kind of bubble is set up. Its views write their choices at once; "Done" makes the bubble.
import { type ComponentType, useState } from "react";
import { Platform, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { windowHeight } from "@/core/constants";
import { addBubbleToWorkspace, setBubbleControl, setTemplateStyle } from "@/store/bubble/bubbleActions";
import { selectBubbleSelectedControl, selectTemplateStyles } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";
import { PreserveManagerV3 } from "../../preserve/PreserveManagerV3";
import { NewStyleManagerV3 } from "../../styles/NewStyleManagerV3";
import { StyleGrid } from "../../styles/StyleGrid";
import { bubbleOfControl } from "./bubbleOfControl";
import { ColorPicker } from "./ColorPicker";
import { RenovationLevelView } from "./RenovationLevelView";

/** In a browser a list measures itself as it is drawn, and would keep the columns of the small sheet. */
const SMALL_SCALE = Platform.OS === "web" ? 1 : 0.6;

/**
 * A choice goes into the template style, not into the bubbles, so trying several styles in the
 * grid adds none. `onConfirm` is what adds the bubble.
 */
function StylesControlView() {
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(selectTemplateStyles);
  return (
    <StyleGrid
      holder="bubble"
      selectedId={chosen?.id}
      onSelect={(style) => dispatch(setTemplateStyle(style))}
    />
  );
}

/**
 * The sheet draws its views without props, so this fixes the one that is needed here. It stands
 * outside the components to keep its identity; made during a render, it would be mounted anew each
 * time and lose its state.
 */
const PreserveView = () => <PreserveManagerV3 defaultShowShadeViewer={false} />;

/**
 * The keys are the control ids of the bubble state, and `onConfirm` looks up `bubbleOfControl` by
 * the same ids. A new control needs an entry here to show anything, and one there for "Done" to
 * add a bubble.
 */
const views: Record<string, ComponentType> = {
  styles: StylesControlView,
  referenceImage: NewStyleManagerV3,
  preserve: PreserveView,
  renovationLevel: RenovationLevelView,
  colorPicker: ColorPicker,
};

export function ControllerWrapper() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const controlId = useAppSelector(selectBubbleSelectedControl);
  // The view stays in the sheet while that leaves.
  const [shownId, setShownId] = useState(controlId);
  // Setting state during the render makes React start over before it draws the children, so the
  // former view does not flash up. The inequality ends the loop. An id that becomes undefined is
  // passed over: "styles" stays shown while the sheet leaves, and a later "preserve" replaces it.
  if (controlId && controlId !== shownId) setShownId(controlId);

  // Only takes the control away. What a view has already written to the store is not taken back
  // here, and no bubble is added.
  const close = () => dispatch(setBubbleControl(undefined));
  // Builds from `controlId`, not `shownId`, so a sheet that is leaving adds nothing. The state is
  // read at the press and so includes the latest choice. With no builder for the control, or none
  // of its choices made into a bubble, the sheet just closes.
  function onConfirm() {
    const bubble = controlId && bubbleOfControl[controlId]?.(getState());
    if (bubble) dispatch(addBubbleToWorkspace(bubble));
    close();
  }

  return (
    <AnimatedPresence
      visible={Boolean(controlId)}
      role="region"
      aria-label="Bubble settings"
      initial={{ opacity: 0, scale: SMALL_SCALE, translateY: 240 }}
      exit={{ scale: SMALL_SCALE }}
      style={[styles.sheet, !controlId && styles.leaving]}
    >
      <Row justify="space-between" style={styles.buttons}>
        <Button label="Close" variant="neutral" size="sm" onPress={close} />
        <Button label="Done" size="sm" onPress={onConfirm} />
      </Row>
      <SubSectionController controlId={shownId ?? ""} />
    </AnimatedPresence>
  );
}

/**
 * An id without a view leaves the area empty, but its height stays, so the sheet does not
 * collapse.
 */
function SubSectionController({ controlId }: { controlId: string }) {
  const { bottom } = useSafeAreaInsets();
  const ControlView = views[controlId];
  return <View style={[styles.area, { paddingBottom: bottom }]}>{ControlView && <ControlView />}</View>;
}

/**
 * `leaving` lets touches through to the workspace during the exit and keeps the buttons from being
 * pressed twice. The sheet's `zIndex` puts it over the describe field, which has 1000. The area's
 * height is fixed, 300 for a window of 840, and the bottom inset is padding inside it, so the
 * inset takes room from the view and does not raise the sheet.
 */
const styles = createStyles(({ spacing }) => ({
  sheet: view({
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 2000,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: "white",
    boxShadow: "0px -4px 16px 0px rgba(16, 24, 40, 0.14)",
  }),
  leaving: view({ pointerEvents: "none" }),
  buttons: view({ padding: spacing.base, paddingBottom: spacing.xs }),
  area: view({ height: windowHeight / 2.8, overflow: "hidden", backgroundColor: "white" }),
}));
