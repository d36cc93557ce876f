/*
 * Reads a menu's children as data, without rendering them, and turns them into a list to draw and
 * a map of handlers. `collectActions` walks the elements, opens up groups and fragments, and
 * recognises the parts by their component. The list and the map are joined by id alone, so the
 * window can report a choice as a string.
 */
import {
  Children,
  type ComponentProps,
  Fragment,
  isValidElement,
  type ReactElement,
  type ReactNode,
} from "react";
import { Group, Item, ItemTitle, Submenu } from "./menuParts";

export type MenuAction = {
  id: string;
  title: string;
  titleColor?: string;
  attributes?: { destructive?: boolean; disabled?: boolean };
  subactions?: MenuAction[];
};

type Handlers = Map<string, (() => void) | undefined>;

const destructiveColor = "#FF3B30";

type Part = typeof Item | typeof ItemTitle | typeof Group | typeof Submenu | typeof Fragment;

/**
 * Compares the component itself. A custom component that would return an `Item` does not match,
 * because nothing here is rendered.
 */
const is = <Kind extends Part>(
  element: ReactElement,
  kind: Kind,
): element is ReactElement<ComponentProps<Kind>> => element.type === kind;

function elementsOf(children: ReactNode): ReactElement[] {
  const elements: ReactElement[] = [];
  // `forEach` leaves the keys as they were written; they are the ids of the entries.
  Children.forEach(children, (child) => {
    // Text, numbers, null and false are dropped, so conditional entries can be written inline.
    if (isValidElement(child)) elements.push(child);
  });
  return elements;
}

function titleOf({ textValue = "", children }: ComponentProps<typeof Item>): string {
  // The last `ItemTitle` wins over earlier ones and over `textValue`. Its pieces are joined
  // without a separator: "Pin " and 3 give "Pin 3".
  const title = elementsOf(children).findLast((child) => is(child, ItemTitle));
  return title ? Children.toArray((title.props as { children?: ReactNode }).children).join("") : textValue;
}

/** The entries that a menu's children describe, in order, and what each one does when chosen. */
export function collectActions(children: ReactNode): { actions: MenuAction[]; handlers: Handlers } {
  const handlers: Handlers = new Map();

  const itemAction = ({ key, props }: ReactElement<ComponentProps<typeof Item>>): MenuAction => {
    const title = titleOf(props);
    const id = key ?? title;
    // Items of submenus share this one map. Two items with the same id both stay in the list, but
    // the later handler answers for both.
    handlers.set(id, props.onSelect);
    const { destructive, disabled } = props;
    return {
      id,
      title,
      ...(destructive && { titleColor: destructiveColor }),
      ...((destructive || disabled) && {
        attributes: { ...(destructive && { destructive }), ...(disabled && { disabled }) },
      }),
    };
  };

  const walk = (nodes: ReactNode): MenuAction[] =>
    elementsOf(nodes).flatMap((element) => {
      if (is(element, Item)) return [itemAction(element)];
      if (is(element, Group) || is(element, Fragment)) return walk(element.props.children);
      // Other elements, such as a `Label`, add no entry.
      if (!is(element, Submenu)) return [];
      const { title, children: entries } = element.props;
      // Submenus go one level deep: their direct `Item` children are taken, and groups or further
      // submenus in them are passed over.
      const subactions = elementsOf(entries).flatMap((entry) => (is(entry, Item) ? [itemAction(entry)] : []));
      // The id is the title here, even if the element has a key. No handler is stored, since
      // pressing this entry opens its rows.
      return [{ id: title, title, subactions }];
    });

  return { actions: walk(children), handlers };
}
