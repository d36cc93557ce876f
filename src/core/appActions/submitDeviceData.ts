import { service } from "@/core/api/clients";

const delay = 2000;

/** Describes this device to the backend, once start-up has settled. */
export function submitDeviceData() {
  setTimeout(() => submit().catch(() => undefined), delay);
}

async function submit() {
  // In a browser it brings a parser of user agents along.
  const Device = await import("expo-device");
  await service.post("analytics/device", {
    deviceName: Device.deviceName,
    deviceModelId: Device.modelId,
    deviceBrand: Device.brand,
    deviceModelName: Device.modelName,
    deviceType: Device.deviceType,
    deviceOSVersion: Device.osVersion,
    deviceOSName: Device.osName,
  });
}
