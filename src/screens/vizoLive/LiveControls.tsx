// The status line and the bar under it: the microphone or the running recording, the keyboard, the retake, their hints.
import { Pressable, StyleSheet, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { IconButton } from "@/components/buttons/IconButton";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { LOTTIE_ANIMATION_SPEED } from "@/theme/constants";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { HintBubble } from "./HintBubble";
import { micHint, retakeHint, useFirstRunHint } from "./useFirstRunHint";
import { ListeningPill, MicPlaceholder } from "./voice/ListeningPill";
import { RecordButton } from "./voice/RecordButton";
import type { VoiceInstruction, VoicePhase } from "./voice/useVoiceInstruction";
import { VoiceRecordingControls } from "./voice/VoiceRecordingControls";

/**
 * Used for both entering and leaving, so the row comes and goes at the same pace.
 */
const fade = { transition: { duration: 150 } };

/**
 * Only these two phases have words of their own. Any other phase finds nothing here and leaves the
 * line to the prompt text.
 */
const voiceStatus: Partial<Record<VoicePhase, string>> = {
  recording: "Listening...",
  transcribing: "Processing...",
};

type LiveControlsProps = {
  /**
   * When false, the button row and both hints go, but the status line stays.
   */
  areControlsShown: boolean;
  isTextSheetOpen: boolean;
  promptText: string;
  voice: VoiceInstruction;
  /**
   * Called when a recording is submitted. Cancelling does not pass through the parent: it goes
   * straight to the voice object.
   */
  onSpoken: () => void;
  isGenerating: boolean;
  onKeyboard: () => void;
  onRetake: () => void;
};

export function LiveControls({
  areControlsShown,
  isTextSheetOpen,
  promptText,
  voice,
  onSpoken,
  isGenerating,
  onKeyboard,
  onRetake,
}: LiveControlsProps) {
  const mic = useFirstRunHint(micHint);
  const retake = useFirstRunHint(retakeHint);
  // The text sheet stands on the same bottom edge, so the row gives way to it even while the
  // controls are meant to be shown.
  const visible = areControlsShown && !isTextSheetOpen;
  // While recording, a prompt of "Make it blue" is covered by "Listening..."; in the ready phase
  // it shows again. An empty prompt leaves the status falsy, and the placeholder is drawn instead
  // of the pill.
  const status = voiceStatus[voice.phase] ?? promptText;
  const isRecording = voice.phase === "recording";
  // Reaches the record button as its isGenerating, so the button treats a transcription just like
  // a running render.
  const voiceBusy = isGenerating || voice.phase !== "ready";
  // Looser than voiceBusy: only a render or a transcription blocks the retake. During a recording
  // the whole group of buttons is swapped for the recording controls, so the question does not
  // come up there.
  const canRetake = !isGenerating && voice.phase !== "transcribing";
  // The status line is taken away while this hint is open, because they stand at nearly the same
  // height, 136 and 140 points from the bottom. The dimming backdrop is drawn before the row, so
  // the microphone stays above it and can be tapped.
  const showMicHint = mic.isOpen && visible && !voiceBusy;
  // Unlike the microphone's hint, this one may stay up during a render. It goes while recording,
  // when the button it points at is not drawn.
  const showRetakeHint = retake.isOpen && visible && !isRecording;

  return (
    <>
      {!isTextSheetOpen && !showMicHint && (
        <View style={styles.status}>{status ? <ListeningPill text={status} /> : <MicPlaceholder />}</View>
      )}
      <AnimatedPresence visible={showMicHint} initial={{ opacity: 0 }} style={styles.backdrop}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Dismiss tooltip"
          onPress={mic.close}
          style={StyleSheet.absoluteFill}
        />
      </AnimatedPresence>
      <AnimatedPresence
        visible={visible}
        initial={{ opacity: 0 }}
        animate={fade}
        exit={fade}
        pointerEvents="box-none"
        style={styles.row}
      >
        {isRecording ? (
          <VoiceRecordingControls onCancel={voice.cancel} onSubmit={onSpoken} />
        ) : (
          <>
            <RecordButton
              isGenerating={voiceBusy}
              onPress={() => {
                // Without this the hint would only be hidden while the voice is busy and would
                // open again once the phase is back to ready.
                mic.close();
                void voice.handleMicPress();
              }}
            />
            {voice.showKeyboardButton && (
              <View style={styles.keyboard}>
                <IconButton
                  icon="keyboard"
                  label="Type an instruction"
                  tone="white"
                  size={44}
                  disabled={voiceBusy}
                  onPress={onKeyboard}
                />
              </View>
            )}
            <IconButton
              icon="camera"
              label="Retake photo"
              tone="white"
              size={44}
              color={canRetake ? Colors.success[600] : undefined}
              disabled={!canRetake}
              onPress={onRetake}
              style={styles.retake}
            />
          </>
        )}
      </AnimatedPresence>
      <HintBubble
        visible={showMicHint}
        text="Tap the mic to describe your vision!"
        isLight
        onPress={mic.close}
        style={styles.micHint}
      >
        <AnimationView source={Animations.NextIcon} speed={LOTTIE_ANIMATION_SPEED} style={styles.arrow} />
      </HintBubble>
      <HintBubble
        visible={showRetakeHint}
        text="Retake photo"
        onPress={retake.close}
        style={styles.retakeHint}
      />
    </>
  );
}

/**
 * The offsets depend on each other. The row covers 50 to 140 points above the bottom edge and the
 * status line starts at 140, so a taller or higher row needs the status line and both hints moved
 * as well.
 */
const styles = createStyles(() => ({
  // Clear of the compare button, however many lines it has.
  status: view({
    position: "absolute",
    left: 64,
    right: 64,
    bottom: 140,
    alignItems: "center",
    pointerEvents: "none",
  }),
  backdrop: view({ ...StyleSheet.absoluteFill, backgroundColor: "rgba(0, 0, 0, 0.7)" }),
  // The record button's circle stands 60 points above the edge, its ripples around it.
  row: view({
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 50,
    height: 90,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
  }),
  keyboard: view({ position: "absolute", left: "50%", marginLeft: 60 }),
  retake: view({ position: "absolute", right: 20 }),
  micHint: view({ alignSelf: "center", bottom: 136 }),
  arrow: view({ width: 55, height: 55, transform: [{ rotate: "90deg" }] }),
  retakeHint: view({ right: 8, bottom: 122 }),
}));
