/*
 * Turns a plain list of entries into a dropdown menu behind a round button. The entries become
 * `DropdownMenu.Item` elements, which draw nothing themselves and are read when the menu opens.
 * While `loading` is set the root is disabled, so the trigger gets nothing to open with.
 */
import type { ReactNode } from "react";
import { runHaptic } from "@/core/device/haptics";
import { Colors } from "@/theme/tokenColors";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { DropdownMenu } from "./DropdownMenu";

export type ActionMenuItem = {
  /**
   * Becomes the id by which a choice finds its handler, so it has to be unique in the list: with a
   * duplicate, the later `onSelect` replaces the earlier one.
   */
  key: string;
  text: string;
  icon?: { ios: { name: string } };
  disabled?: boolean;
  onSelect?: () => void;
};

type ActionMenuProps = {
  items: readonly ActionMenuItem[];
  loading?: boolean;
  size?: number;
  iconSize?: number;
  icon?: ReactNode;
  onClose?: () => void;
  accessibilityLabel?: string;
};

/** A round ellipsis button with a menu made from a list. */
export function ActionMenu({
  items,
  loading = false,
  size = 32,
  iconSize = 20,
  icon,
  onClose,
  accessibilityLabel = "More actions",
}: ActionMenuProps) {
  const circle = {
    width: size,
    height: size,
    borderRadius: 1000,
    backgroundColor: "#ffffff",
    alignItems: "center",
    justifyContent: "center",
    opacity: loading ? 0.5 : 1,
  } as const;
  return (
    <DropdownMenu.Root disabled={loading} onClose={onClose}>
      <DropdownMenu.Trigger accessibilityLabel={accessibilityLabel} style={{ borderRadius: size / 2 }}>
        <Press accessibilityLabel={accessibilityLabel} disabled={loading} style={circle}>
          {icon ?? <Icon name="more" size={iconSize} color={Colors.secondary} />}
        </Press>
      </DropdownMenu.Trigger>
      <DropdownMenu.Content>
        {items.map(({ key, text, disabled, onSelect }) => (
          <DropdownMenu.Item
            key={key}
            textValue={text}
            disabled={disabled}
            onSelect={() => {
              // The menu's rows switch off their own haptic, so a choice is felt through this
              // call. The menu has been told to close by then, and `onClose` follows after
              // `onSelect`.
              runHaptic();
              onSelect?.();
            }}
          />
        ))}
      </DropdownMenu.Content>
    </DropdownMenu.Root>
  );
}
