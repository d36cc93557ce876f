import { useSavedEstimates } from "./useSavedEstimates";

/** Whether the open project holds a saved estimate of the picture. */
export const useIsImageEstimated = (imageId: string | undefined) =>
  useSavedEstimates(imageId).some(({ afterImageId }) => afterImageId === imageId);
