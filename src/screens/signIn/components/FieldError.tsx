import { Text } from "@/components/text/Text";
import { createStyles, text } from "@/theme/createStyles";

/** Red says little over a moving picture, so it stands on a ground of its own. */
export const FieldError = ({ children }: { children: string }) => (
  <Text role="alert" style={styles.error}>
    {children}
  </Text>
);

const styles = createStyles(({ spacing, borderRadius }) => ({
  error: text({
    alignSelf: "center",
    paddingVertical: spacing.xs,
    paddingHorizontal: spacing.base,
    borderRadius: borderRadius.full,
    overflow: "hidden",
    fontSize: 14,
    color: "#EF4444",
    backgroundColor: "rgba(0, 0, 0, 0.9)",
  }),
}));
