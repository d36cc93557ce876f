const { join } = require("node:path");
const { getDefaultConfig } = require("expo/metro-config");
const { getConfig } = require("expo/config");
const { deferSharedChunk } = require("./scripts/sharedChunk/deferSharedChunk");

const metro = getDefaultConfig(__dirname);

// A browser's settings are written into a cached module: other settings need a cache of their own. Android's bundle
// holds none.
if (!process.argv.includes("android"))
  metro.cacheVersion = JSON.stringify(getConfig(__dirname, { skipSDKVersionRequirement: true }).exp.extra);

// The tests install their emulator there.
metro.resolver.blockList = [metro.resolver.blockList ?? [], /[\\/]\.cache[\\/]emulator-/].flat();

// The CommonJS build of three.js calls `process.emitWarning`, which a phone lacks.
metro.resolver.resolveRequest = (context, name, platform) =>
  name === "three"
    ? { type: "sourceFile", filePath: join(__dirname, "node_modules/three/build/three.module.js") }
    : context.resolveRequest(context, name, platform);

deferSharedChunk(metro);

module.exports = metro;
