import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react";
import { designConsultationService } from "@/core/api/clients";
import { HttpError } from "@/core/api/createClient";
import { queryClient } from "@/core/api/queryClient";
import { keepPromise } from "../data/promisedRevision";
import { useConsultationProgress } from "./useConsultationProgress";

let mockIsFocused = true;
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => mockIsFocused,
}));

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Minutes must pass here, so the clock and the service are both played. */
async function follow(status: string) {
  const data = { status, revisionNumber: 0 };
  const asked = jest
    .spyOn(designConsultationService, "get")
    .mockImplementation(async () => ({ status: 200, headers: new Headers(), data: { ...data } }));
  const hook = renderHook(() => useConsultationProgress({ consultationId: "c1" }), {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  });
  const focus = async (isFocused: boolean) => {
    mockIsFocused = isFocused;
    hook.rerender();
    await pass(10);
  };
  await focus(true);
  return { ...hook, data, asked, focus };
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  queryClient.clear();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test("equal answers move the stages on, and none is asked for behind another screen", async () => {
  const { result, asked, focus } = await follow("processing");
  expect(result.current.stage).toBe("UNDERSTANDING");
  await pass(5 * 60_000 + 4000);
  expect(result.current.stage).toBe("DESIGNING");
  await focus(false);
  asked.mockClear();
  await pass(10_000);
  expect(asked).not.toHaveBeenCalled();
});

test("a draft is not polled, but asked for again when the user comes back", async () => {
  const { result, data, asked, focus } = await follow("draft");
  data.status = "ready";
  await pass(10_000);
  expect(asked).toHaveBeenCalledTimes(1);
  await focus(false);
  await focus(true);
  expect(result.current).toMatchObject({ isCompleted: true, report: undefined });
});

test("the status of an earlier visit does not choose the view", async () => {
  const earlier = await follow("ready");
  expect(earlier.result.current.report).toBeDefined();
  earlier.unmount();
  await pass(10);
  expect((await follow("processing")).result.current.report).toBeUndefined();
});

test("an open report tells of the revision that replaces it, and a failed poll changes nothing", async () => {
  const { result, data, asked, focus } = await follow("ready");
  const comeBack = async () => {
    await focus(false);
    await focus(true);
  };
  data.status = "processing";
  await comeBack();
  expect(result.current.report).toMatchObject({ revision: 0, isBeingRevised: true, hasNewer: false });
  asked.mockRejectedValueOnce(new HttpError("Network Error"));
  await pass(3000);
  expect(result.current).toMatchObject({ failure: undefined, report: { isBeingRevised: true } });
  Object.assign(data, { status: "ready", revisionNumber: 1 });
  await pass(6000);
  expect(result.current.report).toMatchObject({ revision: 0, isBeingRevised: false, hasNewer: true });
});

test("an open report waits for the revision that its own follow-up was promised", async () => {
  const { result, data } = await follow("ready");
  keepPromise(queryClient, "c1", 1);
  await pass(10);
  expect(result.current.report).toMatchObject({ revision: 0, isBeingRevised: true, hasNewer: false });
  data.revisionNumber = 1;
  await pass(3000);
  expect(result.current.report).toMatchObject({ revision: 0, isBeingRevised: false, hasNewer: true });
});
