import { HIT_SLOPS } from "@/theme/constants";
import { Press, type PressProps } from "./Press";

/** A pressable that shrinks to 0.98 while held, with a touch margin. */
export function AnimatedPressable(props: PressProps) {
  return <Press {...props} activeScale={0.98} hitSlop={HIT_SLOPS.small} />;
}
