import { useIsFocused } from "@react-navigation/native";
import { StatusBar } from "expo-status-bar";

/** For a dark screen; one that opens above it has the app's own bar again. */
export const LightStatusBar = () => (useIsFocused() ? <StatusBar style="light" /> : null);
