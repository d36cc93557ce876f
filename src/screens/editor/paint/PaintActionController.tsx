// The bar under a picture that is painted: Smart Fill or the brush, undo and reset. In the AI view, one button.
import { View } from "react-native";
import { iconAssets } from "@/assets/icons";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { Slider } from "@/components/fields/Slider";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { useOnMount } from "@/core/useOnMount";
import { onPanelStylePressThunk } from "@/store/editor/styleThunk";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectIsPaintedByAi,
  selectPaintAreaSize,
  selectPaintHistory,
  selectPaintLoading,
  selectPaintSelectedAction,
  selectWallPaintHistory,
} from "@/store/workspace/paintSelectors";
import { paintThunk } from "@/store/workspace/paintThunk";
import { selectPanelSelectedToolId } from "@/store/workspace/panelSelectors";
import { setPaintAreaSize } from "@/store/workspace/workspaceActions";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";
import { showPaintHint, TAP_A_WALL } from "../hintToasts";
import { usePaintActions } from "./usePaintActions";

/**
 * Every hook is called before the early return for the AI view. `isPaintedByAi` can change while
 * the component stays mounted, and a hook placed after that return would break React's order of
 * hooks.
 */
export function PaintActionController() {
  const dispatch = useAppDispatch();
  const toolId = useAppSelector(selectPanelSelectedToolId);
  const isPaintedByAi = useAppSelector(selectIsPaintedByAi);
  const action = useAppSelector(selectPaintSelectedAction);
  // Adds up two histories, so one step in either is enough to offer "Reset", and in fill mode
  // "Undo".
  const hasHistory = useAppSelector(
    (state) => selectPaintHistory(state).length + selectWallPaintHistory(state).length > 0,
  );
  const actions = usePaintActions();

  // Runs once per mount, so picking another tool while the bar stays up does not bring the hint.
  // Tools other than `paintInterior` get none here.
  useOnMount(() => {
    if (toolId === "paintInterior") showPaintHint("s-fill-initial", "Smart Fill", TAP_A_WALL);
  });

  if (isPaintedByAi) {
    // Takes the same thunk as a press on a style, with `avoidEditor` set. The promise is dropped
    // on purpose, as nothing here waits for the result.
    const visualize = () => void dispatch(onPanelStylePressThunk({ avoidEditor: true }));
    return (
      <Button label="Visualize with AI" iconRight="sparkles" onPress={visualize} style={styles.visualize} />
    );
  }
  // These two flags decide the whole row. With the action "paint", the slider shows, "Brush" is at
  // full strength, "Smart Fill" is dimmed, "Undo" is hidden and "Reset" shows even without
  // history. With "fillPaint", both "Undo" and "Reset" wait for a first step.
  const [isFill, isBrush] = [action === "fillPaint", action === "paint"];
  return (
    <View style={styles.bar}>
      {isBrush && <BrushSize />}
      <Row>
        {isFill && hasHistory && <ActionButton iconName="undo" label="Undo" onPress={actions.undo} />}
        <ActionButton
          iconName="paint-roller"
          label="Brush"
          disabled={!isBrush}
          onPress={actions.chooseBrush}
        />
        <ActionButton
          iconName="color-fill-outline"
          label="Smart Fill"
          disabled={!isFill}
          onPress={actions.chooseFill}
        />
        {(hasHistory || isBrush) && <ActionButton iconName="refresh" label="Reset" onPress={actions.reset} />}
      </Row>
    </View>
  );
}

/**
 * Mounted only while the brush is the chosen action. The slider is locked while a paint request is
 * loading, so a new size cannot start a second one meanwhile.
 */
function BrushSize() {
  const dispatch = useAppDispatch();
  const size = useAppSelector(selectPaintAreaSize);
  const isPainting = useAppSelector(selectPaintLoading);

  // Called when the slider is let go, so one drag causes one request and not one for each value
  // passed. The size is dispatched before the thunk, which therefore starts with the new value
  // already in the store. `useLatestPoints` stands in for coordinates, as there is no new tap.
  function onRelease(value: number) {
    dispatch(setPaintAreaSize(value));
    void dispatch(paintThunk({ useLatestPoints: true }));
  }

  // The picture has an empty `alt` because the slider already carries the label.
  const thumb = <Picture source={iconAssets.PaintArea} alt="" style={styles.thumb} />;
  return (
    <Row gap={8}>
      <Slider
        label="Brush Size"
        min={1}
        max={100}
        value={size}
        disabled={isPainting}
        onRelease={onRelease}
        thumb={thumb}
        style={styles.slider}
      />
      <Text style={styles.label}>Brush Size</Text>
    </Row>
  );
}

type ActionButtonProps = {
  iconName: IconName;
  label: string;
  onPress: () => void;
  /** Only dims it: the button of the action that is not chosen is the one to press. */
  disabled?: boolean;
};

/**
 * `disabled` is not handed to `Press`, so a dimmed button still reacts. For screen readers it is
 * turned round: `disabled: false` is announced as selected. "Undo" and "Reset" leave it out and
 * get no selected state, since they are commands and not choices.
 */
const ActionButton = ({ iconName, label, onPress, disabled }: ActionButtonProps) => (
  <Press
    accessibilityLabel={label}
    accessibilityState={disabled === undefined ? undefined : { selected: !disabled }}
    haptic={false}
    onPress={onPress}
    style={[styles.action, disabled && styles.dimmed]}
  >
    <Icon name={iconName} color="black" />
    <Text style={styles.label}>{label}</Text>
  </Press>
);

/**
 * The minimum width keeps buttons with short and long labels on an even grid; a longer label can
 * still widen its button.
 */
const styles = createStyles(({ spacing, textVariants, fontFamily, borderRadius }) => ({
  visualize: view({ borderRadius: borderRadius.full, backgroundColor: uiKitTheme.colors.blue[600] }),
  // A blur alone would leave the labels unreadable over a dark picture.
  bar: view({
    backgroundColor: "rgba(255, 255, 255, 0.6)",
    alignItems: "center",
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.xs,
  }),
  slider: view({ width: 120 }),
  thumb: image({ width: 22, height: 22 }),
  action: view({ minWidth: 68, alignItems: "center", gap: spacing.xs2, padding: spacing.xs }),
  dimmed: view({ opacity: 0.5 }),
  label: text({ ...textVariants.xs, fontFamily: fontFamily.medium }),
}));
