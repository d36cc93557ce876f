/*
 * Sets a bold heading and a close button at the two ends of a full-width row; the button is drawn
 * even without `onXPress`.
 */
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

export const HeaderWithX = ({ title = "", onXPress }: { title?: string; onXPress?: () => void }) => (
  <Row justify="space-between" style={styles.row}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Press accessibilityLabel="Close" onPress={onXPress}>
      <Icon name="close" size={32} color="black" />
    </Press>
  </Row>
);

/**
 * `flexShrink` makes a long title wrap within the row instead of pushing the button out.
 */
const styles = createStyles(({ fontFamily, textVariants }) => ({
  row: view({ width: "100%", paddingVertical: 12 }),
  title: text({ ...textVariants.xxl, flexShrink: 1, fontFamily: fontFamily.bold }),
}));
