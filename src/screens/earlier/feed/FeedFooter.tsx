/*
 * Shows the chosen style and colour tone above the buttons that change them or start a render. It
 * keeps no state: the names come from the store, so they follow when a choice is written there.
 * The style is picked on another screen, the tone in an action sheet opened from here. While a
 * workspace operation runs, the style, tone and Renovate buttons are disabled, but Back is not.
 */
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { navigate } from "@/core/navigation";
import { showActionSheet } from "@/core/overlays";
import { leaveWorkspace } from "@/screens/earlier/classic/shared/workspaceSteps";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import { setWorkspaceColorToneId } from "@/store/workspace/workspaceActions";
import {
  selectWorkspaceColorTones,
  selectWorkspaceSelectedColorTone,
  selectWorkspaceSelectedStyle,
} from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";

export function FeedFooter() {
  const dispatch = useAppDispatch();
  const style = useAppSelector(selectWorkspaceSelectedStyle);
  const tone = useAppSelector(selectWorkspaceSelectedColorTone);
  // Until there are tones the list is empty, and the action sheet then offers nothing but Cancel.
  const tones = useAppSelector(selectWorkspaceColorTones) ?? [];
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);

  // The options are built when the button is pressed, from the tones of the latest render, with
  // Cancel put last.
  const chooseTone = () =>
    showActionSheet({
      options: [
        ...tones.map(({ id, name }) => ({
          text: name,
          // Stores the choice and no more; a render with it waits for Renovate.
          onPress: () => dispatch(setWorkspaceColorToneId(id)),
        })),
        { text: "Cancel", style: "cancel" },
      ],
    });

  // Shared by the two choice buttons so that they look alike and are disabled together. Without
  // "as const" the variant would widen to a plain string.
  const choice = { variant: "neutral", disabled: isRendering, style: styles.button } as const;
  return (
    <View style={styles.footer}>
      <Row gap={12} justify="space-between">
        <Chosen label="Style: " name={style?.name} />
        <Chosen label="Color Tone: " name={tone?.name} />
      </Row>
      <Row gap={6}>
        <IconButton icon="chevron-left" label="Back" onPress={() => dispatch(leaveWorkspace())} />
        <Button {...choice} label="Style" onPress={() => navigate("MobileStylesScreen")} />
        <Button {...choice} label="Color Tone" onPress={chooseTone} />
        <Button
          label="Renovate"
          disabled={isRendering}
          onPress={() => void dispatch(renovateAsyncThunk())}
          style={[styles.button, styles.renovate]}
        />
      </Row>
    </View>
  );
}

/**
 * The name is nested inside the label's text, so the two run on as one line and are cut off
 * together. Without a name the label stands alone.
 */
const Chosen = ({ label, name }: { label: string; name?: string }) => (
  <Text numberOfLines={1} style={styles.label}>
    {label}
    <Text style={styles.name}>{name}</Text>
  </Text>
);

/**
 * The labels may shrink, so a long name is shortened and does not push the other out of the row.
 * Renovate alone has a flex value and takes the width that the other buttons leave.
 */
const styles = createStyles(({ spacing, colors, fontFamily, textVariants }) => ({
  footer: view({ gap: spacing.base, padding: spacing.base, borderTopWidth: 1, borderColor: colors.border }),
  label: text({ ...textVariants.xs, flexShrink: 1, color: colors.textSecondary }),
  name: text({ ...textVariants.xs, fontFamily: fontFamily.semibold, color: colors.text }),
  button: view({ paddingHorizontal: spacing.base }),
  renovate: view({ flex: 1 }),
}));
