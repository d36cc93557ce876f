/*
 * Shows the board's title, its close button and a line about what can be done here, plus the admin
 * mode switch for admins. It keeps no state: both controls call back to the parent, which passes
 * the switch value down again.
 */
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Switch } from "@/components/fields/Switch";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";

type FeedbackBoardHeaderProps = {
  onClose: () => void;
  /**
   * Decides whether the switch is there at all; isAdminModeEnabled only sets its position.
   */
  isAdmin: boolean;
  isAdminModeEnabled: boolean;
  onAdminModeToggle: (isOn: boolean) => void;
};

const trackColors = { on: "#3B82F6", off: colors.gray200 };

export function FeedbackBoardHeader(props: FeedbackBoardHeaderProps) {
  const { onClose, isAdmin, isAdminModeEnabled, onAdminModeToggle } = props;
  return (
    <View>
      <Row gap={12}>
        <Text role="heading" aria-level={1} numberOfLines={1} style={styles.title}>
          Feedback Board
        </Text>
        {isAdmin && (
          <View>
            <Switch
              accessibilityLabel="Admin mode"
              value={isAdminModeEnabled}
              onPress={() => onAdminModeToggle(!isAdminModeEnabled)}
              trackColors={trackColors}
              duration={200}
            />
          </View>
        )}
        <IconButton icon="close" label="Close board" iconSize={24} onPress={onClose} style={styles.close} />
      </Row>
      <Text style={styles.subtitle}>Search for, add, update, watch, or comment on feedback posts</Text>
    </View>
  );
}

/**
 * The title may shrink, so in a narrow row it is cut before it pushes the controls out. The auto
 * left margin holds the close button at the right end, with or without the switch.
 */
const styles = createStyles(({ spacing, textVariants, fontFamily }) => ({
  title: text({ ...textVariants.xxl, flexShrink: 1, fontFamily: fontFamily.bold }),
  subtitle: text({ ...textVariants.xs, color: colors.gray500 }),
  close: view({ marginLeft: "auto", marginRight: -spacing.sm }),
}));
