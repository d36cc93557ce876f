/*
 * Checks which two images useLowConfidence offers when a project has results but no result has
 * been stepped to.
 */
import { configureStore } from "@reduxjs/toolkit";
import { act, renderHook } from "@testing-library/react";
import { Provider } from "react-redux";
import { store } from "@/store/store";
import { useLowConfidence } from "./useLowConfidence";

jest.mock("@/flows/workspace/renovation/useGenerate", () => ({ useGenerate: () => jest.fn() }));

test("beside the original, the newest result is offered", () => {
  const state = store.getState();
  const project = {
    input: { user_asset: { asset_id: "original" } },
    outputs: ["newest", "oldest"].map((asset_id) => ({ asset: { asset_id } })),
  };
  const opened = { ...state, workspace: { ...state.workspace, project } };
  // The reducer returns the same state for whatever is dispatched, so the project stays as it was
  // built.
  const still = configureStore({ reducer: () => opened, middleware: () => [] as never });
  const { result } = renderHook(() => useLowConfidence({ isReturning: false }), {
    wrapper: ({ children }) => <Provider store={still}>{children}</Provider>,
  });
  // prepareChoice takes its snapshot at once; act then runs the function it returned, which sets
  // the choice.
  act(result.current.prepareChoice());
  expect(result.current.sheet).toMatchObject({ imageOption1: "original", imageOption2: "newest" });
});
