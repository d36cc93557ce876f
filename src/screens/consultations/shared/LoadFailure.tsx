/*
 * Fills the free space with a title, an optional line of advice and a button to try again. It
 * loads nothing itself: `onRetry` is the caller's, who also decides when this view goes away.
 */
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { createStyles, view } from "@/theme/createStyles";
import { look } from "./look";
import { WideButton } from "./WideButton";

type LoadFailureProps = {
  title: string;
  advice?: string;
  retryLabel: string;
  /**
   * Replaces `retryLabel` for screen readers, so it can say what is loaded again.
   */
  spokenRetry: string;
  onRetry: () => void;
};

/** In the place of a list that could not be loaded. */
export function LoadFailure({ title, advice, retryLabel, spokenRetry, onRetry }: LoadFailureProps) {
  return (
    <View role="alert" aria-label={title} style={[look.fill, look.middle, styles.block]}>
      <Text style={[look.title, look.centred]}>{title}</Text>
      {advice ? <Text style={[look.body, look.centred]}>{advice}</Text> : null}
      <WideButton
        label={retryLabel}
        accessibilityLabel={spokenRetry}
        onPress={onRetry}
        style={styles.retry}
      />
    </View>
  );
}

const styles = createStyles(({ spacing }) => ({
  block: view({ gap: spacing.sm, padding: spacing.xl2 }),
  retry: view({ minWidth: 160, marginTop: spacing.base }),
}));
