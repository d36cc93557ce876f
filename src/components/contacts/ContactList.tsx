// The phone's contacts as a recycling list. Which of them show, and what a row does, is the caller's business.
import { FlashList, type FlashListProps } from "@shopify/flash-list";
import type { ReactNode } from "react";
import { View } from "react-native";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { DeviceContact } from "@/core/device/addressBook/types";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * The caller's props are spread last, so they override these defaults. Contacts are keyed by their
 * own id, which therefore has to be unique in the data. With "handled", a press on something
 * inside a row works while the keyboard is up instead of merely closing it.
 */
export const ContactList = (props: FlashListProps<DeviceContact>) => (
  <FlashList
    keyExtractor={({ id }) => id}
    keyboardShouldPersistTaps="handled"
    maintainVisibleContentPosition={{ disabled: true }}
    {...props}
  />
);

type ContactRowProps = {
  contact: DeviceContact;
  /** What the round badge says. */
  initials: string;
  /**
   * Width and height alike, in points; the initials keep their font size of 16 whatever is passed.
   */
  badgeSize?: number;
  /** Stands at the row's end. */
  children?: ReactNode;
};

/**
 * The badge is hidden from screen readers because the name stands right beside it. A contact
 * without phone numbers gets no second line. The words take all the free width, and that is what
 * pushes the children to the end.
 */
export const ContactRow = ({ contact, initials, badgeSize = 44, children }: ContactRowProps) => (
  <Row gap={12} style={styles.row}>
    <View aria-hidden style={[styles.badge, { width: badgeSize, height: badgeSize }]}>
      <Text style={styles.initials}>{initials}</Text>
    </View>
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.name}>
        {contact.name}
      </Text>
      {contact.phoneNumbers.length > 0 && <Text style={styles.number}>{contact.phoneNumbers[0]}</Text>}
    </View>
    {children}
  </Row>
);

const styles = createStyles(({ spacing, colors, fontFamily, borderRadius, textVariants }) => ({
  row: view({ paddingHorizontal: spacing.lg, paddingVertical: spacing.sm }),
  badge: view({
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray[200],
  }),
  initials: text({ fontSize: 16, fontFamily: fontFamily.semibold, color: colors.gray[700] }),
  words: view({ flex: 1, gap: spacing.xs2 }),
  name: text({ fontSize: 15, fontFamily: fontFamily.semibold }),
  number: text({ ...textVariants.xs, color: colors.textSecondary }),
}));
