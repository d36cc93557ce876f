import { Linking, Platform } from "react-native";
import { showDialog } from "@/core/overlays";

/** The app's page in the system settings; a browser has none. */
export const openAppSettings = async () => (Platform.OS === "web" ? undefined : Linking.openSettings());

/** For a permission that the system will not ask for again. */
export function showPermissionDialog(message: string, title = "Permission Required") {
  showDialog({
    title,
    message,
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Open Settings", onPress: () => void openAppSettings() },
    ],
  });
}
