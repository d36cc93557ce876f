/*
 * Heads a section with its title and, unless told otherwise, a "View all" button. Where that leads
 * is the caller's choice.
 */
import type { StyleProp, ViewStyle } from "react-native";
import { AnimatedPressable } from "@/components/buttons/AnimatedPressable";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { Colors } from "@/theme/tokenColors";
import { look } from "../shared/look";

type SectionHeaderProps = {
  title: string;
  /**
   * Spoken in place of the short "View all", which does not say what it would list.
   */
  viewAllAccessibilityLabel: string;
  viewAllAccessibilityHint: string;
  /**
   * Left out, the button shows; `ContinueConsultations` sets it when its cards are already the
   * full list.
   */
  hideViewAllButton?: boolean;
  onViewAllPress: () => void;
  /**
   * Goes to the outer row, for callers whose section has no side padding of its own.
   */
  style?: StyleProp<ViewStyle>;
};

export function SectionHeader({ title, hideViewAllButton, style, ...viewAll }: SectionHeaderProps) {
  return (
    <Row gap={8} style={style}>
      <Text role="heading" aria-level={2} style={[look.title, look.fill]}>
        {title}
      </Text>
      {!hideViewAllButton && (
        <AnimatedPressable
          accessibilityLabel={viewAll.viewAllAccessibilityLabel}
          accessibilityHint={viewAll.viewAllAccessibilityHint}
          onPress={viewAll.onViewAllPress}
        >
          <Row gap={2}>
            <Text style={[look.label, { color: Colors.primary }]}>View all</Text>
            <Icon name="chevron-right" size={14} color={Colors.primary} />
          </Row>
        </AnimatedPressable>
      )}
    </Row>
  );
}
