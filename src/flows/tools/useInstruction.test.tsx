/*
 * Follows a typed instruction through closing and reopening a tool, and through a change of
 * picture. The tests share one store and its drafts, so each sets the picture it needs first.
 */
import { act, renderHook } from "@testing-library/react";
import type { PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { resetEditorState, setEditorImage } from "@/store/editor/editorSlice";
import { store } from "@/store/store";
import { setPanelBeforeImageId } from "@/store/workspace/workspaceActions";
import { useInstruction } from "./useInstruction";

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

/**
 * Selects the picture before the hook mounts, since the draft's key is built from it.
 */
function open(picture: string) {
  store.dispatch(setPanelBeforeImageId(picture));
  return renderHook(() => useInstruction("flooring"), { wrapper });
}

test("an instruction waits for its picture until it was followed, and then only for another try", () => {
  const first = open("kitchen");
  act(() => first.result.current.setInstruction("Warm oak"));
  first.unmount();
  const other = open("garage");
  expect(other.result.current.instruction).toBe("");
  other.unmount();

  const { result, unmount } = open("kitchen");
  expect(result.current.instruction).toBe("Warm oak");
  // This empties the draft, yet the text stays visible from the hook's local state, which the
  // unmount then discards.
  act(() => result.current.followed("Warm oak"));
  expect(result.current.instruction).toBe("Warm oak");
  unmount();
  expect(open("kitchen").result.current.instruction).toBe("");
});

test("the image editor's instruction is not for a new photo", () => {
  // The first test leaves "kitchen" here. Without clearing it, the reset below would fall back to
  // that same key and find the draft again.
  store.dispatch(setPanelBeforeImageId(undefined));
  store.dispatch(setEditorImage({ uri: "kitchen", width: 4, height: 3 }));
  const { result } = renderHook(() => useInstruction("flooring"), { wrapper });
  act(() => result.current.setInstruction("Warm oak"));
  expect(result.current.instruction).toBe("Warm oak");
  act(() => void store.dispatch(resetEditorState()));
  expect(result.current.instruction).toBe("");
});
