/*
 * Draws a round-the-clock reachable help button at the right edge of its parent, built from two
 * stacked icons, which opens the help menu when pressed.
 */
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { openHelpMenu } from "@/flows/support/openHelpMenu";
import { createStyles, text, view } from "@/theme/createStyles";

export const HelpButton = () => (
  <Press accessibilityLabel="Help" onPress={openHelpMenu} style={styles.button}>
    <Icon name="chatbubble-outline" size={28} />
    <Icon name="help" size={16} style={styles.mark} />
  </Press>
);

/**
 * The absolute position takes `mark` out of the layout, so both icons are centred on the same
 * point instead of standing one below the other.
 */
const styles = createStyles((theme) => ({
  button: view({
    alignSelf: "flex-end",
    alignItems: "center",
    justifyContent: "center",
    width: 48,
    height: 48,
    marginRight: theme.spacing.sm,
  }),
  mark: text({ position: "absolute" }),
}));
