/*
 * Draws the lower panel for choosing what to preserve: a header with a way out and a confirmation,
 * above the manager that does the marking. The selection isn't held here but read from the store,
 * and it decides whether the confirmation can be pressed. Both buttons only call back to the host,
 * which must switch the view and undo the selection if it is cancelled.
 */
import { useWindowDimensions, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { PreserveManager } from "@/screens/earlier/preserve/PreserveManager";
import { useAppSelector } from "@/store/hooks";
import { selectUserMaskId } from "@/store/workspace/projectSelectors";
import { selectWorkspaceSelectedMaskLabelIds } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";

type NewPreserveSubViewProps = { onCancelPreserveSubView: () => void; onConfirmPreserveSubView: () => void };

/** Where the user marks what a renovation keeps as it is. */
export function NewPreserveSubView({
  onCancelPreserveSubView,
  onConfirmPreserveSubView,
}: NewPreserveSubViewProps) {
  const { height } = useWindowDimensions();
  // Either a chosen label or a mask of the user's own is enough. A missing or empty list with no
  // mask gives false, while an empty list with a mask id gives true. Reducing it to a boolean
  // inside the selector spares a render when a second label joins the first.
  const hasSelection = useAppSelector((state) =>
    Boolean(selectWorkspaceSelectedMaskLabelIds(state)?.length || selectUserMaskId(state)),
  );
  // In a window 800 high the panel takes 304, of which the header's 52 leaves 252 to the manager.
  return (
    <View style={[styles.panel, { height: height * 0.38 }]}>
      <Row justify="space-between" style={styles.header}>
        <Text role="heading" aria-level={2} style={styles.title}>
          Preserve Objects
        </Text>
        <IconButton
          icon="x"
          label="Cancel"
          size={32}
          iconSize={24}
          color="black"
          onPress={onCancelPreserveSubView}
        />
        <Press
          disabled={!hasSelection}
          onPress={onConfirmPreserveSubView}
          style={[styles.confirm, !hasSelection && styles.off]}
        >
          <Text style={[styles.label, !hasSelection && styles.offLabel]}>Confirm</Text>
        </Press>
      </Row>
      <PreserveManager />
    </View>
  );
}

/**
 * The title is absolute with equal insets, so it stays centred on the panel although the two
 * buttons differ in width. It also leaves the row's spacing to the buttons alone, one at each end.
 */
const styles = createStyles(({ spacing, borderRadius, colors, fontFamily, textVariants }) => ({
  panel: view({
    zIndex: 5,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: "white",
    boxShadow: "0px -2px 8px 0px rgba(0, 0, 0, 0.1)",
  }),
  header: view({ height: 52, paddingHorizontal: spacing.base }),
  title: text({
    ...textVariants.xs,
    position: "absolute",
    left: 96,
    right: 96,
    fontFamily: fontFamily.semibold,
    textAlign: "center",
  }),
  confirm: view({
    paddingHorizontal: 14,
    paddingVertical: spacing.sm,
    borderRadius: borderRadius.full,
    backgroundColor: colors.secondary,
  }),
  off: view({ backgroundColor: "#E0E0E0" }),
  label: text({ ...textVariants.xs, fontFamily: fontFamily.semibold, color: "white" }),
  offLabel: text({ color: "black", opacity: 0.5 }),
}));
