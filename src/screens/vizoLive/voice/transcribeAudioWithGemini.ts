/*
 * Turns a recorded file into text and reports how long the recording and its transcription took.
 */
import { recordingType } from "@/core/device/audio";
import { localFiles } from "@/core/device/files";
import { readFileAsBase64 } from "@/core/device/pictures";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { transcribe } from "@/core/services/speech/transcribe";

/** The words of a recording, whose file is removed whatever the outcome. */
export async function transcribeAudioWithGemini(file: string, recordingStartedAt: number) {
  // Ends the one duration and starts the other, so reading the file counts as transcription time.
  const startedAt = Date.now();
  // The file is gone before the transcription starts, so a failed one cannot be repeated from it.
  const recording = await readFileAsBase64(file).finally(() => localFiles.remove(file));
  const transcript = await transcribe(recording, recordingType);
  trackEvent("vizo_live_transcription_succeeded", {
    transcript_length: transcript.length,
    recording_duration_ms: startedAt - recordingStartedAt,
    transcription_time_ms: Date.now() - startedAt,
  });
  return transcript;
}
