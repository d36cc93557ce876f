/*
 * Offers a button that starts the enhancement and a note that changes once the result is there.
 * The press only dispatches the thunk; progress and outcome come back through the
 * `selectPanelHighRes` state.
 */
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Text } from "@/components/text/Text";
import { panelHighResThunk } from "@/store/editor/upscaleThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPanelHighRes } from "@/store/workspace/panelSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

/** The control of the enhancement, which runs once for a picture. */
export function HighResPanelView() {
  const dispatch = useAppDispatch();
  // `loading` drives the button's label and spinner, while `afterImage` swaps the note and
  // disables the button. If a run ends without an after image, the button can be pressed again.
  const { loading, afterImage } = useAppSelector(selectPanelHighRes);
  // The promise is dropped on purpose, since nothing here waits for it and the store brings the
  // result.
  const onEnhancePress = () => void dispatch(panelHighResThunk());
  return (
    <View style={styles.control}>
      {afterImage ? (
        <Text style={styles.note}>
          AI has enhanced the image up to 4x the original resolution. Use the slider to compare the
          difference.
        </Text>
      ) : (
        <Text style={styles.note}>
          <Text style={styles.bold}>Note: </Text>
          AI will try to enhance the image up to 4x the original resolution.
        </Text>
      )}
      <Button
        label={loading ? "Please wait..." : "Enhance Image"}
        loading={loading}
        disabled={Boolean(afterImage)}
        onPress={onEnhancePress}
        style={styles.button}
      />
    </View>
  );
}

/**
 * The note reserves a height of 64, so swapping the two texts doesn't move the button as long as
 * both fit into it.
 */
const styles = createStyles(({ spacing, textVariants, fontFamily, colors }) => ({
  control: view({ alignItems: "center", gap: spacing.sm, padding: spacing.lg }),
  note: text({
    width: "56%",
    minHeight: 64,
    ...textVariants.xs,
    textAlign: "center",
    color: colors.textSecondary,
  }),
  bold: text({ fontFamily: fontFamily.bold }),
  button: view({ width: "80%", backgroundColor: uiKitTheme.colors.blue[600] }),
}));
