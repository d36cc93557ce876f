/*
 * Draws one wide button with two roles, chosen by `disabled`: it asks for a new estimate, or it
 * leads to the saved ones. Icon, label and action all follow that flag, so they have to change
 * together.
 */
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { FadingPress } from "@/components/buttons/FadingPress";

type CostEstimateCardProps = {
  onPress?: () => void;
  /** The picture has a saved estimate: the card leads to the saved ones instead. */
  disabled?: boolean;
  onShowSavedEstimates?: () => void;
};

export function CostEstimateCard({ onPress, disabled = false, onShowSavedEstimates }: CostEstimateCardProps) {
  // `disabled` does not block the press, it only swaps the handler. A handler that was not given
  // makes the press do nothing.
  const act = disabled ? onShowSavedEstimates : onPress;
  // The action waits for the next frame, so whatever it sets off does not run inside the press
  // event itself.
  return (
    <FadingPress
      onPress={() => requestAnimationFrame(() => act?.())}
      frameStyle={styles.card}
      style={styles.panel}
    >
      <Icon name={disabled ? "folder" : "calculator"} color={Colors.background} />
      <Text style={styles.label}>{disabled ? "Show Saved Estimates" : "See Cost Estimate"}</Text>
      <Icon name="arrow-forward" size={20} color={Colors.background} />
    </FadingPress>
  );
}

const styles = createStyles((theme) => ({
  card: view({ width: "90%", alignSelf: "center" }),
  panel: view({
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.base,
    height: 60,
    paddingHorizontal: theme.spacing.xl,
    borderRadius: theme.borderRadius.xl,
    backgroundColor: theme.colors.text,
  }),
  label: text({
    ...theme.textVariants.base,
    flex: 1,
    fontFamily: theme.fontFamily.semibold,
    color: theme.colors.background,
  }),
}));
