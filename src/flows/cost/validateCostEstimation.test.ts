/*
 * Checks both grounds for refusal: a picture no different from its input, and one with a saved
 * estimate. The second test answers the estimates request with prepared replies, used up in order.
 */
import { askForFault, signInAnew } from "@test/account";
import { logger } from "@/core/logger";
import { validateCostEstimation } from "./validateCostEstimation";

beforeAll(signInAnew);

// "room_upscaled" is refused because its id contains the input's id; validation compares by
// containment, not equality.
test.each([undefined, "room", "room_upscaled"])(
  "the picture %s shows nothing new",
  async (selectedOutput) => {
    const verdict = await validateCostEstimation({ selectedOutput, inputImageId: "room" });
    expect(verdict).toEqual({ isValid: false, reason: "no-changes" });
  },
);

test("a saved estimate refuses its own picture only, and a failed check refuses none", async () => {
  jest.spyOn(logger, "error").mockImplementation();
  const validate = (selectedOutput: string) =>
    validateCostEstimation({ selectedOutput, inputImageId: "room", projectId: "project" });
  const estimates = [{ afterImageId: "priced", materials: [], totalCost: { min: 0, max: 0 } }];
  // Two replies serve "priced" and "fresh"; the third call then meets the 500, and the same
  // "priced" passes.
  await askForFault({ path: "estimates", patch: { estimates }, times: 2 });
  await askForFault({ path: "estimates", status: 500 });
  expect(await validate("priced")).toEqual({ isValid: false, reason: "already-estimated" });
  expect(await validate("fresh")).toEqual({ isValid: true });
  expect(await validate("priced")).toEqual({ isValid: true });
});
