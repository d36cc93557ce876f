// What the tab shows in place of its grid.
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Skeleton } from "@/components/loaders/Skeleton";
import { NotLoaded } from "@/components/states/NotLoaded";
import { Text } from "@/components/text/Text";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { mobileAppStrings } from "@/core/strings";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * Eight cells fill four lines of two. Their keys are made once, outside the component, and stay
 * the same in each render.
 */
const cells = Array.from({ length: 8 }, (_, index) => `cell-${index}`);

export function SkeletonLoading() {
  // In a window 400 wide a cell gets 0.48 × 400 - 8 = 184. Two of them take 368, and a third no
  // longer fits, so the wrapping layout puts them in pairs as in the real grid.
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

/**
 * For a list that has loaded and is empty. The button is the one way on from here, and what it
 * starts is up to the parent.
 */
export const EmptyState = ({ onCreatePress }: { onCreatePress: () => void }) => (
  <View style={styles.message}>
    <View>
      <Text role="heading" aria-level={2} style={styles.title}>
        {"Let's start creating!"}
      </Text>
      <Text style={styles.subtitle}>{mobileAppStrings.home.noProjectsMessage}</Text>
    </View>
    <IconButton
      icon="add-circle"
      label="Start a new project"
      size={72}
      iconSize={60}
      color={Colors.secondary}
      onPress={onCreatePress}
    />
  </View>
);

/**
 * For a failed load, not for an empty list. It keeps no state of a running retry, so the parent
 * has to replace it while the projects load again.
 */
export const FailedState = ({ onRetry }: { onRetry: () => void }) => (
  <NotLoaded
    title="Your projects could not be loaded"
    advice="They are safe. Check your connection."
    onRetry={onRetry}
    style={styles.failure}
  />
);

/**
 * In both messages the bottom padding has its own value, which wins over the general padding on
 * that side and shifts the centred content.
 */
const styles = createStyles((theme) => ({
  grid: view({
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    paddingTop: theme.spacing.base,
  }),
  failure: view({ flex: 1, paddingBottom: theme.spacing.xl9 }),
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
