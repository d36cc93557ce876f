/*
 * Runs the mention hook against the real store and checks two things after each step: the prompt
 * text and the material chosen in the store. A small host hook keeps the prompt in state, so that
 * what the hook writes comes back to it on the next render.
 */
import { act, renderHook } from "@testing-library/react";
import { type ReactNode, useState } from "react";
import { Provider } from "react-redux";
import { writeMention } from "@/core/utils/mentions";
import { store } from "@/store/store";
import { selectWorkspaceSelectedMaterials } from "@/store/workspace/workspaceOptionSelectors";
import { useMaterialMention } from "./useMaterialMention";

/**
 * Both carry the same name, so a lookup by name could not tell them apart; only the id can.
 */
const materials = ["first", "second"].map((id) => ({ id, url: "", attributes: { name: "Oak" } }));
const oak = (id: string) => writeMention({ id, name: "Oak" });
const chosen = () => selectWorkspaceSelectedMaterials(store.getState())?.[0]?.material_id;
/**
 * The store is shared by all tests here and is not reset between them, so each begins with an edit
 * that chooses "second" anew.
 */
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

function useField({ hasStyle }: { hasStyle: boolean }) {
  const [prompt, setPrompt] = useState("");
  return { prompt, setPrompt, ...useMaterialMention({ materials, hasStyle, prompt, setPrompt }) };
}

/**
 * Puts the mention of "second" ahead of "first", against the order of the list, so that taking the
 * list's first material would fail the test.
 */
function mentionSecondOak() {
  const field = renderHook(useField, { wrapper, initialProps: { hasStyle: false } });
  act(() => field.result.current.onEdit(`${oak("second")} and ${oak("first")}`));
  return field;
}

test("only the first mention counts, and by its id", () => {
  expect(mentionSecondOak().result.current.prompt).toBe(`${oak("second")} and Oak`);
  expect(chosen()).toBe("second");
});

test("a removed material leaves its plain name", () => {
  const { result } = mentionSecondOak();
  act(() => result.current.handleRemoveMaterial());
  expect([result.current.prompt, chosen()]).toEqual(["Oak and Oak", undefined]);
});

// The style arrives after the mention; the text of the mention is turned into a plain name by the
// edit that follows.
test("beside a style the next edit ends the mention", () => {
  const { result, rerender } = mentionSecondOak();
  rerender({ hasStyle: true });
  act(() => result.current.onEdit(`${result.current.prompt}!`));
  expect([result.current.prompt, chosen()]).toEqual(["Oak and Oak!", undefined]);
});

test("a material that outlived its prompt stays while the user says where it goes", () => {
  const { result } = mentionSecondOak();
  // Sets the text directly and not through onEdit, so the prompt is emptied while the store still
  // holds the material.
  act(() => result.current.setPrompt(""));
  act(() => result.current.onEdit("On the floor"));
  expect(chosen()).toBe("second");
});
