import { setAudioModeAsync } from "expo-audio";

/** The app's sound: heard on a silent phone, with other apps quiet, and only while the app is in front. */
export const prepareSound = ({ allowsRecording = false } = {}) =>
  setAudioModeAsync({
    allowsRecording,
    playsInSilentMode: true,
    interruptionMode: "doNotMix",
    shouldPlayInBackground: false,
  });
