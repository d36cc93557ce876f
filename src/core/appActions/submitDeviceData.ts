import * as Device from "expo-device";
import { service } from "@/core/api/clients";

const delay = 2000;

/** Describes this device to the backend, once start-up has settled. */
export function submitDeviceData() {
  const data = {
    deviceName: Device.deviceName,
    deviceModelId: Device.modelId,
    deviceBrand: Device.brand,
    deviceModelName: Device.modelName,
    deviceType: Device.deviceType,
    deviceOSVersion: Device.osVersion,
    deviceOSName: Device.osName,
  };
  setTimeout(() => service.post("analytics/device", data).catch(() => undefined), delay);
}
