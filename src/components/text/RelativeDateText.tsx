/*
 * Shows a date's age as one line of text. The component keeps the current time in state and a
 * timer renews it, so each tick computes the age again from the same `date`.
 */
import { useEffect, useState } from "react";
import type { StyleProp, TextStyle } from "react-native";
import { elapsedSince } from "@/core/utils/elapsed";
import { createStyles, text } from "@/theme/createStyles";
import { Text } from "./Text";

const REFRESH_MS = 10_000;

/**
 * Expects totals, not remainders: two hours must come with 120 minutes, since 0 would already end
 * at "Just now".
 */
function ageText({ minutes, hours, days }: Record<"minutes" | "hours" | "days", number>) {
  if (minutes < 1) return "Just now";
  if (hours < 1) return `${minutes} minutes ago`;
  return hours < 24 ? `${hours} hours ago` : `${days} days ago`;
}

/** How long ago a date was, kept up to date. What is no date leaves the line empty. */
export function RelativeDateText({ date, style }: { date?: string | number; style?: StyleProp<TextStyle> }) {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), REFRESH_MS);
    // Without this the timer would go on setting state after the line has left the screen.
    return () => clearInterval(timer);
  }, []);

  const age = elapsedSince(date, now);
  return (
    <Text numberOfLines={1} style={[styles.age, style]}>
      {age ? ageText(age) : ""}
    </Text>
  );
}

const styles = createStyles((theme) => ({
  age: text({
    height: 14,
    marginTop: theme.spacing.xs,
    fontSize: 10.5,
    lineHeight: 14,
    textAlign: "right",
    color: theme.colors.textSecondary,
  }),
}));
