/*
 * Lays out the bar at the top of a consultation screen: a round back button, the title with an
 * optional subtitle, and room for further elements on both sides of the title. It doesn't navigate
 * by itself; `onBack` decides where the button leads. The title column takes the width that is
 * left, which pushes the last element to the edge, and longer texts are cut to one line.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { GlassButton } from "@/components/buttons/GlassButton";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { createStyles, view } from "@/theme/createStyles";
import { look } from "./look";

type ConsultationHeaderProps = {
  title: string;
  subtitle?: string;
  /** What a screen reader says in the title's place. */
  spoken?: string;
  onBack: () => void;
  /**
   * Disables the back button alone; what is passed as `leading` or `trailing` has to look after
   * itself.
   */
  disabled?: boolean;
  /** Between the back button and the title. */
  leading?: ReactNode;
  trailing?: ReactNode;
  /** A thin line below. */
  ruled?: boolean;
};

export function ConsultationHeader({
  title,
  subtitle,
  spoken,
  onBack,
  disabled,
  leading,
  trailing,
  ruled,
}: ConsultationHeaderProps) {
  return (
    <Row gap={12} style={[styles.row, ruled && styles.ruled]}>
      <GlassButton
        leadsOn
        accessibilityLabel="Go back"
        accessibilityHint="Returns to the previous screen."
        disabled={disabled}
        onPress={onBack}
        style={look.roundButton}
      >
        <Icon name="arrow-back" size={20} />
      </GlassButton>
      {leading}
      <View style={look.fill}>
        <Text role="heading" aria-level={1} aria-label={spoken} numberOfLines={1} style={look.title}>
          {title}
        </Text>
        {subtitle ? (
          <Text numberOfLines={1} style={look.small}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {trailing}
    </Row>
  );
}

/**
 * A minimum and not a fixed height, so larger text can make the row grow.
 */
const styles = createStyles(({ spacing, colors }) => ({
  row: view({ minHeight: 64, paddingHorizontal: spacing.lg }),
  ruled: view({ borderBottomWidth: 1, borderBottomColor: colors.border }),
}));
