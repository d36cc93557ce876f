/**
 * Bundled onboarding clips by key, in two spellings: `removeObject` and `remove_objects` are
 * separate entries with separate files, so one can't stand in for the other.
 */
export const onboardingVideos = {
  renovation: require("./onboardingVideos/renovation.mov"),
  paint: require("./onboardingVideos/paint.mov"),
  removeObject: require("./onboardingVideos/removeObject.mov"),
  landscaping: require("./onboardingVideos/landscaping.mov"),
  home_remodel: require("./onboardingVideos/home_remodel.mov"),
  virtual_staging: require("./onboardingVideos/virtual_staging.mov"),
  paint_interior: require("./onboardingVideos/paint_interior.mov"),
  remove_objects: require("./onboardingVideos/remove_objects.mov"),
};

/**
 * A still image, kept outside the map so that its entries are all videos.
 */
export const onboardingBackground = require("./backgroundImages/onboardingBackground.png");
