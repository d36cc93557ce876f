// What Android does to the app when the user changes a setting of the system.
const { AndroidConfig, withAndroidManifest, withAndroidStyles } = require("expo/config-plugins");

/**
 * Another size of fonts or of everything, bolder text, a keyboard by Bluetooth. React Native follows by itself. Otherwise
 * Android would build the activity anew: the user would be back at the home, and what they were typing gone.
 */
const takenChanges = ["fontScale", "density", "fontWeightAdjustment", "navigation"];

const withChanges = (config) =>
  withAndroidManifest(config, (project) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const known = activity["android:configChanges"].split("|");
    activity["android:configChanges"] = [...new Set([...known, ...takenChanges])].join("|");
    return project;
  });

/** Some makers' dark mode inverts the colours of every app that does not object: here they are what the user chooses. */
const withOwnColours = (config) =>
  withAndroidStyles(config, (project) => {
    const parent = AndroidConfig.Styles.getAppThemeGroup();
    const item = { add: true, parent, name: "android:forceDarkAllowed", value: "false" };
    project.modResults = AndroidConfig.Styles.assignStylesValue(project.modResults, item);
    return project;
  });

module.exports = (config) => withOwnColours(withChanges(config));
module.exports.takenChanges = takenChanges;
