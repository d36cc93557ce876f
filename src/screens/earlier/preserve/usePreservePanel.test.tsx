/*
 * Runs the panel hook on a made-up preservation whose actions only log their names, so the tests
 * can check which actions follow a press and in what order. Dialogs and toasts are the real
 * overlay stores, read and emptied by the tests.
 */
import { act, renderHook } from "@testing-library/react";
import { hideDialog, hideToast, isToastOpen, openDialogs } from "@/core/overlays";
import type { Preservation } from "./preservation";
import { usePreservePanel } from "./usePreservePanel";

const objects = (...ids: string[]) => ids.map((id) => ({ originalObject: id, name: id }));

function openPanel(start: Partial<Preservation>) {
  const done: string[] = [];
  const step = (name: string) => () => void done.push(name);
  const base = {
    objects: objects("sofa", "lamp"),
    chosenIds: [],
    toggle: step("toggle"),
    forgetObjects: step("forget"),
    deleteMask: step("delete"),
    openBrush: step("brush"),
  };
  // A rerender replaces the earlier props rather than adding to them, and base fills the gaps, so
  // each rerender must repeat what should stay.
  const panel = renderHook((now) => usePreservePanel({ ...base, ...now } as Preservation), {
    initialProps: start,
  });
  return { ...panel, done };
}

// Columns: action, way in use, steps after the OK, steps at once.
test.each([
  ["choose", undefined, [], ["toggle"]],
  ["choose", "shade", ["delete", "toggle"], []],
  ["shade", "shade", [], ["forget", "brush"]],
  ["shade", "objects", ["forget", "brush"], []],
  ["clearAll", undefined, ["delete", "forget"], []],
] as const)("%s with the way %s does %j after a question, %j without", (action, way, asked, atOnce) => {
  const { result, done } = openPanel({ way });
  result.current[action]("sofa");
  // splice empties the log as it reads it, so the last check sees only what the answer caused.
  expect(done.splice(0)).toEqual(atOnce);
  for (const { id, buttons } of openDialogs.get()) {
    hideDialog(id);
    // OK is the last button, after Cancel.
    buttons.at(-1)?.onPress?.();
  }
  expect(done).toEqual(asked);
});

test("chips move only when other objects come", () => {
  const { result, rerender } = openPanel({});
  const order = () => result.current.chips.map(({ name }) => name);
  // A new array with equal content keeps the order; the added rug below changes the content, so
  // the chosen lamp moves to the front.
  rerender({ chosenIds: ["lamp"], objects: objects("sofa", "lamp") });
  expect(order()).toEqual(["sofa", "lamp"]);
  rerender({ chosenIds: ["lamp"], objects: objects("sofa", "lamp", "rug") });
  expect(order()).toEqual(["lamp", "sofa", "rug"]);
});

test("only a shade that the service makes while the panel is open is told of", () => {
  jest.useFakeTimers();
  const { rerender } = openPanel({ maskSource: "auto", maskId: "first" });
  // The first mask was there at the start and the second is drawn, so only the third counts as
  // new.
  const told = ["auto first", "user second", "auto third"].map((mask) => {
    const [maskSource, maskId] = mask.split(" ");
    // An open toast would block the next one and spoil the reading.
    hideToast("auto-shade-toast");
    rerender({ maskSource, maskId });
    act(() => jest.advanceTimersByTime(350));
    return isToastOpen("auto-shade-toast");
  });
  expect(told).toEqual([false, false, true]);
  jest.useRealTimers();
});
