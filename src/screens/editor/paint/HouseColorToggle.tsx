// Switches the house's paint between a generated picture and the user's own taps.
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { showDialog } from "@/core/overlays";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPaintHistory, selectPanelSelectedHouseColorView } from "@/store/workspace/paintSelectors";
import { selectPanelAfterImageId } from "@/store/workspace/panelSelectors";
import {
  resetPanelPaintHistory,
  setPaintSelectedAction,
  setPanelAfterImageId,
  setPanelColorView,
} from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { showPaintHint } from "../hintToasts";

const BLUE = "#007AFF";

/**
 * `as const` keeps the ids and icon names as literal types, which the comparison with the current
 * view and the `Icon` props rely on. Only the AI segment carries an icon.
 */
const segments = [
  { id: "ai", name: "AI", icon: "sparkles" },
  { id: "custom", name: "Custom", icon: undefined },
] as const;

export function HouseColorToggle() {
  const dispatch = useAppDispatch();
  const current = useAppSelector(selectPanelSelectedHouseColorView);
  // Either a generated picture or at least one paint step counts, because `switchView` throws both
  // away.
  const hasChanges = useAppSelector(
    (state) => !!selectPanelAfterImageId(state) || selectPaintHistory(state).length > 0,
  );

  // Clears the history and the generated picture before the view changes, so the new view does not
  // start with the old one's work. `current` is the value of the last render and does not change
  // with these dispatches. That is why the check after the flip still asks for "ai": it means that
  // the user has just arrived in the custom view, where taps paint and the hint is of use.
  function switchView() {
    dispatch(resetPanelPaintHistory());
    dispatch(setPanelAfterImageId(undefined));
    // The other view has no control that would put the brush away.
    dispatch(setPaintSelectedAction("fillPaint"));
    dispatch(setPanelColorView(current === "ai" ? "custom" : "ai"));
    if (current === "ai")
      showPaintHint(
        "s-fill",
        "Smart Fill",
        "Please tap on area to paint, and it will automatically paint the areas.",
      );
  }

  // Both segments use this handler and none passes its id, so the pill works as one switch: a
  // press on the selected half changes the view as well. With nothing to lose it switches at once;
  // otherwise "Cancel" leaves the store untouched.
  function onPress() {
    if (!hasChanges) return switchView();
    showDialog({
      title: "Current Changes Will Be Lost",
      message: "Are you sure you want to switch?",
      buttons: [
        { text: "Cancel", style: "cancel" },
        { text: "Switch", onPress: switchView },
      ],
    });
  }

  return (
    <View style={styles.pill}>
      {segments.map(({ id, name, icon }) => {
        // Selection swaps the colours: white on blue for the current view, blue on the white pill
        // for the other.
        const selected = id === current;
        const color = selected ? "white" : BLUE;
        return (
          <Press
            key={id}
            accessibilityLabel={name}
            accessibilityState={{ selected }}
            onPress={onPress}
            style={[styles.segment, selected && styles.current]}
          >
            <Text style={[styles.name, { color }]}>{name}</Text>
            {icon && <Icon name={icon} size={16} color={color} />}
          </Press>
        );
      })}
    </View>
  );
}

/**
 * Each segment has a fixed width, so the halves stay equal although only one has an icon. The pill
 * is positioned absolutely and takes no room from the picture.
 */
const styles = createStyles(({ spacing, shadows, fontFamily, textVariants }) => ({
  pill: view({
    position: "absolute",
    top: 10,
    flexDirection: "row",
    padding: spacing.xs,
    borderRadius: 25,
    backgroundColor: "white",
    ...shadows.base,
  }),
  segment: view({
    width: 80,
    height: 32,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xs,
    borderRadius: 21,
  }),
  current: view({ backgroundColor: BLUE }),
  name: text({ ...textVariants.sm, fontFamily: fontFamily.bold }),
}));
