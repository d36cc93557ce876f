import { View } from "react-native";
import { iconAssets } from "@/assets/icons";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { navigate } from "@/core/navigation";
import { createStyles, image, text, view } from "@/theme/createStyles";

export const CommunityBar = () => (
  <Press activeScale={0.98} onPress={() => navigate("Forum")} style={styles.bar}>
    <Picture source={iconAssets.NewIcon} style={styles.logo} />
    <View style={styles.words}>
      <Row gap={6}>
        <Text style={styles.title}>Plinthora Community</Text>
        <Icon name="people" size={16} color="white" />
      </Row>
      <Text style={styles.subtitle}>Ask for help, or get inspired by others!</Text>
    </View>
    <Text style={styles.pill}>Explore</Text>
  </Press>
);

const styles = createStyles(({ colors, spacing, borderRadius, fontFamily, textVariants }) => ({
  bar: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    padding: spacing.base,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.blue[600],
  }),
  logo: image({ width: 28, height: 28, borderRadius: 14 }),
  words: view({ flex: 1 }),
  title: text({ ...textVariants.sm, fontFamily: fontFamily.bold, color: "white" }),
  subtitle: text({ ...textVariants.xs, color: "white" }),
  pill: text({
    ...textVariants.xs,
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.sm,
    borderRadius: borderRadius.xl,
    overflow: "hidden",
    backgroundColor: "white",
    fontFamily: fontFamily.bold,
    color: colors.blue[700],
  }),
}));
