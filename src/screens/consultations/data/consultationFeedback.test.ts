/*
 * Pins down how a stored rating is read back and how detailed feedback joins it. The texts are
 * written straight to the key-value store, so the key and the JSON here are the stored format
 * itself.
 */
import { keyValueStore } from "@/core/device/keyValueStore";
import { readFeedback, storeExtensiveFeedback } from "./consultationFeedback";

const revision = { consultationId: "c1", revisionNumber: 0 };
const key = "design_consultation_rating:c1:rev:0";
/**
 * What the other fields fall back to when they are absent or of the wrong type.
 */
const bare = { ratedAt: 0, hasExtensiveFeedback: false };

test.each([
  ["negative", { ...bare, verdict: "negative" }],
  ['{"verdict":"positive","ratedAt":"then","hasExtensiveFeedback":1}', { ...bare, verdict: "positive" }],
  ["great", null],
  ['{"verdict":"great"}', null],
  ["null", null],
])("the stored text %s reads as %j", async (text, state) => {
  await keyValueStore.set(key, text);
  expect(await readFeedback(revision)).toEqual(state);
});

test("detailed feedback keeps the rating that it finds, and counts as negative without one", async () => {
  const details = { reasons: [], message: "Too dark" };
  await keyValueStore.set(key, '{"verdict":"positive","ratedAt":7}');
  await storeExtensiveFeedback(revision, details);
  // Comparing the text also fixes the order of the fields.
  expect(await keyValueStore.get(key)).toBe('{"verdict":"positive","ratedAt":7,"hasExtensiveFeedback":true}');
  // Revision 1 has a key of its own, so the rating of revision 0 is not found for it.
  expect((await storeExtensiveFeedback({ ...revision, revisionNumber: 1 }, details)).verdict).toBe(
    "negative",
  );
});
