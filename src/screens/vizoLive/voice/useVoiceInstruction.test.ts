/*
 * Runs the voice hook against a simulated microphone and checks that it is off whenever the user
 * has left or a step has failed. A helper mounts the hook with every step succeeding, and each
 * test then delays or breaks single steps by name. The assertions look at the microphone itself,
 * the hook's phase and the callbacks it was given.
 */
import { act, renderHook } from "@testing-library/react";
import * as audio from "@/core/device/audio";
import { openDialogs } from "@/core/overlays";
import { transcribeAudioWithGemini } from "./transcribeAudioWithGemini";
import { useVoiceInstruction } from "./useVoiceInstruction";

jest.mock("@/core/device/audio", () => ({
  getPermissionsAsync: jest.fn(),
  requestPermissionsAsync: jest.fn(),
  setAudioModeAsync: jest.fn(),
  createRecording: jest.fn(),
}));
jest.mock("@/core/device/files", () => ({ localFiles: { remove: jest.fn() } }));
jest.mock("./transcribeAudioWithGemini");

/**
 * Mounts a focused hook with fresh callbacks. The module mocks are shared, so a second visit in
 * the same test sets them up anew.
 */
function visit() {
  // Stands for the hardware: on from `record` until a stop has succeeded or the recorder is
  // released.
  let isOn = false;
  const granted = async () => ({ status: "granted", canAskAgain: true });
  const steps = {
    permission: jest
      .mocked<() => Promise<unknown>>(audio.requestPermissionsAsync)
      .mockImplementation(granted),
    mode: jest.mocked(audio.setAudioModeAsync).mockResolvedValue(),
    preparation: jest.fn(async () => {}),
    stop: jest.fn(async () => {}),
    transcription: jest.mocked(transcribeAudioWithGemini).mockResolvedValue("blue walls"),
  } as Record<string, jest.Mock>;
  // Permission counts as granted beforehand, so the hook skips its pause after the system's
  // question.
  jest.mocked<() => Promise<unknown>>(audio.getPermissionsAsync).mockImplementation(granted);
  jest.mocked<() => unknown>(audio.createRecording).mockReturnValue({
    uri: "file://recording",
    prepareToRecordAsync: steps.preparation,
    record: () => (isOn = true),
    // A stop that fails leaves the microphone on, and only `release` can then turn it off.
    stop: () => steps.stop!().then(() => (isOn = false)),
    release: () => (isOn = false),
  });
  const told = { onRecording: jest.fn(), onTranscript: jest.fn(), onTypeInstead: jest.fn() };
  const { result, rerender } = renderHook(
    (isFocused: boolean) => useVoiceInstruction({ isFocused, ...told }),
    {
      initialProps: true,
    },
  );
  /** Makes a step wait; what it returns lets the step end. */
  const delay = (step: string) => {
    const usual = steps[step]!.getMockImplementation()!;
    let resume = () => {};
    // Only the next call waits, and it then does what the step usually does. `resume` is set when
    // the step is reached, so call `delay` before the press and its result after it.
    steps[step]!.mockImplementationOnce(() => new Promise<void>((go) => (resume = go)).then(usual));
    return () => act(async () => resume());
  };
  return {
    result,
    steps,
    delay,
    ...told,
    isOn: () => isOn,
    leave: () => act(async () => rerender(false)),
    // The promise is not returned to `act`, so a press whose step is delayed does not block the
    // test.
    press: () => act(async () => void result.current.handleMicPress()),
    submit: () => act(async () => void result.current.stopRecordingAndTranscribe()),
  };
}

test.each(["permission", "mode", "preparation"])(
  "the microphone stays off for a user who left while waiting for its %s",
  async (step) => {
    const { delay, press, leave, isOn, result } = visit();
    const resume = delay(step);
    await press();
    expect(result.current.phase).toBe("starting");
    await leave();
    await resume();
    // The step itself succeeds after the user has left, so it is the hook that must notice that
    // the take is over.
    expect([isOn(), result.current.phase]).toEqual([false, "ready"]);
  },
);

test("leaving ends a recording, but words that are on their way still count", async () => {
  const recording = visit();
  await recording.press();
  expect(recording.isOn()).toBe(true);
  await recording.leave();
  expect(recording.isOn()).toBe(false);

  const { delay, press, submit, leave, onTranscript } = visit();
  const resume = delay("transcription");
  await press();
  await submit();
  // The first submit has already taken the recorder out of the take, so this one must do nothing.
  // The single transcript expected below proves it.
  await submit();
  await leave();
  await resume();
  expect(onTranscript.mock.calls).toEqual([["blue walls"]]);
});

// The flag tells whether the keyboard button appears: it does when the recording could not start,
// but not when only its ending or transcription failed.
test.each([
  ["permission", true],
  ["mode", true],
  ["preparation", true],
  ["stop", false],
  ["transcription", false],
])("after a failed %s the microphone can be pressed again", async (step, offersTyping) => {
  const { steps, press, submit, result, isOn, onTranscript } = visit();
  steps[step]!.mockRejectedValueOnce(new Error("Refused"));
  await press();
  // In the first three rows no recording has started, and the submit finds nothing to stop.
  await submit();
  expect(result.current).toMatchObject({ phase: "ready", showKeyboardButton: offersTyping });
  expect([isOn(), onTranscript.mock.calls]).toEqual([false, []]);
  // The rejection was for one call only, so this press goes through and shows that no stale take
  // blocks it.
  await press();
  expect(result.current.phase).toBe("recording");
});

test("a microphone that is denied for good leads to the settings", async () => {
  const { steps, press, onTypeInstead } = visit();
  steps.permission!.mockResolvedValueOnce({ status: "denied", canAskAgain: false });
  await press();
  expect(openDialogs.get().at(-1)?.title).toBe("Permission Required");
  // Typing is offered at once only if the system may ask again. Here the dialog takes its place.
  expect(onTypeInstead).not.toHaveBeenCalled();
});
