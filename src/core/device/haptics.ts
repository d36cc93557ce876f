import { ImpactFeedbackStyle, impactAsync } from "expo-haptics";

/** A short tick under the finger. A device that cannot give one stays still. */
export function runHaptic(style: ImpactFeedbackStyle = ImpactFeedbackStyle.Medium): void {
  impactAsync(style).catch(() => undefined);
}
