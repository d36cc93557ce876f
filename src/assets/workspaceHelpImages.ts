/**
 * Bundled help pictures by key; a new one needs its own literal `require` path.
 */
export const workspaceHelpImages = {
  styles: require("./workspaceHelpImages/styles.png"),
  customStyle: require("./workspaceHelpImages/customStyle.png"),
  preserve: require("./workspaceHelpImages/preserve.png"),
  about: require("./workspaceHelpImages/about.png"),
};
