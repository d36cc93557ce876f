import * as StoreReview from "expo-store-review";

export const hasStoreReview = () => StoreReview.isAvailableAsync();

/** Resolves once the store has been asked to ask; rejects on a device without one. */
export async function requestStoreReview() {
  if (!(await hasStoreReview())) throw new Error("No store to review the app in");
  await StoreReview.requestReview();
}
