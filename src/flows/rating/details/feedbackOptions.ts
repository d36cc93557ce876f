// The reasons to choose from. They are sent as they stand.

export const FEEDBACK_OPTIONS = [
  "The image is blurry and lacks clarity",
  "The colors look unnatural and unrealistic.",
  "The lighting and shadows don’t look right.",
  "The objects are distorted or missing.",
  "The image has strange proportions.",
  "The details are cluttered and confusing.",
  "The changes didn't apply correctly or as expected.",
];

/**
 * Offered when the type is "like". The form uses each text as list key, label and ticked value at
 * once, so no text may occur twice in a list, and rewording one changes what is sent.
 */
export const FEEDBACK_OPTIONS_LIKE = [
  "Aesthetically pleasing",
  "High quality or production ready",
  "Descriptors accurately interpreted",
  "Closely matches requested style or theme",
  "Exceeds expectations, impressive",
  "Great for inspiration",
  "Other",
];
