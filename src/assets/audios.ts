/**
 * Names the sounds bundled with the app; `require` takes literal paths so that the bundler can
 * find them.
 */
export const Audios = {
  Coins: require("./audios/coins.wav"),
};
