// The usual content of a `CustomModal`: a title with a close button, the content, and a row of actions.
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { createStyles, text, view } from "@/theme/createStyles";
import { CustomModal, type CustomModalProps } from "./CustomModal";
import { IconButton } from "@/components/buttons/IconButton";
import { Text } from "@/components/text/Text";

/**
 * Takes on all props of `CustomModal`, so `onClose` serves the close button as well as back and a
 * press outside.
 */
type ModalCardProps = CustomModalProps & {
  title: string;
  message?: string;
  /** Buttons under the content. */
  footer?: ReactNode;
};

/**
 * `modal` still contains `contentContainerStyle`, so the merged style has to come after the
 * spread; before it, the caller's style would replace the card's. Title and footer stand outside
 * the scroll view and stay in sight while the content moves. An empty message draws nothing, which
 * spares an empty line and its gap. With the keyboard up, "handled" lets a button in the content
 * take the first tap.
 */
export function ModalCard({ title, message, footer, children, ...modal }: ModalCardProps) {
  return (
    <CustomModal {...modal} contentContainerStyle={[styles.card, modal.contentContainerStyle]}>
      <View style={styles.header}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
        <IconButton icon="close" label="Close" size={32} tone="soft" onPress={modal.onClose} />
      </View>
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        {message ? <Text style={styles.message}>{message}</Text> : null}
        {children}
      </ScrollView>
      {footer && <View style={styles.footer}>{footer}</View>}
    </CustomModal>
  );
}

const styles = createStyles((theme) => ({
  card: view({ maxWidth: 440, padding: theme.spacing.xl, gap: theme.spacing.lg }),
  header: view({ flexDirection: "row", alignItems: "flex-start", gap: theme.spacing.base }),
  title: text({ flex: 1, ...theme.textVariants.xl, fontFamily: theme.fontFamily.semibold, paddingTop: 2 }),
  scroll: view({ flexGrow: 0, flexShrink: 1 }),
  content: view({ gap: theme.spacing.base }),
  message: text({ fontSize: 15, lineHeight: 22, color: theme.colors.gray[600] }),
  footer: view({ gap: theme.spacing.sm }),
}));
