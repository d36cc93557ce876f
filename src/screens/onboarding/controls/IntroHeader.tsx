/*
 * Draws the onboarding's header: a back button beside a progress bar. The caller supplies the
 * position in the flow and the navigation object of the page below, which decides whether the
 * button works.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, view } from "@/theme/createStyles";
import { spacing } from "@/theme/tokens";

type IntroHeaderProps = {
  /**
   * `currIndex` counts from 0 and `totalStages` must be above 0, since it divides. The third of 8
   * pages fills 2 / 8, or 25%, and the last one 87.5%.
   */
  stageStatus: { currIndex: number; totalStages: number };
  /** Of the screen that it heads. */
  navigation: { canGoBack: () => boolean; goBack: () => void };
};

export function IntroHeader({ stageStatus: { currIndex, totalStages }, navigation }: IntroHeaderProps) {
  // The header pads itself by the top inset, to stay clear of the status bar or notch.
  const { top } = useSafeAreaInsets();
  // Where there is nothing to go back to, the button is dimmed and disabled but keeps its place,
  // so the bar has the same width on each page.
  const canGoBack = navigation.canGoBack();
  return (
    <Row gap={spacing.base} style={[styles.header, { paddingTop: top + spacing.base }]}>
      <Press
        accessibilityLabel="Back"
        disabled={!canGoBack}
        hitSlop={HIT_SLOPS.small}
        onPress={() => navigation.goBack()}
        style={!canGoBack && styles.disabled}
      >
        <Icon name="chevron-left" size={24} />
      </Press>
      <View
        role="progressbar"
        aria-label={`${currIndex} / ${totalStages}`}
        aria-valuenow={currIndex}
        aria-valuemin={0}
        aria-valuemax={totalStages}
        style={styles.track}
      >
        <View style={[styles.fill, { width: `${(currIndex / totalStages) * 100}%` }]} />
      </View>
    </Row>
  );
}

const styles = createStyles(({ colors, borderRadius }) => ({
  header: view({
    paddingLeft: spacing.base,
    paddingRight: spacing.lg,
    paddingBottom: spacing.base,
    backgroundColor: colors.background,
  }),
  disabled: view({ opacity: 0.4 }),
  track: view({ flex: 1, height: 6, borderRadius: borderRadius.full, backgroundColor: colors.gray[200] }),
  fill: view({ height: 6, borderRadius: borderRadius.full, backgroundColor: colors.gray[800] }),
}));
