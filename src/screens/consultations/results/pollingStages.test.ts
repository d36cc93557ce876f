/*
 * Checks the minutes at which one stage gives way to the next, for work started at zero.
 */
import { minutesLeft, stageOf } from "./pollingStages";

test.each([
  [5, "UNDERSTANDING"],
  [5.01, "DESIGNING"],
  [10, "DESIGNING"],
  [10.01, "REVIEWING"],
  [90, "REVIEWING"],
])("after %f minutes of work the stage is %s", (minutes, stage) => {
  expect(stageOf("processing", minutesLeft(0, minutes * 60_000))).toBe(stage);
});
