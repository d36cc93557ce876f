import { signInAnew } from "@test/account";
import { dot, openNewProject } from "@test/openNewProject";
import { renderHook } from "@testing-library/react";
import { Provider } from "react-redux";
import { imageUrl } from "@/core/utils/imageUrl";
import { store } from "@/store/store";
import { setRenovationGridCurrentOutput } from "@/store/workspace/workspaceActions";
import { type OwnPicture, useCostOfShownImage } from "./useCostOfShownImage";

beforeAll(async () => {
  await signInAnew();
  await openNewProject();
  store.dispatch(setRenovationGridCurrentOutput("on_the_canvas"));
});

test.each<[host: string, own: OwnPicture | undefined, priced: string[]]>([
  ["the canvas its result", undefined, ["on_the_canvas"]],
  ["the editor its stored step", { reference: imageUrl("cleaned"), isOfProject: true }, ["cleaned"]],
  ["the editor its painted step", { reference: dot, isOfProject: true }, [dot]],
  ["a tool outside the project nothing", { reference: dot, isOfProject: false }, []],
])("the menu prices for %s", async (_, own, priced) => {
  const generate = jest.fn();
  const { result } = renderHook(() => useCostOfShownImage(generate, true, own), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await result.current();
  expect(generate.mock.calls.map(([target]) => target.savedImageId)).toEqual(priced);
});
