/*
 * Checks which picture, and which tool, the menu hands over for pricing, depending on the host
 * that shows it. The hook runs against the real store with one open project, shared by all rows,
 * and a mock stands in for the estimate itself.
 */
import { signInAnew } from "@test/account";
import { dot, openNewProject } from "@test/openNewProject";
import { renderHook } from "@testing-library/react";
import { Provider } from "react-redux";
import { imageUrl } from "@/core/utils/imageUrl";
import { store } from "@/store/store";
import { setPanelSelectedToolId, setRenovationGridCurrentOutput } from "@/store/workspace/workspaceActions";
import { type OwnPicture, useCostOfShownImage } from "./useCostOfShownImage";

beforeAll(async () => {
  await signInAnew();
  await openNewProject();
  store.dispatch(setRenovationGridCurrentOutput("on_the_canvas"));
  // A tool is open on purpose: the first row expects no `toolUsed`, which shows that the open tool
  // is not taken for the one that made the picture.
  store.dispatch(setPanelSelectedToolId("flooring"));
});

test.each<[host: string, own: OwnPicture | undefined, priced: object[]]>([
  ["the canvas its result, which no tool made", undefined, [{ savedImageId: "on_the_canvas" }]],
  [
    "the editor its stored step",
    { reference: imageUrl("cleaned"), isOfProject: true, toolUsed: "removeObject" },
    [{ savedImageId: "cleaned", toolUsed: "removeObject" }],
  ],
  [
    "the editor its painted step",
    { reference: dot, isOfProject: true, toolUsed: "paintInterior" },
    [{ savedImageId: dot, toolUsed: "paintInterior" }],
  ],
  ["a tool outside the project nothing", { reference: dot, isOfProject: false }, []],
])("the menu prices for %s", async (_, own, priced) => {
  const generate = jest.fn();
  const { result } = renderHook(() => useCostOfShownImage(generate, own), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await result.current();
  // Only these two fields are compared. `toEqual` treats an undefined `toolUsed` like a missing
  // one, and an empty list means that pricing was never started.
  const targets = generate.mock.calls.map(([{ savedImageId, toolUsed }]) => ({ savedImageId, toolUsed }));
  expect(targets).toEqual(priced);
});
