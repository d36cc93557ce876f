// The four buttons that open and close the panels under the footer. Each shows what is chosen in its panel.
import type { ReactNode } from "react";
import { Keyboard, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Style } from "@/core/api/projectTypes";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import { fetchAndUpdateCollectionObjects } from "@/store/workspace/analysisThunks";
import { selectCollectionCurrentMaskObjects, selectUserMaskId } from "@/store/workspace/projectSelectors";
import { selectWorkspaceSelectedControl } from "@/store/workspace/screenSelectors";
import { setWorkspaceControl } from "@/store/workspace/workspaceActions";
import {
  selectWorkspaceSelectedMaskLabelIds,
  selectWorkspaceSelectedStyle,
} from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { selectChosenLevel } from "../controls/selectChosenLevel";
import { TourAnchor } from "../tour/TourHost";

/**
 * These ids are also the keys of the panel table in SubSectionController. That table is keyed by
 * plain strings, so the compiler does not notice an id that has no panel.
 */
type ControlId = "referenceImage" | "styles" | "preserve" | "renovationLevel";

/**
 * One of the three sources is enough, and an empty list counts as nothing preserved. Reducing them
 * to a boolean means the buttons redraw when the answer flips, not whenever a list changes.
 */
const selectIsPreserved = (state: RootState) =>
  Boolean(
    selectWorkspaceSelectedMaskLabelIds(state)?.length ||
    selectUserMaskId(state) ||
    selectCollectionCurrentMaskObjects(state)?.length,
  );

/**
 * Reference image and Styles share one chosen style. Its type decides which of them shows the
 * preview, so they never both do: an "image" style goes to the first, any other style to the
 * second, and with no style both show plain icons.
 */
export function ControlButtons() {
  const dispatch = useAppDispatch();
  const openControl = useAppSelector(selectWorkspaceSelectedControl);
  const style = useAppSelector(selectWorkspaceSelectedStyle);
  const isPreserved = useAppSelector(selectIsPreserved);
  const level = useAppSelector(selectChosenLevel);
  const isReference = style?.type === "image";

  // Pressing the open control closes it, and pressing another swaps panels in one step. With
  // "styles" open, "styles" stores undefined, while "preserve" stores "preserve".
  const onControlPress = (id: ControlId) => {
    // The fetch is started without waiting for it, so the panel does not have to wait for the
    // result before it opens.
    if (id === "preserve") void dispatch(fetchAndUpdateCollectionObjects());
    Keyboard.dismiss();
    dispatch(setWorkspaceControl(id === openControl ? undefined : id));
  };
  // A plain function rather than a component: a component type made anew on each render would make
  // React remount the button every time.
  const button = (id: ControlId, label: string, face: ReactNode) => (
    <Press
      accessibilityLabel={label}
      accessibilityState={{ expanded: id === openControl }}
      onPress={() => onControlPress(id)}
      style={styles.button}
    >
      {face}
    </Press>
  );
  const icon = (id: ControlId, name: IconName, size: number) => (
    <Icon name={name} size={size} color={id === openControl ? Colors.selected : "black"} />
  );
  // The ring has a transparent border while closed, so opening the control changes its colour
  // without moving the row.
  const preview = (id: ControlId, { previewImage }: Style) => (
    <View style={[styles.ring, id === openControl && styles.openRing]}>
      <Picture source={previewImage} size="smallpreview" style={styles.preview} />
    </View>
  );

  return (
    <Row gap={2}>
      {isReference ? (
        button("referenceImage", "Reference image", preview("referenceImage", style))
      ) : (
        <TourAnchor name="referenceImage">
          {button("referenceImage", "Reference image", icon("referenceImage", "add-circle-outline", 30))}
        </TourAnchor>
      )}
      <Text style={styles.or}>or</Text>
      <TourAnchor name="styles">
        {style && !isReference
          ? button("styles", `Styles: ${style.name}`, preview("styles", style))
          : button("styles", "Styles", icon("styles", "brush-outline", 30))}
      </TourAnchor>
      <View style={styles.divider} />
      <TourAnchor name="preserve">
        {isPreserved
          ? button(
              "preserve",
              "Preserved Area",
              <>
                <Icon name="lock-closed" size={18} color="black" />
                <Text style={styles.caption}>Preserved Area</Text>
              </>,
            )
          : button("preserve", "Preserve areas", icon("preserve", "lock-open-outline", 18))}
      </TourAnchor>
      <TourAnchor name="renovationLevel">
        {button(
          "renovationLevel",
          `Renovation level: ${level.name}`,
          <>
            {icon("renovationLevel", "options-outline", 18)}
            <Text style={styles.caption}>{level.name}</Text>
          </>,
        )}
      </TourAnchor>
    </Row>
  );
}

/**
 * Everything has to fit the button height of 44. A preview takes 30 plus 2 of padding and 4 of
 * border, which is 36. An icon of 18, a gap of 2 and two caption lines of 10 take 40.
 */
const styles = createStyles(({ colors, borderRadius, fontFamily }) => ({
  button: view({ minWidth: 40, height: 44, alignItems: "center", justifyContent: "center", gap: 2 }),
  ring: view({ padding: 1, borderWidth: 2, borderColor: "transparent", borderRadius: borderRadius.full }),
  openRing: view({ borderColor: colors.selected }),
  preview: image({ width: 30, height: 30, borderRadius: 15 }),
  or: text({ fontSize: 12, color: colors.textSecondary }),
  divider: view({ width: 1, height: 26, marginHorizontal: 4, backgroundColor: colors.gray[300] }),
  caption: text({
    maxWidth: 54,
    paddingHorizontal: 1,
    fontSize: 8,
    lineHeight: 10,
    fontFamily: fontFamily.medium,
    color: colors.blue[900],
    textAlign: "center",
  }),
}));
