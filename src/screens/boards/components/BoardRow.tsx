import type { ReactNode } from "react";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { theme } from "@/theme/tokens";

export const COVER_SIZE = 48;

type BoardRowProps = {
  name: string;
  /** Left out for a board that does not exist yet. */
  isSaved?: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** The cover. */
  children: ReactNode;
};

export const BoardRow = ({ name, isSaved, children, ...press }: BoardRowProps) => (
  <Press
    {...press}
    accessibilityRole={isSaved === undefined ? "button" : "checkbox"}
    accessibilityLabel={name}
    aria-checked={isSaved}
    activeScale={1}
    highlight
    style={styles.row}
  >
    {children}
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {isSaved !== undefined && (
      <Icon
        name={isSaved ? "checkmark-circle" : "ellipse-outline"}
        size={26}
        color={isSaved ? Colors.secondary : theme.colors.gray[400]}
      />
    )}
  </Press>
);

const styles = createStyles(({ spacing, fontFamily }) => ({
  row: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.base,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  }),
  name: text({ flex: 1, fontSize: 16, fontFamily: fontFamily.bold }),
}));
