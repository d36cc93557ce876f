// A menu that opens on a long press of its trigger; in a browser also on a right click or the menu key. The trigger
// holds a pressable (`Press`, `Card`), whose own press stays as it is.
import type { ReactNode } from "react";
import { Pressable, type StyleProp, View, type ViewStyle } from "react-native";
import { runHaptic } from "@/core/device/haptics";
import { PressOverride } from "@/components/buttons/PressOverride";
import { Group, Item, ItemIcon, ItemTitle, Label } from "./menuParts";
import { MenuContent, MenuContext, useMenuRoot, useMenuTrigger } from "./useMenu";

type RootProps = {
  children?: ReactNode;
  disabled?: boolean;
  onOpenChange?: (open: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

function Root({ children, disabled = false, onOpenChange, style }: RootProps) {
  const menu = useMenuRoot(disabled, () => onOpenChange?.(false));
  return (
    <MenuContext value={menu}>
      <View style={style}>{children}</View>
    </MenuContext>
  );
}

function Trigger({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { ref, open } = useMenuTrigger();
  if (!open) return <View style={style}>{children}</View>;
  const openWithHaptic = () => {
    runHaptic();
    open();
  };
  const browserOnly = {
    onContextMenu: (event: { preventDefault: () => void }) => {
      event.preventDefault();
      open();
    },
  };
  return (
    <Pressable
      ref={ref}
      accessible={false}
      tabIndex={-1}
      onLongPress={openWithHaptic}
      style={style}
      {...browserOnly}
    >
      <PressOverride value={{ onLongPress: openWithHaptic }}>{children}</PressOverride>
    </Pressable>
  );
}

const Items = ({ children }: { children?: ReactNode }) => children;

export const ContextMenu = {
  Root,
  Items,
  Trigger,
  Content: MenuContent,
  Item,
  ItemTitle,
  ItemIcon,
  Label,
  Group,
};
