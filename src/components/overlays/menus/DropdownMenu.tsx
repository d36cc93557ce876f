// A menu that opens on a press of its trigger.
//
//   <DropdownMenu.Root>
//     <DropdownMenu.Trigger><GlassButton accessibilityLabel="Options">…</GlassButton></DropdownMenu.Trigger>
//     <DropdownMenu.Content>
//       <DropdownMenu.Item key="share" textValue="Share" onSelect={share} />
//     </DropdownMenu.Content>
//   </DropdownMenu.Root>
import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { Press } from "@/components/buttons/Press";
import { PressOverride } from "@/components/buttons/PressOverride";
import { Group, Item, ItemIcon, ItemTitle, Submenu } from "./menuParts";
import { MenuContent, MenuContext, useMenuRoot, useMenuTrigger } from "./useMenu";

type RootProps = { children?: ReactNode; disabled?: boolean; onClose?: () => void };

function Root({ children, disabled = false, onClose }: RootProps) {
  // `onClose` goes in as the root's `onChosen`: it runs after a chosen entry's handler. Back or a
  // press outside goes through the menu's `close`, which does not call it.
  const menu = useMenuRoot(disabled, onClose);
  return (
    <MenuContext value={menu}>
      <View>{children}</View>
    </MenuContext>
  );
}

/**
 * Stands before the caller's style in the list, so an opacity given there wins.
 */
const dimmed = { opacity: 0.5 };

type TriggerProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  onPressIn?: () => void;
};

/** A pressable inside only draws: the trigger around it is the button. */
function Trigger({ children, style, ...accessibility }: TriggerProps) {
  // `open` is undefined while the root is disabled; that one value drives both the disabled state
  // and the dimming. Otherwise it measures the view behind `ref`, so the ref has to stay on the
  // outer `Press`.
  const { ref, open, isOpen } = useMenuTrigger();
  return (
    <Press
      ref={ref}
      {...accessibility}
      accessibilityState={{ expanded: isOpen }}
      disabled={!open}
      onPress={open}
      style={[!open && dimmed, style]}
    >
      <PressOverride value={{ inert: true }}>{children}</PressOverride>
    </Press>
  );
}

/**
 * `Section` is the very same part as `Group`. Parts are recognised by identity, so a wrapper
 * function in its place would be skipped.
 */
export const DropdownMenu = {
  Root,
  Trigger,
  Content: MenuContent,
  Item,
  ItemTitle,
  ItemIcon,
  Section: Group,
  Submenu,
};
