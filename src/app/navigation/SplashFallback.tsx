import { useWindowDimensions, View } from "react-native";
import { AppLogo, AppMark } from "@/components/icons/AppLogo";
import { createStyles, view } from "@/theme/createStyles";

const logoRatio = 152 / 40;

export function SplashFallback() {
  const width = Math.min(useWindowDimensions().width * 0.7, 320);
  return (
    <View style={styles.page}>
      <AppLogo centred width={width} height={width / logoRatio} />
    </View>
  );
}

/** The system's splash, for as long as there is no font to write the name in. */
export const SplashMark = () => (
  <View style={styles.page}>
    <AppMark size={107} />
  </View>
);

const styles = createStyles(() => ({
  page: view({ flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "#FFFFFF" }),
}));
