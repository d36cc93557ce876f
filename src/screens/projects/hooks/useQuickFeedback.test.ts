/*
 * Runs the feedback hook as if the user came back from the canvas, first without and then with new
 * renovations. It follows an unhappy answer through the dialog to the posted bodies and the stored
 * flag. The steps share one storage, so their order matters.
 */
import { pause } from "@/core/utils/pause";
import { act, renderHook, waitFor } from "@testing-library/react";
import { until } from "@test/account";
import { service } from "@/core/api/clients";
import { keyValueStore } from "@/core/device/keyValueStore";
import { openDialogs } from "@/core/overlays";
import { useQuickFeedback } from "./useQuickFeedback";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  // No navigator is mounted here, so the focus effect runs as a plain effect, on mount and
  // whenever its callback changes.
  useNavigation: () => ({ setParams: jest.fn() }),
  useFocusEffect: (effect: () => void) => jest.requireActual("react").useEffect(effect, [effect]),
}));

async function comeBack(isRenovated: boolean) {
  const { result } = renderHook(() => useQuickFeedback({ from: "Workspace", isRenovated }));
  // The pause lets the stored flags be read. Without it, an expected "false" would pass before the
  // hook had decided.
  await act(() => pause(20));
  return result;
}

test("new renovations are asked about once, and an unhappy answer leads to a question", async () => {
  const post = jest.spyOn(service, "post");
  expect((await comeBack(false)).current.isAsking).toBe(false);
  const feedback = await comeBack(true);
  await waitFor(() => expect(feedback.current.isAsking).toBe(true));
  expect((await comeBack(true)).current.isAsking).toBe(false);

  act(() => feedback.current.answer("dislike", true));
  await until(() => openDialogs.get().length > 0, "the question");
  openDialogs.get()[0]!.buttons!.at(-1)!.onPress!("Too dark");
  // The feeling is posted first, and the typed text follows as a second body.
  expect(post.mock.calls.map(([, body]) => body)).toEqual([
    { type: "dislike", dontShowAgain: true, source: "renovation" },
    { type: "custom", text: "Too dark", source: "renovation" },
  ]);
  expect(await keyValueStore.get("skipOtherToolsFeedback-general")).not.toBeNull();
});
