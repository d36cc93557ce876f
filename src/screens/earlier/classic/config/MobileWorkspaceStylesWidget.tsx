/*
 * Offers two choices side by side: a button that opens the style screen and a select box for the
 * colour tone. Both show what the store holds, so a choice made elsewhere appears here without
 * local state. The tone is written back by its id, while the style is picked on the screen that
 * the button opens. On mount, the route's creation parameters decide whether that screen opens at
 * once.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { MobileWorkspaceSelectBox } from "@/components/fields/MobileWorkspaceSelectBox";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { navigate } from "@/core/navigation";
import { appAnalytics } from "@/core/services/analytics/appAnalytics";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { setWorkspaceColorToneId } from "@/store/workspace/workspaceActions";
import {
  selectWorkspaceColorTones,
  selectWorkspaceSelectedColorTone,
} from "@/store/workspace/workspaceOptionSelectors";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { dark } from "../shared/dark";
import { selectStyleLabel } from "./selectStyleLabel";
import { useCreationParams } from "./useCreationParams";

/**
 * Logs the press, then navigates. The automatic opening on mount navigates directly instead, so it
 * is not counted as a click.
 */
function changeStyle() {
  appAnalytics.logEvent("change_style_clicked");
  navigate("MobileStylesScreen");
}

export function MobileWorkspaceStylesWidget() {
  const dispatch = useAppDispatch();
  const { isProjectCreation, customStyle, autoStyle } = useCreationParams();
  // The selector returns an empty string when nothing is chosen, so `||` is needed here; `??`
  // would let the empty label through.
  const label = useAppSelector(selectStyleLabel) || "Select Style";
  const tones = useAppSelector(selectWorkspaceColorTones);
  const tone = useAppSelector(selectWorkspaceSelectedColorTone);

  // A new project that renders nothing by itself starts with the choice of a style.
  useOnMount(() => {
    // Runs once per mount, so coming back to a still mounted workspace does not open the styles
    // again. With isProjectCreation true and customStyle "Japandi", or with autoStyle true, the
    // screen stays closed.
    if (isProjectCreation && !customStyle && !autoStyle) navigate("MobileStylesScreen");
  });

  return (
    <View style={styles.columns}>
      <View style={styles.column}>
        <Text style={styles.heading}>Style Gallery</Text>
        <Press accessibilityLabel={`Style Gallery: ${label}`} onPress={changeStyle} style={styles.button}>
          <Text numberOfLines={1} style={styles.label}>
            {label}
          </Text>
          <Icon name="chevron-right" size={18} color={colors.gray400} />
        </Press>
      </View>
      <View style={styles.column}>
        <MobileWorkspaceSelectBox
          label="Color Tone"
          placeholder="Select Color Tone"
          list={tones ?? []}
          selectedValue={tone?.id}
          onValueChange={(id) => dispatch(setWorkspaceColorToneId(id))}
        />
      </View>
    </View>
  );
}

const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants }) => ({
  columns: view({ flexDirection: "row", gap: spacing.sm }),
  column: view({ flex: 1, gap: spacing.xs }),
  heading: text({ ...textVariants.xs, color: dark.ink }),
  button: view({
    height: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.backgroundModal,
  }),
  label: text({ flex: 1, fontSize: 15, fontFamily: fontFamily.medium, color: dark.ink }),
}));
