import { act, renderHook } from "@testing-library/react";
import { Image } from "expo-image";
import { createClient } from "@/core/api/createClient";
import { useLaterTry } from "./useLaterTry";

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each([
  ["for as long as there is no network", () => Promise.reject(new TypeError("Failed to fetch")), true],
  ["a few times when its server refuses it", async () => new Response(null, { status: 404 }), false],
])("a picture is tried %s", async (_, answer, goesOn) => {
  const prefetch = jest.spyOn(Image, "prefetch").mockResolvedValue(false);
  const network = jest.spyOn(globalThis, "fetch").mockImplementation(answer);
  const { result } = renderHook(() => useLaterTry("https://example.com/room.jpg"));
  act(() => result.current.tryLater());
  await pass(5 * 60_000);
  prefetch.mockClear();
  await pass(60_000);
  expect(prefetch.mock.calls.length > 0).toBe(goesOn);
  expect(result.current.isMissing).toBe(true);

  // The first answer after a silence tells of the network's return. While others answer, a lost request says nothing.
  const service = createClient("https://example.com");
  const ask = (reply: () => Promise<Response>) => {
    network.mockImplementationOnce(reply);
    return act(() => service.get("").catch(() => undefined));
  };
  const lost = () => Promise.reject(new TypeError("Failed to fetch"));
  const found = async () => Response.json({});
  await ask(found);
  prefetch.mockResolvedValue(true);
  await ask(lost);
  await ask(found);
  expect(result.current.isMissing).toBe(true);
  await ask(lost);
  jest.setSystemTime(Date.now() + 6000);
  await ask(found);
  expect(result.current.isMissing).toBe(false);
});
