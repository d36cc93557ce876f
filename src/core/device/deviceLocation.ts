// Where the device is. Nothing here rejects: a failure is reported, and reads as a place that is not known.
import * as Location from "expo-location";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";

export type DeviceLocation = {
  latitude: number;
  longitude: number;
  zipCode?: string;
  city?: string;
  state?: string;
  country?: string;
};

export type LocationPermissionResult = { granted: boolean; status: Location.PermissionStatus };
export type LocationWithPermission = { locationData: DeviceLocation | null; permissionGranted: boolean };

/**
 * Undefined stands for a failure, so each caller picks its own fallback with `?.` and `??`. The
 * action is awaited inside the try, or its rejection would escape the report.
 */
async function attempt<Result>(action: () => Promise<Result>) {
  try {
    return await action();
  } catch (error) {
    crashReporting.captureException(error);
    return undefined;
  }
}

/** Does not ask the user. */
export const checkLocationPermission = async () =>
  (await attempt(Location.getForegroundPermissionsAsync))?.granted ?? false;

/**
 * May show the system's question. A request that fails counts as denied.
 */
export async function requestLocationPermission(): Promise<LocationPermissionResult> {
  const answer = await attempt(Location.requestForegroundPermissionsAsync);
  return { granted: answer?.granted ?? false, status: answer?.status ?? Location.PermissionStatus.DENIED };
}

/**
 * Never asks: without a permission given earlier the answer is null. A missing position also gives
 * null, but a failed geocoder still leaves the bare point.
 */
export async function getCurrentLocation(): Promise<DeviceLocation | null> {
  if (!(await checkLocationPermission())) return null;
  const options = { accuracy: Location.Accuracy.Balanced, timeInterval: 10_000, distanceInterval: 0 };
  const position = await attempt(() => Location.getCurrentPositionAsync(options));
  if (!position) return null;
  const point = { latitude: position.coords.latitude, longitude: position.coords.longitude };
  // The geocoder answers with a list, and an empty one gives undefined here just as a failure
  // does.
  const address = (await attempt(() => Location.reverseGeocodeAsync(point)))?.[0];
  return {
    ...point,
    zipCode: address?.postalCode || undefined,
    city: address?.city || undefined,
    state: address?.region || undefined,
    country: address?.country || undefined,
  };
}

/**
 * `permissionGranted` true beside a null `locationData` means that the user agreed but no position
 * was found.
 */
export async function getLocationWithPermission(): Promise<LocationWithPermission> {
  const { granted } = await requestLocationPermission();
  return { locationData: granted ? await getCurrentLocation() : null, permissionGranted: granted };
}
