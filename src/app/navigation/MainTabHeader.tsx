/*
 * Draws the header that two of the main tabs share, leaves room for the status bar above it, and
 * chooses from the current route what its help place holds.
 */
import { useRoute } from "@react-navigation/native";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Text } from "@/components/text/Text";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { Header } from "@/screens/home/components/Header";
import { createStyles, text } from "@/theme/createStyles";

/** The home's header. On the consultation tab its help is the earlier chat. */
export function MainTabHeader() {
  const { top } = useSafeAreaInsets();
  // `useRoute` needs a screen around it, so this component works only as part of a navigator's
  // screen or header.
  const isConsultationTab = useRoute().name === routes.designConsultation;
  // Built on each render but handed over only on the consultation tab; elsewhere `Header` gets
  // undefined as its `help`.
  const legacyChat = {
    face: <Text style={styles.legacyChat}>Legacy Chat</Text>,
    onPress: () => navigate(routes.designerGptScreen),
  };

  return (
    <View style={{ paddingTop: top, backgroundColor: "#FFFFFF" }}>
      <Header help={isConsultationTab ? legacyChat : undefined} />
    </View>
  );
}

const styles = createStyles(({ spacing, colors, fontFamily }) => ({
  legacyChat: text({
    paddingHorizontal: spacing.base,
    paddingVertical: 6,
    borderRadius: 999,
    overflow: "hidden",
    backgroundColor: colors.gray[100],
    color: colors.gray[600],
    fontSize: 12,
    lineHeight: 16,
    fontFamily: fontFamily.medium,
  }),
}));
