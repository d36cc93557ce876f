/*
 * Runs the location lookup against a mocked expo-location and takes away one step at a time: first
 * the geocoder fails, then the permission request.
 */
import * as Location from "expo-location";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { getLocationWithPermission } from "./deviceLocation";

jest.mock("expo-location", () => ({
  Accuracy: {},
  PermissionStatus: {},
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  requestForegroundPermissionsAsync: jest.fn(async () => ({ granted: true })),
  // The altitude is there to show that only latitude and longitude are passed on.
  getCurrentPositionAsync: async () => ({ coords: { latitude: 1, longitude: 2, altitude: 3 } }),
  reverseGeocodeAsync: jest.fn(async () => [{ city: "Lyon", region: "", postalCode: null }]),
}));

test("a place is named as far as the geocoder can, and not at all without permission", async () => {
  jest.spyOn(crashReporting, "captureException").mockImplementation();
  const point = { latitude: 1, longitude: 2 };
  // `toEqual` skips undefined keys, so the empty region and the null postal code must both have
  // become undefined.
  expect((await getLocationWithPermission()).locationData).toEqual({ ...point, city: "Lyon" });
  jest.mocked(Location.reverseGeocodeAsync).mockRejectedValueOnce(new Error("offline"));
  expect((await getLocationWithPermission()).locationData).toEqual(point);
  jest.mocked(Location.requestForegroundPermissionsAsync).mockRejectedValueOnce(new Error("no activity"));
  // A request that rejects reads the same as a refusal.
  expect(await getLocationWithPermission()).toEqual({ locationData: null, permissionGranted: false });
});
