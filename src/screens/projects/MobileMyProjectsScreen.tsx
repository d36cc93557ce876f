import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { FadeIn, FadeOut } from "react-native-reanimated";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { MyProjectsContent } from "./MyProjectsContent";

/** `boards` is the list of boards, which another feature draws. */
export function MobileMyProjectsScreen({ boards }: { boards: ReactNode }) {
  const [shown, setShown] = useState<"projects" | "boards">("projects");
  return (
    <View style={styles.screen}>
      <Row gap={8} role="tablist" style={styles.pills}>
        <TabPill label="My Projects" active={shown === "projects"} onPress={() => setShown("projects")} />
        <TabPill label="Boards" active={shown === "boards"} onPress={() => setShown("boards")} />
      </Row>
      <View style={styles.screen}>
        <Animated.View
          key={shown}
          entering={FadeIn.duration(200)}
          exiting={FadeOut.duration(150)}
          style={StyleSheet.absoluteFill}
        >
          {shown === "projects" ? <MyProjectsContent /> : boards}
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
