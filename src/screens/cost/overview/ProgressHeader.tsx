/*
 * Draws a screen's top row in one of two shapes: back button, centred title and a slot on the
 * right, or back button and progress bar. The back button is built once for both shapes. The
 * caller owns the steps; the header turns them into a width and keeps no state.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { goBack } from "@/core/navigation";
import { createStyles, text, view } from "@/theme/createStyles";

type ProgressHeaderProps = {
  showBackButton?: boolean;
  onBackPress?: () => void;
  /** A bar in the place of the title and of `rightComponent`. */
  showProgress?: boolean;
  /**
   * Counted from 1 for the bar: step 2 of 5 gives (2 / 5) * 100, a width of 40%.
   */
  currentStep?: number;
  totalSteps?: number;
  title?: string;
  rightComponent?: ReactNode;
};

export function ProgressHeader({
  showBackButton = true,
  onBackPress = goBack,
  showProgress = false,
  currentStep = 1,
  totalSteps = 1,
  title,
  rightComponent,
}: ProgressHeaderProps) {
  // Fills the side where a button or right component is missing, so the flexible title does not
  // spread into it and lose its place in the middle.
  const space = <View style={styles.space} />;
  // False when the button is hidden: the plain row then falls back to the placeholder, and the
  // progress row draws nothing there.
  const back = showBackButton && (
    <IconButton
      icon="arrow-back"
      label="Back"
      tone={showProgress ? "plain" : "soft"}
      hitSlop={8}
      onPress={onBackPress}
    />
  );
  if (!showProgress) {
    return (
      <Row style={styles.plain}>
        {back || space}
        <Text role="heading" aria-level={1} style={styles.title}>
          {title}
        </Text>
        {rightComponent ?? space}
      </Row>
    );
  }
  return (
    <Row gap={8} style={styles.steps}>
      {back}
      <View role="progressbar" aria-label={`Step ${currentStep} of ${totalSteps}`} style={styles.track}>
        <View style={[styles.bar, { width: `${(currentStep / totalSteps) * 100}%` }]} />
      </View>
    </Row>
  );
}

const styles = createStyles(({ colors, spacing, textVariants, fontFamily }) => ({
  plain: view({ height: 56, paddingHorizontal: spacing.lg }),
  space: view({ width: 40, height: 40 }),
  title: text({ ...textVariants.lg, flex: 1, textAlign: "center", fontFamily: fontFamily.semibold }),
  steps: view({ marginTop: 10, paddingLeft: 10, paddingRight: spacing.xl }),
  track: view({ flex: 1, height: 6, borderRadius: 3, backgroundColor: colors.gray[200] }),
  bar: view({ height: 6, borderRadius: 3, backgroundColor: colors.text }),
}));
