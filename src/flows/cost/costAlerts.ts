// What the user is told and asked about cost estimates.
import { openAppSettings } from "@/core/device/appSettings";
import { type DialogButton, showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";

/**
 * Makes a function that shows the notice; nothing appears until that function is called. It takes
 * an optional handler for OK, the only button, and returns nothing. Since the dialog is not
 * cancelable, a handler that carries a flow onward is not skipped by a press beside it.
 */
const alert = (title: string, message: string) => (onOk?: () => void) =>
  void showDialog({ title, message, buttons: [{ text: "OK", onPress: onOk }], cancelable: false });

export const showNoChangesDetectedAlert = alert(
  "No Changes Yet",
  "Olvo couldn't detect any changes. Please edit your image before generating a cost estimate.",
);
/**
 * The text names the menu entry "Show Saved Estimates", as does the notice after saving, so
 * renaming that entry means changing both.
 */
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
export const showNoCostDataAlert = alert(
  "Error",
  'No cost data available. See "Troubleshooting Cost Estimates"',
);
export const showPDFGenerationErrorAlert = alert(
  "Error",
  'Could not generate PDF. See "Troubleshooting Cost Estimates"',
);
export const showEstimateCompleteSavedAlert = alert(
  "Estimate Saved",
  'Olvo saved your estimate, which you can find under "..." (top right) | Show Saved Estimates.\n\nAny new cost estimates you generate will use the latest prices and will not include edits or notes from previous estimates.',
);
export const showSaveFailedAlert = alert(
  "Save Failed",
  'Incomplete Estimate: Olvo is having trouble calculating an accurate estimate. Please check your internet connection and try again. See "Troubleshooting Cost Estimates"',
);
export const showInvalidCostAlert = alert("Error", "Please enter a valid cost amount.");
export const showLocationRefreshErrorAlert = alert(
  "Location Update Failed",
  'Could not refresh prices for the new location. Please check your internet connection and try again. See "Troubleshooting Cost Estimates"',
);

/**
 * Unlike its neighbours this one needs values for its text, so it builds the notice and shows it
 * at once through the last pair of brackets. It takes no handler for OK. Each name gets a line of
 * its own: ["Permits", "Labor"] with "€" ends in two lines below the sentence about prices in €.
 */
export const showUnconvertedAmountsAlert = (names: string[], currency: string) =>
  alert(
    "Check These Amounts",
    `Prices are now in ${currency}. These amounts were not converted, so please update them before you rely on the total:\n\n${names.join("\n")}`,
  )();

/**
 * What a button does: it gets nothing and its result is not used.
 */
type Action = () => void;

/** A press beside it answers nothing. Returns the dialog's id. */
const question = (title: string, message: string, ...buttons: DialogButton[]) =>
  showDialog({ title, message, buttons });

/**
 * Both handlers are required, because both buttons lead on: one drops the changes, the other saves
 * them. There is no button for staying; a press beside the dialog calls neither handler.
 */
export const showUnsavedChangesAlert = (onSave: Action, onIgnore: Action) =>
  question(
    "Unsaved Changes",
    "You are about to leave the cost estimate without saving your notes or changes to prices.",
    { text: "Ignore My Changes", style: "destructive", onPress: onIgnore },
    { text: "Save", onPress: onSave },
  );

/**
 * Only leaving needs a handler. Without `onKeepEditing` its button simply has none, which suits a
 * caller that has nothing to undo when the user stays.
 */
export const showUnsavedNewEstimateAlert = (onExit: Action, onKeepEditing?: Action) =>
  question(
    "Unsaved estimate",
    "You have not saved this estimate. Are you sure you want to exit without saving?",
    { text: "Exit", style: "destructive", onPress: onExit },
    { text: "Keep Editing", onPress: onKeepEditing },
  );

/**
 * Nothing is discarded here. The caller has to hold the new location back until `onContinue` is
 * called, or the edits would be gone before the user has answered.
 */
export const showDiscardPriceEditsAlert = (onContinue: Action, onKeepEditing?: Action) =>
  question(
    "Discard your edits?",
    "Changing the location will discard your price edits and Olvo will generate new prices based on the selected location, but your notes will be preserved.",
    { text: "Keep Editing", style: "cancel", onPress: onKeepEditing },
    { text: "Continue", onPress: onContinue },
  );

/**
 * The same pattern for a single component: the caller drops the input in `onDiscard` and not
 * before. The returned id is that of the dialog.
 */
export const showDiscardComponentAlert = (onDiscard: Action, onKeepEditing?: Action) =>
  question(
    "Discard Component?",
    "You have unsaved information for this component. Are you sure you want to discard it?",
    { text: "Keep Editing", style: "cancel", onPress: onKeepEditing },
    { text: "Discard", style: "destructive", onPress: onDiscard },
  );

/**
 * Goes to `showDialog` directly because its button differs from that of `alert`, in label and
 * style, and because the result is returned, which `alert` drops.
 */
export const showNoImageToDownloadAlert = (onOk?: Action) =>
  showDialog({
    title: "No Image to Download",
    message: "Olvo couldn't detect any changes. Are you sure you want to download?",
    buttons: [{ text: "Ok", style: "cancel", onPress: onOk }],
    cancelable: false,
  });

/**
 * Asks for location access by way of the device settings. The tool and the two image ids do not
 * change the dialog; they only go along with the tracked event. Nothing is returned, so callers
 * learn the answer through the two handlers alone.
 */
export function showLocationAccessRequiredAlert(
  toolUsed?: string,
  savedImageId?: string,
  originalImageId?: string,
  afterOpening?: Action,
  onCancel?: Action,
) {
  // The event is tracked before the app gives way to the settings. Opening them is not awaited, so
  // `afterOpening` runs straight away: it does not mean that the user has come back or has granted
  // access.
  const openSettings = () => {
    trackEvent("reno_cost_settings_opened", { toolUsed, savedImageId, originalImageId });
    void openAppSettings();
    afterOpening?.();
  };
  // Not cancelable, so that the flow which waits for an answer gets it from one of the two
  // buttons.
  showDialog({
    title: "Location Access Required",
    message:
      "To provide accurate, local costs Olvo needs your location. Please enable location access in your device settings.",
    buttons: [
      { text: "Cancel", style: "cancel", onPress: onCancel },
      { text: "Open Settings", onPress: openSettings },
    ],
    cancelable: false,
  });
}
