/*
 * Drives the hook against a mocked service and checks which picture each request starts from, what
 * is on show and which steps remain. Every mocked result is named after its instruction and the
 * number of the call, so a name such as "lamp 3" tells which request made it. The last table
 * checks the frame's size apart from the hook.
 */
import { act, renderHook } from "@testing-library/react";
import { redesignArea } from "@/core/api/areaRedesignApi";
import { logger } from "@/core/logger";
import { frameSize } from "./frameSize";
import { canRedo } from "./redesignSteps";
import { useAreaRedesign } from "./useAreaRedesign";

jest.mock("@/core/api/areaRedesignApi");
const service = jest.mocked(redesignArea);

/**
 * The reset drops earlier calls and queued answers, so the numbers start at 1 in each test.
 */
function visit() {
  service.mockReset();
  service.mockImplementation(async ({ input }) => [`${input} ${service.mock.calls.length}`]);
  const { result } = renderHook(() => useAreaRedesign("photo"));
  const mark = () => act(() => result.current.setCurrentMaskUri("mask"));
  const generate = (input: string) => act(() => result.current.generate(input));
  // Marks anew each time, because accepting clears the selection and `generate` sends nothing
  // without a mask.
  const redesign = async (input: string) => {
    mark();
    await generate(input);
    act(() => result.current.accept());
  };
  return { result, mark, generate, redesign };
}

test("more results start from the accepted picture, not from the one on show", async () => {
  const { result, mark, generate, redesign } = visit();
  await redesign("sofa");
  mark();
  await generate("lamp");
  // Needs no new mark: a finished request leaves the selection in place.
  await generate("lamp");
  expect(service.mock.calls.map(([{ picture }]) => picture)).toEqual(["photo", "sofa 1", "sofa 1"]);
  expect(result.current.shownImage).toBe("lamp 3");
  act(() => result.current.discard());
  expect(result.current).toMatchObject({ shownImage: "sofa 1", currentMaskUri: "mask" });
});

test("a request drops the undone steps even when it fails, and can be sent again", async () => {
  jest.spyOn(logger, "error").mockImplementation(() => {});
  const { result, mark, generate, redesign } = visit();
  for (const input of ["sofa", "lamp"]) await redesign(input);
  // Two steps are undone three times; the third has no effect, as the index stops at -1, the
  // starting photo.
  for (const _ of [1, 2, 3]) act(() => result.current.undo());
  expect(result.current.shownImage).toBe("photo");
  mark();
  // The refused call is still counted. After "sofa 1" and "lamp 2" it is the third, so the retry
  // yields "rug 4".
  service.mockRejectedValueOnce(new Error("Network Error"));
  await generate("rug");
  expect(canRedo(result.current.steps)).toBe(false);
  await generate("rug");
  act(() => result.current.accept());
  expect(result.current.steps.confirmedResults).toEqual(["rug 4"]);
});

test("two presses send one request, and another tool has no area to send", async () => {
  const { result, mark, generate } = visit();
  mark();
  // Both calls come from the same render, before `loading` could have disabled a button.
  await act(() => Promise.all([result.current.generate("sofa"), result.current.generate("sofa")]));
  act(() => result.current.switchTool("lasso"));
  await generate("sofa");
  expect(service).toHaveBeenCalledTimes(1);
});

// An upright photo starts at 0.85 * 400 - 60 = 280 wide and 560 high. That fits into 900; a room
// of 300 cuts it to 300 high and 150 wide.
test.each([
  ["a wide photo", 2, 900, 400],
  ["an upright one", 0.5, 900, 280],
  ["an upright one with little room", 0.5, 300, 150],
])("the frame of %s", (_, ratio, height, width) => {
  expect(frameSize(ratio, { width: 400, height })).toEqual({ width, height: width / ratio });
});
