/*
 * Shows a number between a minus and a plus button and keeps it from being pressed below zero or
 * above `MOST`. It holds no number itself: a press reports the neighbouring value through
 * `onChange`, and the display moves only when the parent passes that value back.
 */
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Limits the plus button only. A larger `value` from the parent would still be shown as it is.
 */
const MOST = 10;

type CounterProps = {
  /** What is counted, for a screen reader. */
  things: string;
  value: number;
  onChange: (value: number) => void;
};

export function Counter({ things, value, onChange }: CounterProps) {
  // Shared by both buttons so that they match. `as const` keeps "soft" a literal type when it is
  // spread into the props.
  const look = { tone: "soft", size: 32, hitSlop: 6 } as const;
  return (
    <View style={styles.counter}>
      <IconButton
        {...look}
        icon="minus"
        label={`Fewer ${things}`}
        disabled={value <= 0}
        onPress={() => onChange(value - 1)}
      />
      <Text aria-live="polite" style={styles.value}>
        {value}
      </Text>
      <IconButton
        {...look}
        icon="plus"
        label={`More ${things}`}
        disabled={value >= MOST}
        onPress={() => onChange(value + 1)}
      />
    </View>
  );
}

const styles = createStyles((theme) => ({
  counter: view({ flexDirection: "row", alignItems: "center" }),
  value: text({
    ...theme.textVariants.base,
    width: 40,
    textAlign: "center",
    fontFamily: theme.fontFamily.semibold,
  }),
}));
