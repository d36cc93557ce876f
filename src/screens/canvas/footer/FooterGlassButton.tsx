import { FadingPress } from "@/components/buttons/FadingPress";
import type { PressProps } from "@/components/buttons/Press";

/** A pill of the footer. It keeps its size under the finger, and only dims. */
export const FooterGlassButton = ({ style, disabled, ...props }: PressProps) => (
  <FadingPress
    {...props}
    heldOpacity={0.8}
    disabled={disabled}
    style={[style, disabled && { opacity: 0.3 }]}
  />
);
