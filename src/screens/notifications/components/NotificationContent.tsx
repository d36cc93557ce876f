import { View } from "react-native";
import Animated, { useAnimatedStyle, withTiming } from "react-native-reanimated";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { MarkdownView } from "@/components/text/MarkdownView";
import { Text } from "@/components/text/Text";
import type { NotificationActionButton, NotificationFeedItem } from "@/core/services/notifications/types";
import { NOTIFICATION_SCHEMES } from "@/flows/notifications/notificationLinks";
import {
  extractNotificationBody,
  extractNotificationTitle,
  firstText,
  formatNotificationTime,
} from "@/flows/notifications/notificationText";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

type NotificationContentProps = {
  notification: NotificationFeedItem;
  now: number;
  isExpanded: boolean;
  isFavorited: boolean;
  actionButtons: NotificationActionButton[];
  onButtonAction: (button: NotificationActionButton) => void;
  onToggleFavorite: () => void;
  onDelete: () => void;
};

/** One for each button that is shown. */
const buttonColors = ["#000000", "#64748B"];
const timing = { duration: 200 };
const small = { size: 28, iconSize: 18, hitSlop: 4 };

export function NotificationContent({
  notification,
  now,
  isExpanded,
  isFavorited,
  actionButtons,
  onButtonAction,
  onToggleFavorite,
  onDelete,
}: NotificationContentProps) {
  const bodyStyle = useAnimatedStyle(() => ({ opacity: withTiming(isExpanded ? 1 : 0.9, timing) }));
  const chevronStyle = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(isExpanded ? "180deg" : "0deg", timing) }],
  }));

  return (
    <View style={styles.content}>
      <Row gap={4}>
        <Text numberOfLines={1} style={styles.title}>
          {extractNotificationTitle(notification)}
        </Text>
        <IconButton
          {...small}
          icon={isFavorited ? "star" : "star-outline"}
          label="Favorite"
          aria-selected={isFavorited}
          color={isFavorited ? "#F59E0B" : Colors.gray[400]}
          onPress={onToggleFavorite}
        />
        <IconButton {...small} icon="trash" label="Delete notification" color="#EF4444" onPress={onDelete} />
      </Row>
      <Animated.View style={[styles.body, bodyStyle]}>
        <MarkdownView
          text={extractNotificationBody(notification)}
          schemes={NOTIFICATION_SCHEMES}
          // On Android a selectable text keeps the press that is to expand it.
          selectable={isExpanded}
          numberOfLines={isExpanded ? undefined : 1}
          styles={markdown}
        />
      </Animated.View>
      <Row gap={6} wrap style={styles.foot}>
        <Row gap={4} style={styles.grow}>
          <Text style={styles.age}>{formatNotificationTime(notification.inserted_at, now)}</Text>
          <Animated.View style={chevronStyle}>
            <Icon name="chevron-down" size={14} color={Colors.gray[500]} />
          </Animated.View>
        </Row>
        {actionButtons.slice(0, buttonColors.length).map((button, index) => (
          <Press
            key={index}
            onPress={() => onButtonAction(button)}
            style={[styles.action, { backgroundColor: buttonColors[index] }]}
          >
            <Text numberOfLines={1} style={styles.caption}>
              {firstText(button.label, button.text, button.name) ?? "View"}
            </Text>
            <Icon name="open-outline" size={13} color="white" />
          </Press>
        ))}
      </Row>
    </View>
  );
}

const markdown = createStyles(() => ({
  body: text({ fontSize: 14, lineHeight: 18, color: "#374151" }),
  paragraph: text({ marginBottom: 0 }),
}));

const styles = createStyles(({ colors, fontFamily, textVariants }) => ({
  content: view({ flex: 1, minWidth: 0 }),
  title: text({ flex: 1, fontSize: 15, lineHeight: 20, fontFamily: fontFamily.semibold }),
  body: view({ minHeight: 18 }),
  foot: view({ marginTop: 8 }),
  grow: view({ flexGrow: 1 }),
  age: text({ ...textVariants.xs, color: colors.gray[500] }),
  action: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    maxWidth: "100%",
    height: 30,
    paddingHorizontal: 10,
    borderRadius: 9,
  }),
  caption: text({ flexShrink: 1, fontSize: 12, fontFamily: fontFamily.semibold, color: "white" }),
}));
