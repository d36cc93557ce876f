/*
 * The page for a user without chats: a greeting, a button that starts the first chat and a way
 * back. It keeps no state and leaves both actions to its caller.
 */
import { View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/** A speech bubble with a plus in it. */
const NewChatIcon = ({ size, color }: { size: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path
      d="M6 4h12a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3h-7l-4.5 3.5V17H6a3 3 0 0 1-3-3V7a3 3 0 0 1 3-3zM12 7.5v6M9 10.5h6"
      fill="none"
      stroke={color}
      strokeWidth={1.6}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * Both icons come from the same path, drawn on a grid of 24 by 24. The stroke is measured in units
 * of that grid and grows with the icon: 1.6 comes to about 4.3 at size 64 and about 1.5 at size
 * 22, so the two keep the same proportions.
 */
export function NoChats({ onStart, onBack }: { onStart: () => void; onBack: () => void }) {
  return (
    <Screen>
      <View style={styles.middle}>
        <NewChatIcon size={64} color={Colors.gray[400]} />
        <Text style={styles.greeting}>
          {"Hey there! I'm Olvo, your AI design assistant. Tap the button below to start your first chat."}
        </Text>
        <Press onPress={onStart} style={styles.start}>
          <NewChatIcon size={22} color={Colors.text} />
          <Text style={styles.startLabel}>Start a New Chat</Text>
        </Press>
        <Button label="Go Back" icon="arrow-back" variant="plain" onPress={onBack} />
      </View>
    </Screen>
  );
}

/**
 * The greeting's own margin adds to the column's gap, so the start button stands twice as far
 * below the greeting as the greeting stands below the icon.
 */
const styles = createStyles(({ spacing, borderRadius, colors, fontFamily, textVariants }) => ({
  middle: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.base,
    padding: spacing.xl3,
  }),
  greeting: text({
    ...textVariants.base,
    marginBottom: spacing.base,
    textAlign: "center",
    color: colors.gray[600],
  }),
  start: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.sm,
    height: 52,
    paddingHorizontal: spacing.xl2,
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray[100],
  }),
  startLabel: text({ fontSize: 15, fontFamily: fontFamily.semibold }),
}));
