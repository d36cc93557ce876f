// Sound in and out, with the app's own choices laid over the platform's.
import {
  type AudioMode,
  AudioModule,
  getRecordingPermissionsAsync,
  type RecordingOptions,
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync as setPlatformMode,
} from "expo-audio";
import { Platform } from "react-native";

const { HIGH_QUALITY } = RecordingPresets;

/** The platform's own, but Android writes bare AAC: speech services refuse an MPEG-4 file around it. */
export const AudioRecordingOptionsPresets: Record<keyof typeof RecordingPresets, RecordingOptions> = {
  ...RecordingPresets,
  HIGH_QUALITY: {
    ...HIGH_QUALITY,
    android: { ...HIGH_QUALITY.android, extension: ".aac", outputFormat: "aac_adts" },
  },
};

/** What a recording of high quality is. */
export const recordingType = Platform.OS === "web" ? "audio/webm" : "audio/aac";

/** The app is heard on a silent phone, quiets other apps, and sounds only while it is in front. */
export const setAudioModeAsync = (mode: Partial<AudioMode> = {}) =>
  setPlatformMode({
    allowsRecording: false,
    playsInSilentMode: true,
    interruptionMode: "doNotMix",
    shouldPlayInBackground: false,
    ...mode,
  });

/** A new recorder. Call its `prepareToRecordAsync` first, then `record`; after `stop` it names the file in `uri`. */
export function createRecording(options = AudioRecordingOptionsPresets.HIGH_QUALITY) {
  const { android, ios: _, web, ...common } = options;
  const recorders = AudioModule as typeof AudioModule & {
    AudioRecorderWeb: typeof AudioModule.AudioRecorder;
  };
  // The browser's module has the same class under another name.
  return Platform.OS === "web"
    ? new recorders.AudioRecorderWeb({ ...common, ...web })
    : new recorders.AudioRecorder({ ...common, ...android });
}

/** For the microphone. */
export const requestPermissionsAsync = requestRecordingPermissionsAsync;
export const getPermissionsAsync = getRecordingPermissionsAsync;

/** The caller releases it when done. */
export { createAudioPlayer } from "expo-audio";
