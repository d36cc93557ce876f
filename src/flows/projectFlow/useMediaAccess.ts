import { useState } from "react";
import { Platform } from "react-native";
import { photoLibrary } from "@/core/device/photoLibrary";

/** From this version on, the system's own picker lends single photos without a permission. */
const firstVersionWithPicker = 33;

/** Whether the user's pictures may be shown. `checkMediaAccess` looks without asking the user. */
export function useMediaAccess(startsChecking: boolean) {
  const [hasMediaAccess, setHasMediaAccess] = useState(false);
  const [isCheckingMediaPermissions, setIsChecking] = useState(startsChecking);

  async function checkMediaAccess() {
    // A list that is shown already stays where the user left it.
    if (!hasMediaAccess) setIsChecking(true);
    const isOpen = Platform.OS === "android" && Number(Platform.Version) >= firstVersionWithPicker;
    // After a failure, access stays as it was.
    const access = isOpen ? { isGranted: true } : await photoLibrary.getAccess().catch(() => undefined);
    if (access) setHasMediaAccess(access.isGranted);
    setIsChecking(false);
  }

  return { hasMediaAccess, isCheckingMediaPermissions, checkMediaAccess };
}
