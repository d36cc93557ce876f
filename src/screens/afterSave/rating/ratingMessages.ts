// How the rating card asks, in words that fit the tool. A message's place in its list is its variant in analytics.
type RatingMessage = [emoji: string, title: string, subtitle: string];

/**
 * The keys are tool ids, and a tool without a list falls back to `default`, which therefore has to
 * stay. No list may be empty, because `ratingMessage` takes an entry from it unchecked. New
 * messages belong at the end of a list: one put in the middle would shift the variants after it,
 * and the numbers would no longer mean the same message.
 */
const AFTER_SAVE_RATING_MESSAGES: Record<string, RatingMessage[]> = {
  paintWalls: [
    ["🎨", "Love your new wall colors?", "Help others discover perfect paint combinations!"],
    ["✨", "Those walls look amazing!", "Share your experience with fellow decorators!"],
  ],
  paintExterior: [
    ["🏠", "Your house color transformation looks great!", "Help neighbors find their perfect exterior!"],
    ["🔥", "Stunning curb appeal upgrade!", "Rate us to help others transform their homes!"],
  ],
  paintInterior: [
    ["🛋️", "Loving your interior makeover?", "Help others create their dream spaces!"],
    ["✨", "Your room looks incredible!", "Share the magic with other home enthusiasts!"],
  ],
  landscaping: [
    ["🌳", "Your garden transformation is beautiful!", "Help others grow their outdoor dreams!"],
    ["🌸", "Amazing landscaping results!", "Rate us to inspire more green thumbs!"],
  ],
  removeObject: [
    ["✨", "Object vanished perfectly!", "Help others discover seamless photo editing!"],
    ["🪄", "Like magic - object removed!", "Share your flawless editing experience!"],
  ],
  cleanup: [
    ["🧹", "Spot removal perfected!", "Help others discover precise photo editing!"],
    ["✨", "Unwanted elements erased!", "Share your amazing cleanup results!"],
  ],
  flooring: [
    ["🏠", "Your new floors look stunning!", "Help others step up their home game!"],
    ["✨", "Floor transformation complete!", "Rate us to help others find their perfect flooring!"],
  ],
  replaceSky: [
    ["☀️", "Perfect sky, perfect photo!", "Help others brighten their images!"],
    ["🌤️", "Sky replacement looks amazing!", "Share the magic with fellow photographers!"],
  ],
  default: [
    ["🎉", "Loving your renovation?", "Help us spread the word!"],
    ["✨", "Amazing results, right?", "Share your experience with others!"],
    ["🏠", "Happy with your new space?", "Rate us to help others discover Plinthora!"],
    ["🔥", "Your design looks incredible!", "A quick rating would mean the world to us!"],
    ["💫", "Transformation complete!", "Help others find their dream designs too!"],
  ],
};

/** `draw` is a number from 0 up to, but without, 1. */
export function ratingMessage(toolId: string | undefined, draw: number) {
  // Two fallbacks: a missing tool id looks up "default" directly, while an id without a list, such
  // as "renovate", finds nothing and takes the default list through `??`.
  const messages = AFTER_SAVE_RATING_MESSAGES[toolId ?? "default"] ?? AFTER_SAVE_RATING_MESSAGES.default!;
  // A draw of 0.5 gives index 1 of the two flooring messages, and index 2 of the five default
  // ones. A draw of exactly 1 would point past the end, and taking the entry apart would throw. As
  // the draw comes from the caller, the same input gives the same message.
  const index = Math.floor(draw * messages.length);
  const [emoji, title, subtitle] = messages[index]!;
  // Variants count from 1, so the first message of a list is variant 1 and not 0.
  return { emoji, title, subtitle, variant: index + 1 };
}
