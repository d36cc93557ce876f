/*
 * Runs the hook on the app's store, with cost requests that stay open until the test rejects them.
 * That lets it overlap runs, cancel one and have its failure arrive while the next is under way.
 */
import { act, renderHook, waitFor } from "@testing-library/react";
import { Provider } from "react-redux";
import { estimateRenovationCost } from "@/core/api/costEstimates";
import { logger } from "@/core/logger";
import { openDialogs } from "@/core/overlays";
import { store } from "@/store/store";
import { useCostEstimation } from "./useCostEstimation";

jest.mock("@/core/api/costEstimates");
jest.mock("@/core/services/analytics/trackEvent");

test("one run at a time, and a cancelled one leaves the next alone", async () => {
  jest.spyOn(logger, "debug").mockImplementation();
  const failures: ((error: Error) => void)[] = [];
  // Each request leaves its reject function here, so the array's length counts the requests and
  // its index picks the run to fail.
  jest.mocked(estimateRenovationCost).mockImplementation(() => new Promise((_, fail) => failures.push(fail)));
  const { result } = renderHook(useCostEstimation, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const ask = () => void result.current.generateCostEstimate({ savedImageId: "new", originalImageId: "old" });

  // Both asks come before a new render, so state alone could not stop the second; the hook's ref
  // does.
  await act(async () => [ask(), ask()]);
  await act(async () => ask());
  expect(failures).toHaveLength(1);

  act(() => result.current.cancelCostEstimation());
  await act(async () => ask());
  // The cancelled run fails while the second is wanted, so it must neither end the busy state nor
  // open a dialog.
  await act(async () => failures[0]!(new Error("late")));
  expect([result.current.isGeneratingCost, openDialogs.get()]).toEqual([true, []]);

  await act(async () => failures[1]!(new Error("refused")));
  await waitFor(() => expect(result.current.isGeneratingCost).toBe(false));
  expect(openDialogs.get()).toHaveLength(1);
});
