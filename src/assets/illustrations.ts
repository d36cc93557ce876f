/**
 * Bundled still pictures by key; the bundler resolves each `require` from a literal path.
 */
export const illustrationAssets = {
  AddMaterial: require("./illustrations/add-material.jpg"),
  Laurel: require("./illustrations/laurel.png"),
  NewCanvas: require("./illustrations/new-canvas.jpg"),
  Share: require("./illustrations/share.png"),
};
