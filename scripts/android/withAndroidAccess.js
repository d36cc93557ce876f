// What the Android manifest needs and no package's own plugin says.
const { withAndroidManifest } = require("expo/config-plugins");

const named = (name) => ({ $: { "android:name": name } });

/** Other apps, by `schemes` and `packages`. From Android 11 on, one that is not named here counts as not installed. */
module.exports = (config, { schemes, packages }) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;

    const others = schemes.map((scheme) => ({
      action: [named("android.intent.action.VIEW")],
      data: [{ $: { "android:scheme": scheme } }],
    }));
    const isOurs = ({ data }) => schemes.includes(data?.[0]?.$["android:scheme"]);
    const [queries = {}, ...more] = manifest.queries ?? [];
    const kept = (queries.intent ?? []).filter((intent) => !isOurs(intent));
    manifest.queries = [{ ...queries, package: packages.map(named), intent: [...kept, ...others] }, ...more];

    // Asking for the camera would otherwise demand one, and hide the app from devices without.
    const cameras = ["android.hardware.camera", "android.hardware.camera.autofocus"];
    const isCamera = ({ $ }) => cameras.includes($["android:name"]);
    manifest["uses-feature"] = [
      ...(manifest["uses-feature"] ?? []).filter((feature) => !isCamera(feature)),
      ...cameras.map((name) => ({ $: { "android:name": name, "android:required": "false" } })),
    ];
    return project;
  });
