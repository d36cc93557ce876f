// What a menu is written with. These parts draw nothing: `collectActions` reads them.
import type { ReactNode } from "react";

type MenuItemProps = {
  /** The title, unless an `ItemTitle` gives one. */
  textValue?: string;
  onSelect?: () => void;
  destructive?: boolean;
  disabled?: boolean;
  children?: ReactNode;
};

type GroupProps = { title?: string; children?: ReactNode };
type SubmenuProps = { title: string; systemImage?: string; children?: ReactNode };

export const Item = (_props: MenuItemProps) => null;
export const ItemTitle = (_props: { children?: ReactNode }) => null;
/** A platform symbol; Android menus and browsers have none. */
export const ItemIcon = (_props: { ios?: { name: string } }) => null;
/** Entries that join the surrounding list; the title is not shown. */
export const Group = (_props: GroupProps) => null;
export const Submenu = (_props: SubmenuProps) => null;
/** A heading that is not shown. */
export const Label = (_props: { children?: ReactNode }) => null;
