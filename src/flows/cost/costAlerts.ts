// What the user is told when a picture cannot be priced.
import { showDialog } from "@/core/overlays";

const alert = (title: string, message: string) => (onOk?: () => void) =>
  void showDialog({ title, message, buttons: [{ text: "OK", onPress: onOk }], cancelable: false });

export const showNoChangesDetectedAlert = alert(
  "No Changes Yet",
  "Olvo couldn't detect any changes. Please edit your image before generating a cost estimate.",
);
export const showEstimateAlreadySavedAlert = alert(
  "Estimate Already Saved",
  'Costs are the same. Tap "..." | Show Saved Estimates for all previously calculated costs.',
);
export const showCostEstimationErrorAlert = alert(
  "Error",
  'Could not get cost estimate. Please try again later! See "Troubleshooting Cost Estimates"',
);
export const showNoProjectAlert = alert(
  "Save Image",
  "To generate a cost estimate, save the image by clicking Home | Start With Photo",
);
