/*
 * Shows a fixed, centred text that invites the user to make a first render; it takes no props and
 * reads no state, so the caller decides when it appears.
 */
import { Text } from "@/components/text/Text";
import { createStyles, text } from "@/theme/createStyles";
import { dark } from "./dark";

export const NoResultsText = () => (
  <Text style={styles.words}>
    {
      "Looks like you still didn't renovate your room. Select your style and color tone Renovate your original room now!"
    }
  </Text>
);

const styles = createStyles(({ spacing, textVariants }) => ({
  words: text({
    ...textVariants.sm,
    paddingHorizontal: spacing.xl3,
    textAlign: "center",
    color: dark.softInk,
  }),
}));
