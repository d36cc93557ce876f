/*
 * Checks the turns of the messages, the switch to the last between seconds 48 and 50, and the 95
 * percent cap.
 */
import { loadingProgress } from "./loadingProgress";

const messages = ["one", "two", "three", "last"];

test.each([
  [0, 0, "one"],
  [1, 2, "one"],
  [4, 7, "three"],
  [6, 10, "one"],
  [48, 80, "one"],
  [50, 83, "last"],
  [300, 95, "last"],
])("after %i of 60 seconds: %i %%, %s", (seconds, percent, message) => {
  expect(loadingProgress(seconds, 60, messages)).toEqual({ percent, message });
});
