import { impactAsync, ImpactFeedbackStyle, notificationAsync, NotificationFeedbackType } from "expo-haptics";

type HapticStyle = `${ImpactFeedbackStyle}`;

/** Felt on a press. Nobody waits for it, and a device without one stays still. */
export function runHaptic(style: HapticStyle = "medium") {
  impactAsync(style as ImpactFeedbackStyle).catch(() => undefined);
}

export function runSuccessHaptic() {
  notificationAsync(NotificationFeedbackType.Success).catch(() => undefined);
}
