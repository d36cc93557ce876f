/*
 * Shows the title from a screen's options, centred in a bar of fixed height.
 */
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/** A navigator's `header` for a screen that needs nothing but its `headerTitle`. */
export function MobileSettingsHeader({ options: { headerTitle } }: { options: { headerTitle?: unknown } }) {
  // React Navigation also lets `headerTitle` be a function. Anything but a string gives an empty
  // heading here, and the bar keeps its height of 50.
  return (
    <View style={styles.header}>
      <Text role="heading" style={styles.title}>
        {typeof headerTitle === "string" ? headerTitle : ""}
      </Text>
    </View>
  );
}

const styles = createStyles(({ fontFamily }) => ({
  header: view({ height: 50, alignItems: "center", justifyContent: "center", backgroundColor: "#FFFFFF" }),
  title: text({ fontSize: 16, fontFamily: fontFamily.semibold, color: "#000000" }),
}));
