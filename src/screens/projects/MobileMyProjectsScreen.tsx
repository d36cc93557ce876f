import { type NavigationProp, useNavigation, useRoute } from "@react-navigation/native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { FadeIn, FadeOut } from "react-native-reanimated";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { RouteParams } from "@/core/routes";
import { createStyles, text, view } from "@/theme/createStyles";
import { MyProjectsContent } from "./MyProjectsContent";

/** `boards` is the list of boards, which another feature draws. */
export function MobileMyProjectsScreen({ boards }: { boards: ReactNode }) {
  const { setParams } = useNavigation<NavigationProp<RouteParams, "Projects">>();
  // The tab's own button keeps the parameters. Whatever else leads here means the projects.
  const { shown } = (useRoute().params ?? {}) as NonNullable<RouteParams["Projects"]>;
  return (
    <View style={styles.screen}>
      <Row gap={8} role="tablist" style={styles.pills}>
        <TabPill label="My Projects" active={!shown} onPress={() => setParams({ shown: undefined })} />
        <TabPill label="Boards" active={!!shown} onPress={() => setParams({ shown: "boards" })} />
      </Row>
      <View style={styles.screen}>
        <Animated.View
          key={shown ?? "projects"}
          entering={FadeIn.duration(200)}
          exiting={FadeOut.duration(150)}
          style={StyleSheet.absoluteFill}
        >
          {shown ? boards : <MyProjectsContent />}
        </Animated.View>
      </View>
    </View>
  );
}

type TabPillProps = { label: string; active: boolean; onPress: () => void };

const TabPill = ({ label, active, onPress }: TabPillProps) => (
  <Press
    accessibilityRole="tab"
    accessibilityLabel={label}
    aria-selected={active}
    onPress={onPress}
    style={[styles.pill, active && styles.activePill]}
  >
    <Text style={[styles.label, active && styles.activeLabel]}>{label}</Text>
  </Press>
);

const styles = createStyles((theme) => ({
  screen: view({ flex: 1 }),
  pills: view({ paddingHorizontal: theme.spacing.lg, paddingVertical: theme.spacing.base }),
  pill: view({
    height: 40,
    justifyContent: "center",
    paddingHorizontal: theme.spacing.lg,
    borderRadius: theme.borderRadius.full,
    backgroundColor: theme.colors.gray[100],
  }),
  activePill: view({ backgroundColor: theme.colors.text }),
  label: text({
    fontSize: 15,
    lineHeight: 20,
    fontFamily: theme.fontFamily.semibold,
    color: theme.colors.gray[600],
  }),
  activeLabel: text({ color: "white" }),
}));
