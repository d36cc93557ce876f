/*
 * Renders the three tool lists against the real store and checks which buttons they offer and
 * which of them answer. Buttons are found by accessible name, so the "(Soon)" mark is checked
 * along the way. The store is shared and not reset: the painting flag stays off after the first
 * test, which the grid does not mind because it never reads it.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import type { ReactElement } from "react";
import { Provider } from "react-redux";
import { setRemoteConfig } from "@/store/session/sessionSlice";
import { store } from "@/store/store";
import { MobileHomeModes } from "./MobileHomeModes";
import { MobileHomeTools } from "./MobileHomeTools";
import { Tools } from "./tools";
import { ToolsGrid } from "./ToolsGrid";

// Its placeholder needs a canvas.
jest.mock("@/components/pictures/Picture", () => ({ Picture: () => null }));

const show = (list: ReactElement) => render(<Provider store={store}>{list}</Provider>);
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
/**
 * Queries the page anew on each call, in display order, and throws if there is no button at all.
 */
const names = () => screen.getAllByRole("button").map((button) => button.getAttribute("aria-label"));

/**
 * Derives the expected names from the table, so a new tool needs no change here.
 */
const toolsWithout = (...left: string[]) =>
  Tools.map(({ name }) => name).filter((name) => !left.includes(name));

// The first expectation needs painting to be on in the store's initial state.
test("the chips leave out disabled tools and, by a remote flag, painting; one that comes soon still answers", () => {
  const onToolPress = jest.fn();
  show(<MobileHomeTools onToolPress={onToolPress} disabledTools={["vizoLive"]} soonTools={["findColors"]} />);
  const soon = (name: string) => (name === "Color Finder" ? `${name} (Soon)` : name);
  expect(names()).toEqual(toolsWithout("Vizo Live").map(soon));
  act(() => void store.dispatch(setRemoteConfig({ isPaintToolsEnabled: false })));
  expect(names()).toEqual(toolsWithout("Vizo Live", "Paint Interior", "House Color").map(soon));
  press("Color Finder (Soon)");
  expect(onToolPress).toHaveBeenCalledWith("findColors");
});

// Both cards are pressed but one call is expected, which shows that Sketch was ignored and that
// the press itself works.
test("a mode that comes soon does not answer", () => {
  const onModePress = jest.fn();
  show(<MobileHomeModes onModePress={onModePress} disabledModes={["clarityUpscaler"]} />);
  expect(names()).toEqual(["Renovate", "Virtual Staging", "Sketch (Soon)", "Create Space"]);
  press("Sketch (Soon)");
  press("Renovate");
  expect(onModePress.mock.calls).toEqual([["renovate"]]);
});

// The label holds a line break, which `getByText` normalizes to a space.
test("the compact grid shows three tools, without the live camera, and counts the others", () => {
  show(<ToolsGrid onToolPress={jest.fn()} />);
  const offered = toolsWithout("Vizo Live");
  expect(names()).toEqual([...offered.slice(0, 3), "See all tools"]);
  screen.getByText(`+${offered.length - 3} See All`);
});

// `Promise.all` keeps the order of the table, so each index leads back to its tool, and a failure
// lists the rows without a picture.
test("the local backend has a picture for every tool", async () => {
  const answers = await Promise.all(Tools.map(({ image }) => fetch(image)));
  expect(Tools.filter((_, index) => !answers[index]!.ok)).toEqual([]);
});
