/**
 * Bundled clips by key; the bundler resolves each `require` from a literal path.
 */
export const videoAssets = {
  AppIntro: require("./videos/appIntro.mp4"),
  ClarityUpscaler: require("./videos/clarityUpscaler.mp4"),
  CreativeUpscaler2: require("./videos/creativeUpscaler2.mp4"),
  Spot: require("./videos/spot.mov"),
};
