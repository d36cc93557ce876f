/*
 * Centres a message with an optional icon above, a title between and further content, such as a
 * button, below; it keeps no state.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

type LayerNoticeProps = { icon?: ReactNode; title?: string; message: string; children?: ReactNode };

/** Stands in the middle of a layer that has no cards to show. */
export function LayerNotice({ icon, title, message, children }: LayerNoticeProps) {
  return (
    <View style={styles.notice}>
      {icon}
      {title && <Text style={styles.title}>{title}</Text>}
      <Text style={styles.message}>{message}</Text>
      {children}
    </View>
  );
}

/**
 * There is bottom padding but no matching top padding, which lifts the centred group a little
 * above the true middle.
 */
const styles = createStyles((theme) => ({
  notice: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.xl4,
    paddingBottom: theme.spacing.xl7,
  }),
  title: text({ ...theme.textVariants.lg, fontFamily: theme.fontFamily.semibold }),
  message: text({ ...theme.textVariants.sm, color: theme.colors.textSecondary, textAlign: "center" }),
}));
