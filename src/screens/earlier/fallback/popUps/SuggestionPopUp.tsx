/*
 * Lays out a modal card with a heading, a framed demonstration, a message and two buttons, and
 * keeps no state of its own. The caller owns the visibility: the buttons just call their handlers,
 * so onTry and onSkip must themselves lead to visible turning false if the card is to go.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { CustomModal } from "@/components/overlays/modals/CustomModal";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

type SuggestionPopUpProps = {
  visible: boolean;
  title: string;
  message: string;
  tryLabel: string;
  /**
   * Puts the try button into its loading look; the skip button is not told of it.
   */
  isOpening?: boolean;
  onTry: () => void;
  /**
   * Comes from the skip button, while a dismissal of the modal itself goes to onClose, so a caller
   * can tell the two apart.
   */
  onSkip: () => void;
  onClose: () => void;
  /** What shows the tool at work. */
  children: ReactNode;
};

/** Proposes a tool that fits what the user is doing. */
export function SuggestionPopUp({ visible, onClose, children, ...card }: SuggestionPopUpProps) {
  return (
    <CustomModal visible={visible} onClose={onClose} contentContainerStyle={styles.card}>
      <Row gap={10}>
        <Icon name="bulb" color="#facc15" />
        <Text role="heading" aria-level={2} style={styles.title}>
          {card.title}
        </Text>
      </Row>
      <View style={styles.frame}>{children}</View>
      <Text style={styles.message}>{card.message}</Text>
      <View>
        <Button label={card.tryLabel} loading={card.isOpening} onPress={card.onTry} />
        <Button label="Skip for now" variant="plain" onPress={card.onSkip} />
      </View>
    </CustomModal>
  );
}

/**
 * The frame gets its height from its width, so 320 wide gives 200 high, and it clips the children
 * to its rounded corners.
 */
const styles = createStyles(({ spacing, colors, fontFamily, textVariants }) => ({
  card: view({ maxWidth: 420, gap: spacing.lg, padding: spacing.xl, paddingBottom: spacing.sm }),
  title: text({ ...textVariants.base, flex: 1, fontFamily: fontFamily.bold }),
  frame: view({ aspectRatio: 1.6, borderRadius: 10, overflow: "hidden", backgroundColor: colors.gray[100] }),
  message: text({ ...textVariants.sm, color: colors.gray[600] }),
}));
