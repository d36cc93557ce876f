/*
 * Shows the day and time at which the picture in view was made, in the device's local time. The
 * picture is looked up among the outputs of the selected group, and without a match or a readable
 * date nothing is rendered. The clock hook supplies the present, against which the day is named.
 */
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { useNow } from "@/core/useNow";
import { parseUtc } from "@/core/utils/parseUtc";
import { selectProjectOutputsByGroup, selectRenovationGridOutput } from "@/store/bubble/bubbleSelectors";
import { useAppSelector } from "@/store/hooks";
import { colors } from "@/theme/colors";
import { createStyles, text } from "@/theme/createStyles";

/**
 * Compares calendar days, not spans of 24 hours: a picture from 23:50 is "Yesterday" at 00:10.
 * Date carries a day of 0 over into the previous month, so the first of a month works too.
 */
function dayOf(date: Date, now: Date) {
  const isDaysAgo = (days: number) =>
    new Date(now.getFullYear(), now.getMonth(), now.getDate() - days).toDateString() === date.toDateString();
  if (isDaysAgo(0)) return "Today";
  return isDaysAgo(1) ? "Yesterday" : date.toLocaleDateString(undefined, { day: "2-digit", month: "short" });
}

/**
 * The remainder is 0 at midnight and noon, which || turns into 12: 00:05 gives "12:05am", 12:00
 * gives "12:00pm" and 13:07 gives "1:07pm".
 */
function timeOf(date: Date) {
  const hours = date.getHours();
  return `${hours % 12 || 12}:${String(date.getMinutes()).padStart(2, "0")}${hours < 12 ? "am" : "pm"}`;
}

/** When the picture in view was made, if it belongs to the selected renovation. */
export function TimeTextOfSelectedOutput() {
  const imageId = useAppSelector(selectRenovationGridOutput);
  const output = useAppSelector(selectProjectOutputsByGroup).find(({ asset }) => asset.asset_id === imageId);
  const made = parseUtc(output?.created_at);
  const now = useNow();
  if (!made) return null;
  return (
    <View>
      <Text style={styles.day}>{dayOf(made, new Date(now))}</Text>
      <Text style={styles.time}>{timeOf(made)}</Text>
    </View>
  );
}

const styles = createStyles(({ fontFamily }) => ({
  day: text({ fontSize: 12, lineHeight: 15, fontFamily: fontFamily.semibold }),
  time: text({ fontSize: 10, lineHeight: 13, color: colors.gray500 }),
}));
