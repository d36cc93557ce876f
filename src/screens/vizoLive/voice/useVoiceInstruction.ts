// From the press of the microphone to the words that were said. The microphone is only ever on while its screen is in
// front, and every failure leaves the controls usable.
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Keyboard } from "react-native";
import { showPermissionDialog } from "@/core/device/appSettings";
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { pause } from "@/core/utils/pause";
import {
  askForMicrophone,
  discardRecorder,
  finishRecorder,
  type Recorder,
  startRecorder,
} from "./microphone";
import { transcribeAudioWithGemini } from "./transcribeAudioWithGemini";

export type VoicePhase = "ready" | "starting" | "recording" | "transcribing";

/** The system's question needs this long to leave the screen. */
const AFTER_PERMISSION = 600;

type VoiceOptions = {
  isFocused: boolean;
  onRecording: () => void;
  /** Also told when the screen was left while the words were on their way. */
  onTranscript: (words: string) => void;
  /** The microphone cannot be used, and the user should type. */
  onTypeInstead: () => void;
};

/** One press of the microphone and what follows it. After a wait it goes on only while it is still the current one. */
type Take = { recorder?: Recorder; recordingStartedAt: number };

type Failure = { message?: string; code?: string } | undefined;

export function useVoiceInstruction({ isFocused, onRecording, onTranscript, onTypeInstead }: VoiceOptions) {
  const [phase, setPhase] = useState<VoicePhase>("ready");
  const [showKeyboardButton, setShowKeyboardButton] = useState(false);
  const current = useRef<Take>(undefined);

  function end(take: Take) {
    if (current.current !== take) return;
    current.current = undefined;
    setPhase("ready");
  }

  function cancel() {
    const take = current.current;
    if (take?.recorder) void discardRecorder(take.recorder);
    if (take) end(take);
  }

  const cancelOnLeaving = useEffectEvent(cancel);
  useEffect(() => (isFocused ? () => cancelOnLeaving() : undefined), [isFocused]);

  async function startRecording(take: Take) {
    const isWanted = () => current.current === take;
    const { isGranted, wasGranted, canAskAgain } = await askForMicrophone();
    if (!isWanted()) return;
    if (!isGranted) {
      trackEvent("vizo_live_mic_permission_denied", { can_ask_again: canAskAgain });
      setShowKeyboardButton(true);
      end(take);
      if (canAskAgain) return onTypeInstead();
      return showPermissionDialog(
        "You have permanently denied microphone access. Please enable it from your device settings.",
      );
    }
    trackEvent("vizo_live_mic_started");
    if (!wasGranted) await pause(AFTER_PERMISSION);
    take.recorder = isWanted() ? await startRecorder(isWanted) : undefined;
    if (!take.recorder) return;
    take.recordingStartedAt = Date.now();
    setPhase("recording");
    onRecording();
  }

  async function handleMicPress() {
    Keyboard.dismiss();
    if (current.current || !isFocused) return;
    const take: Take = { recordingStartedAt: 0 };
    current.current = take;
    setPhase("starting");
    trackEvent("vizo_live_mic_clicked");
    await startRecording(take).catch((error: Failure) => {
      trackEvent("vizo_live_audio_error", {
        error_message: error?.message || "Audio setup failed",
        error_code: error?.code || "unknown",
      });
      if (current.current !== take) return;
      end(take);
      tell("Audio recording failed. Try using the keyboard instead.");
      setShowKeyboardButton(true);
      onTypeInstead();
    });
  }

  async function stopRecordingAndTranscribe() {
    const take = current.current;
    const recorder = take?.recorder;
    if (!take || !recorder) return;
    take.recorder = undefined;
    setPhase("transcribing");
    const words = await finishRecorder(recorder)
      .then((file) => (file ? transcribeAudioWithGemini(file, take.recordingStartedAt) : ""))
      .catch((error: Failure) => {
        trackEvent("vizo_live_transcription_failed", { error_message: error?.message || "Unknown error" });
        tell("Error transcribing audio. Please try again.");
        return "";
      });
    end(take);
    if (words.trim()) onTranscript(words);
  }

  return { phase, showKeyboardButton, handleMicPress, stopRecordingAndTranscribe, cancel };
}

export type VoiceInstruction = ReturnType<typeof useVoiceInstruction>;

const tell = (title: string) => showToast({ id: "voice-failed", title, preset: "error", placement: "top" });
