const { join } = require("node:path");
const { getDefaultConfig } = require("expo/metro-config");
const { getConfig } = require("expo/config");
const { deferSharedChunk } = require("./scripts/sharedChunk/deferSharedChunk");

const metro = getDefaultConfig(__dirname);

// The build's settings are written into a cached module: other settings need a cache of their own.
metro.cacheVersion = JSON.stringify(getConfig(__dirname, { skipSDKVersionRequirement: true }).exp.extra);

// The CommonJS build of three.js calls `process.emitWarning`, which a phone lacks.
metro.resolver.resolveRequest = (context, name, platform) =>
  name === "three"
    ? { type: "sourceFile", filePath: join(__dirname, "node_modules/three/build/three.module.js") }
    : context.resolveRequest(context, name, platform);

deferSharedChunk(metro);

module.exports = metro;
