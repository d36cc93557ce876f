// The open menu: a list beside the view that it belongs to, kept inside the window.
import { useState } from "react";
import { Keyboard, Platform, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaFrame, useSafeAreaInsets } from "react-native-safe-area-context";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { Icon } from "@/components/icons/Icon";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { PopIn } from "@/components/motion/PopIn";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import type { MenuAction } from "./collectActions";
import { menuKeys } from "./menuKeys";
import { type Anchor, placeMenu, ROW_HEIGHT } from "./placeMenu";

type MenuWindowProps = {
  visible: boolean;
  /**
   * Where the trigger stood in the window when it was measured; the menu does not follow it
   * afterwards.
   */
  anchor: Anchor;
  actions: MenuAction[];
  onChoose: (id: string) => void;
  onDismiss: () => void;
};

/** A browser's frame is measured once, and misses a change of the window's size. */
const useFrame = Platform.OS === "web" ? useWindowDimensions : useSafeAreaFrame;

/**
 * Shows the top list or one submenu in the same window. Pressing an entry with `subactions` swaps
 * the rows and leaves the menu open; pressing another one reports its id to `onChoose`.
 */
export function MenuWindow({ visible, anchor, actions, onChoose, onDismiss }: MenuWindowProps) {
  const { width, height } = useFrame();
  const { top, bottom } = useSafeAreaInsets();
  // A browser's keyboard has no measures.
  const [keyboard] = useState(() => Keyboard.metrics?.()?.height ?? 0);
  // The id is kept, not the entry, so a render with new actions shows the submenu's current rows.
  const [submenuId, setSubmenuId] = useState<string>();
  // Gives the entry itself, or undefined if none is open or the id has gone from the list; the
  // rows then fall back to the top list.
  const submenu = actions.find((action) => action.id === submenuId && action.subactions);
  const rows = submenu?.subactions ?? actions;

  // Inside a submenu, back leads to the top list, while a press outside dismisses the whole menu.
  // The place is worked out from the top list's length even in a submenu, so the menu keeps its
  // position when the rows change; a longer submenu scrolls. The keyboard counts as covered room:
  // with a bottom inset of 20 and a keyboard of 300, `placeMenu` gets 320. The inner `key`
  // remounts the list on each swap, which runs the browser's `ref` again and focuses the first
  // row. Row keys include the index because ids may repeat.
  return (
    <OverlayWindow
      visible={visible}
      onRequestClose={submenu ? () => setSubmenuId(undefined) : onDismiss}
      onPressOutside={onDismiss}
      backdropColor="rgba(16, 24, 40, 0.12)"
    >
      <PopIn
        style={[
          styles.menu,
          placeMenu(anchor, { width, height, top, bottom: bottom + keyboard }, actions.length),
        ]}
      >
        <ScrollView bounces={false} keyboardShouldPersistTaps="always">
          <View key={submenu?.id ?? "menu"} role="menu" {...menuKeys}>
            {submenu && (
              <Row
                title={submenu.title}
                icon="chevron-left"
                heading
                onPress={() => setSubmenuId(undefined)}
              />
            )}
            {rows.map((action, index) => (
              <Row
                key={`${index}-${action.id}`}
                title={action.title}
                color={action.titleColor}
                disabled={action.attributes?.disabled}
                icon={action.subactions ? "chevron-right" : undefined}
                line={index > 0 || submenu !== undefined}
                onPress={() => (action.subactions ? setSubmenuId(action.id) : onChoose(action.id))}
              />
            ))}
          </View>
        </ScrollView>
      </PopIn>
    </OverlayWindow>
  );
}

type RowProps = {
  title: string;
  color?: string;
  disabled?: boolean;
  icon?: "chevron-left" | "chevron-right";
  /**
   * Marks the row that leads back out of a submenu: its arrow stands before the title, and its
   * label tells a screen reader where it goes back from, as in "Back from Export".
   */
  heading?: boolean;
  /**
   * Draws a hairline above the row. The first row of the top list has none; in a submenu the first
   * entry has one, to part it from the heading.
   */
  line?: boolean;
  onPress: () => void;
};

/**
 * The role matters beyond screen readers: in a browser the arrow keys find the rows by `menuitem`.
 * A given `color` comes last in the title's styles and so overrides the others.
 */
function Row({ title, color, disabled, icon, heading, line, onPress }: RowProps) {
  const arrow = icon && <Icon name={icon} size={18} color={Colors.gray[400]} />;
  return (
    <Press
      accessibilityRole="menuitem"
      accessibilityLabel={heading ? `Back from ${title}` : title}
      haptic={false}
      highlight
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, line && styles.line, disabled && styles.disabled]}
    >
      {heading && arrow}
      <Text
        numberOfLines={2}
        style={[styles.title, heading && styles.heading, color !== undefined && { color }]}
      >
        {title}
      </Text>
      {!heading && arrow}
    </Press>
  );
}

/**
 * `ROW_HEIGHT` is shared with `placeMenu`, which reckons the menu's height from it. It is a
 * minimum here, since a title may take two lines; what then exceeds the reckoned height scrolls.
 * `overflow` cuts the rows off at the rounded corners.
 */
const styles = createStyles((theme) => ({
  menu: view({
    position: "absolute",
    overflow: "hidden",
    borderRadius: theme.borderRadius.xl,
    backgroundColor: theme.colors.surface,
    boxShadow: "0px 0px 1px 0px rgba(16, 24, 40, 0.24), 0px 16px 40px -8px rgba(16, 24, 40, 0.28)",
  }),
  row: view({
    minHeight: ROW_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.lg,
    paddingVertical: theme.spacing.sm,
  }),
  line: view({ borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: theme.colors.gray[200] }),
  disabled: view({ opacity: 0.4 }),
  title: text({ flex: 1, fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.medium }),
  heading: text({ color: theme.colors.textSecondary, fontSize: 13 }),
}));
