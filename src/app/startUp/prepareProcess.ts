// What is done once in a run, before anything is drawn.
import * as SplashScreen from "expo-splash-screen";
import { LogBox } from "react-native";
import { dropWarnings } from "@/core/logger";
import { initializeSentry } from "@/core/services/crashReporting/crashReporting";
import { inAppMessages } from "@/core/services/inAppMessages/inAppMessages";
// A module runs when it is first used. These read or listen by being run, and must do so from the start.
import "@/core/constants";
import "@/screens/home/hooks/keptPlaces";
import "@/store/session/attributionThunks";
import "@/theme/viewport";

export function prepareProcess() {
  initializeSentry();
  LogBox.ignoreAllLogs();
  dropWarnings(/expo-file-system|writeAsStringAsync/);
  // Held until the root stack knows its first screen.
  SplashScreen.preventAutoHideAsync().catch(() => undefined);
  // Until somebody is signed in.
  inAppMessages.setSuppressed(true);
}
