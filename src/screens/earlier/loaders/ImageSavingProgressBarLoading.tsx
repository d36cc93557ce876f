/*
 * Shows a small card with a progress bar in the middle of a veil, and follows the saving progress
 * in the store. Mounting and unmounting it is the host's part: reaching 100 does not take it away.
 */
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceImageSavingProgressValue } from "@/store/workspace/progressSelectors";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Both the visible text and the bar's accessible name.
 */
const LABEL = "Saving to Photos...";

/** Veils its parent and keeps every touch from it, for as long as it is mounted. */
export function ImageSavingProgressBarLoading() {
  const progress = useAppSelector(selectWorkspaceImageSavingProgressValue);
  // `|| 0` turns a missing value or NaN into 0, and the clamp keeps the fill within its track:
  // 42.6 gives 43, and 130 gives 100.
  const percent = Math.round(Math.min(100, Math.max(0, progress || 0)));
  return (
    <View onStartShouldSetResponder={() => true} style={styles.veil}>
      <View style={styles.card}>
        <Text style={styles.label}>{LABEL}</Text>
        <View role="progressbar" aria-label={LABEL} aria-valuenow={percent} style={styles.track}>
          <View style={[styles.fill, { width: `${percent}%` }]} />
        </View>
      </View>
    </View>
  );
}

/**
 * `inset: 0` measures from the parent, so the veil covers that and not the whole screen.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, shadows }) => ({
  veil: view({
    position: "absolute",
    inset: 0,
    zIndex: 50,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(16,7,32, 0.3)",
  }),
  card: view({
    width: 180,
    height: 75,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.base,
    borderRadius: borderRadius.lg,
    backgroundColor: "#171717",
    ...shadows.lg,
  }),
  label: text({ fontSize: 13, fontFamily: fontFamily.bold, color: "white" }),
  track: view({ width: "95%", height: 4, overflow: "hidden", borderRadius: 2, backgroundColor: "#404040" }),
  fill: view({ height: "100%", borderRadius: 2, backgroundColor: "#38BDF8" }),
}));
