import { getPermissionsAsync, type PermissionResponse, requestPermissionsAsync } from "expo-media-library";
import type { PhotoLibrary } from "./types";

const toAccess = ({ granted, status, canAskAgain, accessPrivileges }: PermissionResponse) => ({
  isGranted: granted,
  isLimited: accessPrivileges === "limited",
  isDenied: status === "denied",
  canAskAgain,
});

export const photoLibrary: PhotoLibrary = {
  getAccess: async () => toAccess(await getPermissionsAsync(false, ["photo"])),
  requestAccess: async () => toAccess(await requestPermissionsAsync(false, ["photo"])),
};
