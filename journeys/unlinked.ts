// Ways into the screens that no control leads to at present. The app has no door for this: a journey calls what React
// has handed to the components around an element.
import type { Locator, Page } from "playwright-core";

type Component = { memoizedProps?: Record<string, any>; return?: Component };

/** Calls the nearest prop of that name above the element, or with "prop.method" one of its methods. */
const callProp = (element: Locator, path: string, ...values: unknown[]) =>
  element.evaluate(
    (node, [[prop = "", method], args]) => {
      let component: Component | undefined = Object.entries(node).find(([key]) =>
        key.startsWith("__reactFiber"),
      )?.[1];
      while (component && !component.memoizedProps?.[prop]) component = component.return;
      const found = component?.memoizedProps?.[prop];
      if (!found) throw new Error(`Nothing around the element has "${prop}"`);
      (method ? found[method] : found)(...args);
    },
    [path.split("."), values] as const,
  );

/** Opens a route on top of the shown screen. */
export const openRoute = (page: Page, name: string, params?: object) =>
  callProp(page.getByRole("heading").last(), "navigation.navigate", name, params);

/** Starts a tool or mode as a tile among all tools would. */
export async function startTool(page: Page, toolId: string) {
  await openRoute(page, "AllToolsScreen");
  await callProp(page.getByRole("button", { name: "Sky Palette" }), "onToolPress", toolId);
}
