/*
 * Checks that the share button ignores a press while a share is pending and takes presses again
 * once it has ended.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { shareResult } from "@/core/device/shareImage";
import { ShareButton } from "./ShareButton";

jest.mock("@/core/device/shareImage");

test("a second press while the picture is being fetched opens no second share sheet", async () => {
  // Holds the pending promise's resolver, so the test decides when the share is over.
  let end = () => {};
  jest.mocked(shareResult).mockImplementation(() => new Promise((resolve) => (end = resolve)));
  render(<ShareButton picture="result" />);
  const press = () => fireEvent.click(screen.getByLabelText("Share"));
  press();
  press();
  expect(shareResult).toHaveBeenCalledTimes(1);
  // Awaiting inside `act` lets the button leave its resting state before the third press.
  await act(async () => end());
  press();
  expect(shareResult).toHaveBeenCalledTimes(2);
});
