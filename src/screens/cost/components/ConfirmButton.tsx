/*
 * Draws a button with a white-space-free check icon at 65% of the given size, so 40 gives 26.
 */
import { IconButton } from "@/components/buttons/IconButton";
import { Colors } from "@/theme/tokenColors";

const green = { backgroundColor: Colors.success[600] };

/** The green tick that ends an edit. */
export const ConfirmButton = (props: { label: string; size: number; onPress: () => void }) => (
  <IconButton icon="check" tone="primary" iconSize={props.size * 0.65} hitSlop={6} style={green} {...props} />
);
