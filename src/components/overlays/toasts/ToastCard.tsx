/*
 * Draws one toast as a card that pops in, with an optional badge, a title and an optional message.
 * The toast record decides everything: its preset picks the badge, its tone the light or dark
 * look, and its own colours override both. A press takes the toast out of the store by its id and
 * then runs the toast's own handler, if there is one. No state is kept here, and timing and
 * position are left to others.
 */
import { View } from "react-native";
import { hideToast, type Toast } from "@/core/overlays";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { PopIn } from "@/components/motion/PopIn";

type Look = { icon: IconName; color: string; background: string };

/**
 * The record type demands an entry for every preset, so a new one can't be forgotten here. `none`
 * maps to undefined, which leaves the badge out.
 */
const presets: Record<NonNullable<Toast["preset"]>, Look | undefined> = {
  done: { icon: "checkmark", color: Colors.success[400], background: "rgba(50, 213, 131, 0.16)" },
  error: { icon: "alert", color: Colors.error[400], background: "rgba(249, 112, 102, 0.16)" },
  info: { icon: "information", color: Colors.blue[300], background: "rgba(132, 202, 255, 0.16)" },
  none: undefined,
};

export function ToastCard({ toast }: { toast: Toast }) {
  // Here `placement` sets only the direction of the entrance: a bottom toast rises by 24, any
  // other comes down by 24.
  const { id, title, message, placement = "bottom", colors, onPress } = toast;
  const look = presets[toast.preset ?? "none"];
  const isLight = toast.tone === "light";
  // It may lie on the very picture that it speaks of.
  const leavesFingers = isLight && !onPress;
  // With `hint` applied, touches pass through to what lies beneath, so a light toast without a
  // handler can't be closed by a press.
  return (
    <PopIn
      from={{ translateY: placement === "bottom" ? 24 : -24 }}
      style={[styles.holder, leavesFingers && styles.hint]}
    >
      <Press
        haptic={false}
        accessibilityRole="alert"
        accessibilityLiveRegion="polite"
        accessibilityHint={onPress ? undefined : "Press to close"}
        onPress={() => {
          // Hidden first, so that a toast shown by the handler under the same id isn't removed
          // straight away.
          hideToast(id);
          onPress?.();
        }}
        style={[
          styles.card,
          isLight && styles.lightCard,
          !!colors?.background && { backgroundColor: colors.background },
        ]}
      >
        {look && (
          <View style={[styles.badge, { backgroundColor: look.background }]}>
            <Icon name={look.icon} size={18} color={look.color} />
          </View>
        )}
        <View style={styles.texts}>
          <Text
            style={[styles.title, isLight && styles.lightTitle, !!colors?.title && { color: colors.title }]}
          >
            {title}
          </Text>
          {message ? (
            <Text
              style={[
                styles.message,
                isLight && styles.lightMessage,
                !!colors?.message && { color: colors.message },
              ]}
            >
              {message}
            </Text>
          ) : null}
        </View>
      </Press>
    </PopIn>
  );
}

/**
 * The base styles are the dark look. The light variants and then the toast's own colours come
 * later in each style array, and the later one wins. `texts` may shrink, so a long message wraps
 * beside the badge within the card's 460.
 */
const styles = createStyles((theme) => ({
  holder: view({ maxWidth: "100%" }),
  hint: view({ pointerEvents: "none" }),
  card: view({
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.base,
    maxWidth: 460,
    minHeight: 52,
    paddingVertical: theme.spacing.base,
    paddingHorizontal: theme.spacing.lg,
    borderRadius: theme.borderRadius.xl,
    backgroundColor: theme.colors.gray[900],
    boxShadow: "0px 12px 32px -8px rgba(16, 24, 40, 0.35)",
  }),
  lightCard: view({ backgroundColor: theme.colors.surface }),
  badge: view({
    width: 28,
    height: 28,
    borderRadius: theme.borderRadius.full,
    alignItems: "center",
    justifyContent: "center",
  }),
  texts: view({ flexShrink: 1, gap: theme.spacing.xs2 }),
  title: text({ ...theme.textVariants.sm, fontFamily: theme.fontFamily.semibold, color: "#FFFFFF" }),
  message: text({ fontSize: 13, lineHeight: 18, color: theme.colors.gray[300] }),
  lightTitle: text({ color: theme.colors.text }),
  lightMessage: text({ color: theme.colors.textSecondary }),
}));
