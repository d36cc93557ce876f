import { useWindowDimensions, View } from "react-native";
import { AppLogo } from "@/components/icons/AppLogo";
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

const styles = createStyles(() => ({
  page: view({ flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "#FFFFFF" }),
}));
