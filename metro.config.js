const { join } = require("node:path");
const { getDefaultConfig } = require("expo/metro-config");
const { getConfig } = require("expo/config");
const { recordModules } = require("./scripts/bundling/recordModules");
const { splitByNeed } = require("./scripts/bundling/splitByNeed");

const settings = getConfig(__dirname, { skipSDKVersionRequirement: true }).exp.extra;

const metro = getDefaultConfig(__dirname, {
  // By the id that it writes into a script, a crash report finds the source map.
  unstable_beforeAssetSerializationPlugins: settings.keys.sentryDsn
    ? [require("@sentry/react-native/metro").unstableBeforeAssetSerializationDebugIdPlugin]
    : [],
});

// A browser's settings are written into a cached module: other settings need a cache of their own. Android's bundle
// holds none.
if (!process.argv.includes("android")) metro.cacheVersion = JSON.stringify(settings);

// The tests install their emulator there.
metro.resolver.blockList = [metro.resolver.blockList ?? [], /[\\/]\.cache[\\/]emulator-/].flat();

/** What two libraries import and a released web build never calls: a version check, and the former gesture engine. */
const idleInBrowser = /\/scripts\/validate-worklets-version$|\/web_hammer\/\w+GestureHandler$/;

metro.resolver.resolveRequest = (context, name, platform) => {
  // The CommonJS build of three.js calls `process.emitWarning`, which a phone lacks.
  if (name === "three")
    return { type: "sourceFile", filePath: join(__dirname, "node_modules/three/build/three.module.js") };
  if (platform === "web" && !context.dev && idleInBrowser.test(name)) return { type: "empty" };
  return context.resolveRequest(context, name, platform);
};

// A module runs when one of its names is first used, which for most of them is long after the start. `import "x"`,
// `import x` and `import * as x` still run it at once.
metro.transformer.getTransformOptions = async () => ({
  transform: {
    experimentalImportSupport: true,
    inlineRequires: true,
    nonInlinedRequires: [
      // Needed at once, and all the time.
      ...["react", "react/jsx-runtime", "react/jsx-dev-runtime", "react/compiler-runtime", "react-native"],
      // Other packages re-export these. Inlined, that would bring their CommonJS form as a second copy.
      ...["immer", "@sentry/core"],
    ],
  },
});

splitByNeed(metro);
if (process.env.MODULE_GRAPH_FILE) recordModules(metro, process.env.MODULE_GRAPH_FILE);

module.exports = metro;
