/*
 * Lets a picture fail, then checks how long the hook goes on trying and that it recovers when the
 * network returns.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react";
import { Image } from "expo-image";
import { useLaterTry } from "./useLaterTry";

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => void jest.useFakeTimers());
// Pending timers must run before the real clock is back.
afterEach(() => {
  jest.restoreAllMocks();
  jest.runOnlyPendingTimers();
  jest.useRealTimers();
});

test.each([
  ["for as long as there is no network", () => Promise.reject(new TypeError("Failed to fetch")), true],
  ["a few times when its server refuses it", async () => new Response(null, { status: 404 }), false],
])("a picture is tried %s", async (_, answer, goesOn) => {
  const prefetch = jest.spyOn(Image, "prefetch").mockResolvedValue(false);
  jest.spyOn(globalThis, "fetch").mockImplementation(answer);
  const { result } = renderHook(() => useLaterTry("https://example.com/room.jpg"));
  act(() => result.current.tryLater());
  await pass(5 * 60_000);
  // Only the sixth minute counts: by then a refused picture has been given up, while one without a
  // network is still tried.
  prefetch.mockClear();
  await pass(60_000);
  expect(prefetch.mock.calls.length > 0).toBe(goesOn);
  expect(result.current.isMissing).toBe(true);

  prefetch.mockResolvedValue(true);
  // Goes offline first, because the manager tells its listeners only about a change.
  for (const isOnline of [false, true]) await act(async () => onlineManager.setOnline(isOnline));
  expect(result.current.isMissing).toBe(false);
});
