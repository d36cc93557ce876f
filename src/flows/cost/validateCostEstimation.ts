import { type CostServiceUser, isImageAlreadyEstimated } from "@/core/api/costEstimates";

export type CostValidationInput = {
  /** The picture to price, and the one that it is compared with. */
  selectedOutput?: string;
  inputImageId?: string;
  projectId?: string;
};

export type CostValidationResult =
  { isValid: true } | { isValid: false; reason: "no-changes" | "already-estimated" };

/**
 * Refuses a picture that shows nothing new, or that was priced before. What a result was made from says nothing
 * here: every first render is made from the project's own picture.
 */
export async function validateCostEstimation(
  { selectedOutput, inputImageId, projectId }: CostValidationInput,
  user?: CostServiceUser,
): Promise<CostValidationResult> {
  const isChanged =
    selectedOutput &&
    inputImageId &&
    !selectedOutput.includes(inputImageId) &&
    !inputImageId.includes(selectedOutput);
  if (!isChanged) return { isValid: false, reason: "no-changes" };
  if (projectId && (await isImageAlreadyEstimated(projectId, selectedOutput, user))) {
    return { isValid: false, reason: "already-estimated" };
  }
  return { isValid: true };
}
