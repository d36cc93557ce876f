// What the tab shows in place of its grid.
import type { ReactNode } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Skeleton } from "@/components/loaders/Skeleton";
import { Text } from "@/components/text/Text";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { mobileAppStrings } from "@/core/strings";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

const cells = Array.from({ length: 8 }, (_, index) => `cell-${index}`);

export function SkeletonLoading() {
  const width = 0.48 * useScreenDimensions().width - 8;
  return (
    <Skeleton
      isLoading
      baseColor={Colors.gray[100]}
      highlightColor="#E4E7EC"
      layout={cells.map((key) => ({ key, width, height: 120, borderRadius: 16 }))}
      style={styles.grid}
    />
  );
}

export const EmptyState = ({ onCreatePress }: { onCreatePress: () => void }) => (
  <Message title="Let's start creating!" subtitle={mobileAppStrings.home.noProjectsMessage}>
    <IconButton
      icon="add-circle"
      label="Start a new project"
      size={72}
      iconSize={60}
      color={Colors.secondary}
      onPress={onCreatePress}
    />
  </Message>
);

export const FailedState = ({ onRetry }: { onRetry: () => void }) => (
  <Message title="Your projects could not be loaded" subtitle="They are safe. Check your connection.">
    <Button label="Try again" onPress={onRetry} />
  </Message>
);

const Message = ({ title, subtitle, children }: { title: string; subtitle: string; children: ReactNode }) => (
  <View style={styles.message}>
    <View>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
    </View>
    {children}
  </View>
);

const styles = createStyles((theme) => ({
  grid: view({
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    paddingTop: theme.spacing.base,
  }),
  message: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing.xl2,
    padding: theme.spacing.xl3,
    paddingBottom: theme.spacing.xl9,
  }),
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.semibold, textAlign: "center" }),
  subtitle: text({ fontSize: 15, lineHeight: 22, color: theme.colors.textSecondary, textAlign: "center" }),
}));
