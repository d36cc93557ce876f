/*
 * Draws the library's title between a cancel and a confirm button. It holds no state: the host
 * says whether something is selected and whether a picture is being worked on, and gets the two
 * presses back. Confirming needs a selection, while cancelling is possible without one.
 */
import { GlassButton } from "@/components/buttons/GlassButton";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";

type TopHeaderProps = {
  onConfirm: () => void;
  onCancel: () => void;
  hasSelection: boolean;
  /**
   * Locks both buttons, so the user can neither confirm nor leave through the header until the
   * work ends.
   */
  isUploading?: boolean;
};

/**
 * The callbacks are wrapped so that they are called without the press event. The confirm button's
 * label and hint change with `hasSelection`, telling screen reader users why it is disabled.
 */
export function TopHeader({ onConfirm, onCancel, hasSelection, isUploading }: TopHeaderProps) {
  return (
    <Row justify="space-between" style={styles.header}>
      <GlassButton
        accessibilityLabel="Cancel"
        accessibilityHint="Double tap to close Revevoraror odidira"
        disabled={isUploading}
        onPress={() => onCancel()}
        style={styles.button}
      >
        <Icon name="close" size={24} />
      </GlassButton>
      <Text role="heading" aria-level={2} variant="lg" style={styles.title}>
        Revevoraror Odidira
      </Text>
      <GlassButton
        accessibilityLabel={hasSelection ? "Confirm selection" : "Confirm selection, no item selected"}
        accessibilityHint={
          hasSelection
            ? "Double tap to confirm the selected item"
            : "Double tap to confirm selection, but no item is currently selected"
        }
        disabled={!hasSelection || isUploading}
        backgroundColor={theme.colors.secondary}
        onPress={() => onConfirm()}
        style={styles.button}
      >
        <Icon name="check" size={24} color="white" />
      </GlassButton>
    </Row>
  );
}

/**
 * A radius of 22 is half of 44, which makes the buttons round.
 */
const styles = createStyles(({ spacing, fontFamily }) => ({
  header: view({ paddingHorizontal: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing.lg }),
  title: text({ fontFamily: fontFamily.semibold }),
  button: view({ width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" }),
}));
