import * as StoreReview from "expo-store-review";

/** Resolves once the store has been asked to ask; rejects on a device without one. */
export async function requestStoreReview() {
  if (!(await StoreReview.isAvailableAsync())) throw new Error("No store to review the app in");
  await StoreReview.requestReview();
}
