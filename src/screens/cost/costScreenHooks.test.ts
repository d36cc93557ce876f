/*
 * Tests the hooks of a cost screen, with tracking and the device's location mocked so that calls
 * can be counted and answers chosen.
 */
import { act, renderHook } from "@testing-library/react";
import { estimate } from "@test/estimates";
import { getLocationWithPermission } from "@/core/device/deviceLocation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAnalytics, useCostData, useLocationData } from "./costScreenHooks";

jest.mock("@/core/services/analytics/trackEvent");
jest.mock("@/core/device/deviceLocation", () => ({ getLocationWithPermission: jest.fn() }));

test("a screen is reported once, and holds a placeholder in the place of a missing estimate", () => {
  const params = { costEstimate: estimate };
  const { result, rerender } = renderHook(
    (shown) => {
      useAnalytics(shown);
      return useCostData(shown);
    },
    { initialProps: params as Partial<typeof params> },
  );
  // The same params object again, so the tracking effect does not run a second time.
  rerender(params);
  expect(trackEvent).toHaveBeenCalledTimes(1);
  expect(result.current).toMatchObject({ costData: estimate, isLoading: true });
  // The inner loading flag is still true here, but without an estimate the hook reports false.
  rerender({});
  expect(result.current).toMatchObject({ costData: { location: "No data provided" }, isLoading: false });
});

test("the device's place reaches only a screen that is still shown", async () => {
  const locationData = { latitude: 1, longitude: 2 };
  jest.mocked(getLocationWithPermission).mockResolvedValue({ locationData, permissionGranted: true });
  const [onDone, onLeftDone] = [jest.fn(), jest.fn()];
  // Unmounts before the mocked promise is handled, so its answer comes too late and must be
  // dropped.
  renderHook(() => useLocationData(true, onLeftDone)).unmount();
  const { result } = renderHook(() => useLocationData(true, onDone));
  // Lets the promise settle inside act, so that the state is set before it is checked.
  await act(async () => undefined);
  expect(result.current).toEqual({ locationData, locationPermissionGranted: true });
  expect([onDone.mock.calls, onLeftDone.mock.calls]).toEqual([[[false]], []]);
});
