/** Opens the store's page for writing a review, where there is one: Android's store asks inside the app instead. */
export const deeplinkToAppStoreWriteReview = () => undefined;
