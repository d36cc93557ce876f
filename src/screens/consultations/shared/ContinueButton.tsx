/*
 * Builds the bar that ends a form: an optional button back, the main button, and optional notes on
 * when the answer comes. The caller switches the parts with flags and receives both presses; the
 * bar holds no state. Whether the main button is disabled is the caller's decision too, and the
 * button back isn't affected by it.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { goBack } from "@/core/navigation";
import { createStyles, view } from "@/theme/createStyles";
import { IconLine } from "./IconLine";
import { WideButton } from "./WideButton";

type ContinueButtonProps = {
  label?: string;
  disabled?: boolean;
  onPress: () => void;
  /**
   * Shows the sparkles, but `prefixComponent` takes their place when both are given.
   */
  renderIcon?: boolean;
  prefixComponent?: ReactNode;
  /** Says below the button when the answer will come, and how. */
  renderBottomComponent?: boolean;
  /**
   * Matters only with `renderBottomComponent`: the note on push notifications goes, the one on the
   * usual time stays.
   */
  hidePushText?: boolean;
  showBackToHomeButton?: boolean;
  onBackToHomePress?: () => void;
};

/** The bar at the foot of a form. */
export function ContinueButton({
  label = "Continue",
  disabled,
  onPress,
  renderIcon,
  prefixComponent,
  renderBottomComponent,
  hidePushText,
  showBackToHomeButton,
  onBackToHomePress = goBack,
}: ContinueButtonProps) {
  return (
    <View style={styles.bar}>
      {showBackToHomeButton && <WideButton label="Back to Home" tone="grey" onPress={onBackToHomePress} />}
      <WideButton
        {...{ label, disabled, onPress }}
        prefix={prefixComponent}
        icon={renderIcon ? "sparkles" : undefined}
      />
      {renderBottomComponent && (
        <View style={styles.notes}>
          <IconLine name="time-outline" text="Your designer typically responds in ~15 min" />
          {!hidePushText && (
            <IconLine
              name="notifications-outline"
              text="You'll get a push notification when your consultation is ready"
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = createStyles(({ spacing, colors }) => ({
  bar: view({
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.base,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  }),
  notes: view({ gap: spacing.xs }),
}));
