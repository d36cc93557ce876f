import { useEffect, useState } from "react";
import { createStyles, text } from "@/theme/createStyles";
import { Text } from "./Text";

const REFRESH_MS = 10_000;

function ageText(milliseconds: number) {
  const minutes = Math.floor(milliseconds / 60_000);
  const hours = Math.floor(minutes / 60);
  if (minutes < 1) return "Just now";
  if (hours < 1) return `${minutes} minutes ago`;
  return hours < 24 ? `${hours} hours ago` : `${Math.floor(hours / 24)} days ago`;
}

/** How long ago a date was, kept up to date. What is no date leaves the line empty. */
export function RelativeDateText({ date }: { date: string | number }) {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), REFRESH_MS);
    return () => clearInterval(timer);
  }, []);

  const age = now - new Date(date).getTime();
  return (
    <Text numberOfLines={1} style={styles.age}>
      {Number.isNaN(age) ? "" : ageText(age)}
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
