/*
 * Lays out an announcement as a sheet with a close button, a heading, a text, a picture and one
 * action button. It keeps no state: the caller decides through the presence props whether the
 * sheet is visible. The close button calls onClose, while the action button calls onAction alone,
 * so a caller that wants the action to close the sheet must do that in its own handler.
 */
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Icon } from "@/components/icons/Icon";
import type { SheetPresence } from "@/components/overlays/sheets/BareSheet";
import { Sheet } from "@/components/overlays/sheets/Sheet";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * The SheetPresence part is gathered by the rest parameter and spread into Sheet, so callers can
 * pass its optional props without a change here.
 */
type AnnouncementSheetProps = SheetPresence & {
  title: string;
  words: string;
  action: string;
  onAction: () => void;
};

/** Tells of sharing boards, with one button. */
export const AnnouncementSheet = ({
  title,
  words,
  action,
  onAction,
  ...presence
}: AnnouncementSheetProps) => (
  <Sheet {...presence} label={title} closesBeside={false} contentStyle={styles.content}>
    <IconButton
      icon="x"
      label="Close"
      tone="soft"
      size={32}
      onPress={presence.onClose}
      style={styles.close}
    />
    <Text role="heading" aria-level={2} style={styles.title}>
      {title}
    </Text>
    <Text style={styles.words}>{words}</Text>
    <Icon name="people" size={88} color={Colors.secondary} />
    <Button label={action} variant="dark" size="lg" onPress={onAction} style={styles.action} />
  </Sheet>
);

/**
 * The close button is positioned absolutely so that it takes no room in the centred column, and
 * its zIndex keeps it above the heading that follows it.
 */
const styles = createStyles(({ spacing, colors, fontFamily, textVariants }) => ({
  content: view({ alignItems: "center" }),
  close: view({ position: "absolute", top: spacing.xs2, left: spacing.lg, zIndex: 1 }),
  title: text({ ...textVariants.xl, fontFamily: fontFamily.bold }),
  words: text({ ...textVariants.sm, color: colors.gray[600], textAlign: "center" }),
  action: view({ alignSelf: "stretch", borderRadius: 27 }),
}));
