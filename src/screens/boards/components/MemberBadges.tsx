import type { ReactNode } from "react";
import { View } from "react-native";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { BoardMember } from "@/core/api/boardTypes";
import { initialOf } from "@/core/utils/text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

type BadgeProps = { size: number; name?: string; icon?: IconName; isDark?: boolean };

/** A name's first letter, or an icon, in a circle. */
export function Badge({ size, name = "", icon, isDark }: BadgeProps) {
  const color = isDark ? "white" : Colors.gray[800];
  return (
    <View aria-hidden style={[styles.badge, isDark && styles.dark, { width: size, height: size }]}>
      {icon ? (
        <Icon name={icon} size={size / 2} color={color} />
      ) : (
        <Text style={[styles.letter, { color, fontSize: Math.max(11, size * 0.4) }]}>{initialOf(name)}</Text>
      )}
    </View>
  );
}

type MemberBadgesProps = { members: readonly BoardMember[]; size: number; children?: ReactNode };

/** Each badge lies on the edge of the one before it; `children` is the last of them. */
export function MemberBadges({ members, size, children }: MemberBadgesProps) {
  const overlap = { marginLeft: -size / 4 };
  return (
    <Row wrap style={[styles.badges, { paddingLeft: size / 4 }]}>
      {members.map(({ id, user }) => (
        <View key={id} style={overlap}>
          <Badge size={size} name={user?.name ?? ""} />
        </View>
      ))}
      {children ? <View style={overlap}>{children}</View> : null}
    </Row>
  );
}

const styles = createStyles(({ colors, borderRadius, fontFamily }) => ({
  badges: view({ maxWidth: "100%", rowGap: 4 }),
  badge: view({
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
    borderWidth: 1.5,
    borderColor: "white",
    backgroundColor: colors.gray[200],
  }),
  dark: view({ backgroundColor: colors.text }),
  letter: text({ fontFamily: fontFamily.semibold }),
}));
