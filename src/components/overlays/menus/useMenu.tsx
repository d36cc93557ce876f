// What both kinds of menu share: the root knows where its trigger stands while the menu is open.
import { createContext, type ReactNode, type Ref, use, useEffect, useRef, useState } from "react";
import type { View } from "react-native";
import { useLingering } from "@/components/overlays/useLingering";
import { collectActions } from "./collectActions";
import { MenuWindow } from "./MenuWindow";
import type { Anchor } from "./placeMenu";

type Menu = {
  disabled: boolean;
  anchor?: Anchor;
  open: (anchor: Anchor) => void;
  close: () => void;
  onChosen?: () => void;
};

export const MenuContext = createContext<Menu | undefined>(undefined);

function useMenuContext(): Menu {
  const menu = use(MenuContext);
  if (!menu) throw new Error("A menu's parts stand inside its Root");
  return menu;
}

export function useMenuRoot(disabled: boolean, onChosen?: () => void): Menu {
  const [anchor, setAnchor] = useState<Anchor>();
  return { disabled, anchor, open: setAnchor, close: () => setAnchor(undefined), onChosen };
}

/** The view to measure, and what opens the menu beside it; nothing opens it while the root is disabled. */
export function useMenuTrigger(): { ref: Ref<View>; open?: () => void; isOpen: boolean } {
  const { disabled, open, anchor } = useMenuContext();
  const ref = useRef<View>(null);
  const measure = () => ref.current?.measureInWindow((x, y, width, height) => open({ x, y, width, height }));
  return { ref, open: disabled ? undefined : measure, isOpen: anchor !== undefined };
}

export function MenuContent({ children }: { children?: ReactNode }) {
  const { anchor, disabled, close, onChosen } = useMenuContext();
  const { actions, handlers } = anchor && !disabled ? collectActions(children) : closed;
  const empty = actions.length === 0;

  useEffect(() => {
    if (anchor && empty) close();
  }, [anchor, empty, close]);

  const choose = (id: string) => {
    // A second press while the menu leaves chooses nothing.
    if (!anchor) return;
    close();
    handlers.get(id)?.();
    onChosen?.();
  };

  return useLingering(anchor && !empty ? [{ id: "menu", anchor, actions }] : nothing).map(
    ({ item, open }) => (
      <MenuWindow
        key={item.id}
        visible={open}
        anchor={item.anchor}
        actions={item.actions}
        onChoose={choose}
        onDismiss={close}
      />
    ),
  );
}

const closed: ReturnType<typeof collectActions> = { actions: [], handlers: new Map() };
const nothing: { id: string; anchor: Anchor; actions: typeof closed.actions }[] = [];
