// Waits, touch margins and counts that several screens share. Milliseconds unless said otherwise.
export const HIT_SLOPS = { small: 10, medium: 12 };
/** Playback-speed factor of the prompt footer's hints. */
export const LOTTIE_ANIMATION_SPEED = 1.5;
/** Renders that one press asks for. */
export const GENERATE_COUNT = { single: 1, multiple: 2 };
/** Points. */
export const ANDROID_CUSTOM_INSET = 10;
export const DEFAULT_SELECTED_INDEX = 0;
export const ROTATING_TEXT_INTERVAL = 2500;
export const RENOVATION_DELAY = 1500;
export const SCROLL_TO_END_DELAY = 300;
export const STYLE_SELECTOR_HELPER_DELAY = 700;
export const RATING_DIALOG_DELAY = 3000;
export const SHOW_SAVED_IMAGES_DELAY = 1000;
export const TOOLTIP_CLOSE_DELAY = 150;
/** Seconds. */
export const TOAST_DURATION = 1.5;
export const OPACITIES = { disabled: 0.5, enabled: 1 };
