import { act, renderHook } from "@testing-library/react";
import { typedOnto, useTextEdits } from "./useTextEdits";

const over = "Blue door, call 555-1234 please";

test.each([
  ["nothing else", over, "Red door, call 555-1234 please", "Red door, call 555-1234 please"],
  ["a later word", "Blue door, please", "Red door, call 555-1234 please", "Red door, please"],
  ["an earlier word", "Old door, call 555-1234 please", `${over} now`, "Old door, call 555-1234 please now"],
  [
    "the same word",
    "Old door, call 555-1234 please",
    "Red door, call 555-1234 please",
    "Old door, call 555-1234 please",
  ],
  [
    "a word between two that were typed over",
    "Blue door, please",
    "Red door, call 555-1234 now",
    "Blue door, please",
  ],
  ["the same place", `${over} today`, `${over} now`, `${over} today now`],
  ["the same, since it was saved", `${over} now`, `${over} now`, `${over} now`],
])("the server has changed %s", (_, newer, typed, text) => {
  expect(typedOnto(newer, { over, typed })).toBe(text);
});

test("what was typed outlasts its page and a failed save, and nothing else does", async () => {
  const open = (name: string) =>
    renderHook((now: string) => useTextEdits("board 7", { name: now, description: "Ideas" }), {
      initialProps: name,
    });
  const first = open("Kitchen");
  act(() => first.result.current.change("name", "Kitchen 2"));
  first.unmount();

  const { result } = open("Galley");
  expect(result.current).toMatchObject({ texts: { name: "Galley 2", description: "Ideas" }, isEdited: true });
  const send = jest.fn(async () => false);
  await act(() => result.current.save(send));
  expect(send).toHaveBeenCalledWith({ name: "Galley 2", description: "Ideas" });
  expect(result.current.isEdited).toBe(true);
  await act(() => result.current.save(async () => true));
  expect(result.current).toMatchObject({ texts: { name: "Galley" }, isEdited: false });
});
