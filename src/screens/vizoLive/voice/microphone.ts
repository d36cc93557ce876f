// One recording, from the permission to its file. Whoever starts a recorder owes it a `finish` or a `discard`.
import { Platform } from "react-native";
import { withinLimit } from "@/core/api/createClient";
import {
  createRecording,
  getPermissionsAsync,
  requestPermissionsAsync,
  setAudioModeAsync,
} from "@/core/device/audio";
import { localFiles } from "@/core/device/files";
import { logger } from "@/core/logger";

export type Recorder = ReturnType<typeof createRecording>;

/** A browser's recorder that has lost its microphone never says that it stopped. */
const STOP_LIMIT = 5000;

export async function askForMicrophone() {
  const before = await getPermissionsAsync();
  const { status, canAskAgain } = await requestPermissionsAsync();
  return { isGranted: status === "granted", wasGranted: before.status === "granted", canAskAgain };
}

/** A running recorder; none when it was no longer wanted after one of the waits. */
export async function startRecorder(isWanted: () => boolean): Promise<Recorder | undefined> {
  await setAudioModeAsync({ allowsRecording: true });
  if (!isWanted()) return undefined;
  const recorder = createRecording();
  try {
    await recorder.prepareToRecordAsync();
    // A browser holds the microphone from here on, and lets go of it only when a recording ends.
    if (isWanted() || Platform.OS === "web") recorder.record();
  } catch (error) {
    recorder.release();
    throw error;
  }
  if (isWanted()) return recorder;
  await discardRecorder(recorder);
  return undefined;
}

/** The recording's file, which is the caller's to remove. */
export async function finishRecorder(recorder: Recorder) {
  try {
    await withinLimit({ timeout: STOP_LIMIT }, () => recorder.stop());
    return recorder.uri;
  } finally {
    recorder.release();
  }
}

export async function discardRecorder(recorder: Recorder) {
  try {
    const file = await finishRecorder(recorder);
    if (file) localFiles.remove(file);
  } catch (error) {
    logger.warn("Failed to stop the recorder", error);
  }
}
