// The main button and the results, through the real store.
import { act, renderHook, waitFor } from "@testing-library/react";
import { askForFault, setJobSeconds, signInAnew } from "@test/account";
import { openNewProject } from "@test/openNewProject";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { addBubbleToWorkspace } from "@/store/bubble/bubbleActions";
import { selectBubbles, selectProjectOutputs } from "@/store/bubble/bubbleSelectors";
import { store } from "@/store/store";
import { filledBubble } from "../bubbleRules";
import { renovateOrUpscale } from "../header/renovateOrUpscale";
import { finishedImageOf, useOutputSelection } from "./useOutputSelection";

const { dispatch, getState } = store;
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
const upscaledCount = () => selectProjectOutputs(getState()).filter((output) => output.is_upscaled).length;
const paletteId = () => selectBubbles(getState()).at(-1)?.bubbleId;
const choosePalette = (bubbleId: string) =>
  dispatch(
    addBubbleToWorkspace(filledBubble({ bubbleType: "color", contenType: "color", content: "", bubbleId })),
  );

beforeEach(async () => {
  await signInAnew();
  await setJobSeconds(0);
  await openNewProject();
  choosePalette("first");
  await dispatch(renovateOrUpscale());
});

test("the same bubbles upscale a waiting picture, and another palette renders anew", async () => {
  await dispatch(renovateOrUpscale());
  expect([selectProjectOutputs(getState()).length, upscaledCount()]).toEqual([3, 1]);
  choosePalette("second");
  await dispatch(renovateOrUpscale());
  expect([selectProjectOutputs(getState()).length, upscaledCount()]).toEqual([6, 1]);
});

test("opening the results keeps bubbles that were never rendered; choosing one brings its own", async () => {
  choosePalette("second");
  const { result } = renderHook(useOutputSelection, { wrapper });
  await waitFor(() => expect(upscaledCount()).toBe(1), { timeout: 5000 });
  expect(paletteId()).toBe("second");

  const chosen = result.current.entries[2]!.output!.output_id;
  act(() => result.current.select(2));
  await waitFor(() => expect(upscaledCount()).toBe(2), { timeout: 5000 });
  expect(paletteId()).toBe("first");
  // The upscale has moved it ahead of the one that still waits.
  const { entries, selectedIndex } = result.current;
  expect([selectedIndex, entries[selectedIndex]!.output!.output_id]).toEqual([1, chosen]);
});

test("a picture that an upscale leaves as it was is shown, and not sent again", async () => {
  const { project } = getState().bubble;
  await askForFault({ path: "upscaleCollection", status: 200, body: { status: "succeeded", project } });
  const { result } = renderHook(useOutputSelection, { wrapper });
  const shown = () => finishedImageOf(result.current.entries[result.current.selectedIndex]!);
  await waitFor(() => expect(shown()).toBeDefined(), { timeout: 5000 });
  expect([getState().bubble.upscale.loading, upscaledCount()]).toEqual([false, 0]);
});
