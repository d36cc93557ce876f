/*
 * Each pass builds a new adapter, as a restart would, so only the stored owner links them. Of five
 * turns, just ada's second keeps the conversation; being signed out never does.
 */
import { resetSession } from "crisp-sdk-react-native";
import { createCrisp } from "./createCrisp";

jest.mock("crisp-sdk-react-native", () => ({ resetSession: jest.fn() }));

test("a conversation outlives a restart, and never passes to another account", async () => {
  const wasForgotten = [];
  for (const userId of ["ada", "ada", "grace", undefined, undefined]) {
    jest.mocked(resetSession).mockClear();
    await (await createCrisp()).reset(userId);
    wasForgotten.push(jest.mocked(resetSession).mock.calls.length > 0);
  }
  expect(wasForgotten).toEqual([true, false, true, true, true]);
});
