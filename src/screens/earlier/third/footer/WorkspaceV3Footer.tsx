/*
 * Holds the description field, the control buttons and the Renovate button, and starts a render
 * from them. The field writes its text to a ref, which the button reads when pressed. The open
 * control lives in the store: focusing the field clears it, so the panel closes as the keyboard
 * comes up. Each layout is passed to the owner, which makes room for the footer.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useRef } from "react";
import { ActivityIndicator, type LayoutChangeEvent, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceSelectedControl } from "@/store/workspace/screenSelectors";
import { setWorkspaceControl } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { spacing } from "@/theme/tokens";
import { renderShownPicture, selectIsRendering } from "../rendering";
import { TourAnchor } from "../tour/TourHost";
import { useFirstWalkthrough } from "../tour/useFirstWalkthrough";
import { ControlButtons } from "./ControlButtons";
import { VisionField } from "./VisionField";

export function WorkspaceV3Footer({ onLayout }: { onLayout: (event: LayoutChangeEvent) => void }) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  // While a render runs the button is disabled and shows a spinner. Its fixed width keeps the row
  // from shifting when the label goes.
  const isRendering = useAppSelector(selectIsRendering);
  // Without a panel, a bottom inset of 34 gives a padding of 51. With a panel open, or on a device
  // without an inset, the base spacing is used.
  const hasPanel = Boolean(useAppSelector(selectWorkspaceSelectedControl));
  const checkIfShouldShowWalkthrough = useFirstWalkthrough();
  // A ref and not state, so typing does not redraw the footer. It starts empty and goes when the
  // footer unmounts, together with the field's own text, so the two stay in step.
  const description = useRef("");

  // The ref is read at the press, so the latest text is sent even though typing has caused no new
  // render.
  const onRenovatePress = () => dispatch(renderShownPicture({ overrideDescription: description.current }));

  return (
    <View
      onLayout={(event) => {
        // The owner gets the height before the walkthrough check. Both run on every layout, and
        // nothing here limits the check to the first.
        onLayout(event);
        checkIfShouldShowWalkthrough();
      }}
      // An open panel keeps clear of the system's bar itself.
      style={[styles.footer, { paddingBottom: hasPanel || !bottom ? spacing.base : bottom * 1.5 }]}
    >
      <TourAnchor name="customStyle">
        <VisionField
          onChangeText={(typed) => void (description.current = typed)}
          onFocus={() => dispatch(setWorkspaceControl(undefined))}
        />
      </TourAnchor>
      <Row justify="space-between" style={styles.controls}>
        <ControlButtons />
        <Press
          accessibilityLabel="Renovate"
          accessibilityState={{ busy: isRendering }}
          disabled={isRendering}
          onPress={onRenovatePress}
        >
          <LinearGradient
            colors={["#F3904F", "#3B4371"]}
            start={{ x: 0, y: 1 }}
            end={{ x: 1, y: 0 }}
            style={styles.renovate}
          >
            {isRendering ? (
              <ActivityIndicator size="small" color="white" />
            ) : (
              <>
                <Text style={styles.label}>Renovate</Text>
                <Icon name="auto-fix" size={16} color="white" />
              </>
            )}
          </LinearGradient>
        </Press>
      </Row>
    </View>
  );
}

const styles = createStyles(({ colors, borderRadius, fontFamily }) => ({
  footer: view({
    gap: spacing.xs,
    paddingTop: spacing.lg,
    paddingHorizontal: spacing.lg,
    borderTopLeftRadius: borderRadius.xxl,
    borderTopRightRadius: borderRadius.xxl,
    backgroundColor: colors.surface,
    boxShadow: "0px -2px 12px 0px rgba(16, 24, 40, 0.06)",
  }),
  // The first icon lines up with the text above it.
  controls: view({ marginLeft: -spacing.sm }),
  renovate: view({
    width: 110,
    height: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    borderRadius: borderRadius.full,
  }),
  label: text({ fontSize: 14, fontFamily: fontFamily.semibold, color: "white" }),
}));
