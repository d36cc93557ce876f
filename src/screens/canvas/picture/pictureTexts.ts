/** What a screen reader says of the picture. */
type PictureState = {
  isComparing: boolean;
  isResult: boolean;
  isSelecting: boolean;
  hasActiveSelection: boolean;
  isKeyboardVisible: boolean;
};

const dismiss = "Double tap to dismiss keyboard";

export function pictureTexts(state: PictureState) {
  // Comparing outranks the result: with both flags set, the texts speak of the original for
  // comparison.
  const result = state.isResult ? "Renovated image" : "Original image";
  const picture = state.isComparing ? "Original image for comparison" : result;
  const gestures = "Pinch to zoom, pan to move when zoomed";
  // Selecting is tested before a finished selection, so it wins when both are set. A result with a
  // drawn area gives "Renovated image. Selection overlay active." and then the gestures.
  const label = state.isSelecting
    ? `Image selection mode. ${picture}. ${gestures}. ${dismiss}.`
    : state.hasActiveSelection
      ? `${picture}. Selection overlay active. ${gestures}. ${dismiss}.`
      : `${picture}. ${gestures}, double tap to toggle zoom. ${dismiss}.`;
  const hint = `${dismiss}. Use pinch gesture to zoom, pan to move when zoomed, double tap to toggle zoom level.`;
  return { accessibilityLabel: label, accessibilityHint: state.isKeyboardVisible ? dismiss : hint };
}
