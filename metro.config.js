const { getDefaultConfig } = require("expo/metro-config");
const { getConfig } = require("expo/config");

const metro = getDefaultConfig(__dirname);

// The build's settings are written into a cached module: other settings need a cache of their own.
metro.cacheVersion = JSON.stringify(getConfig(__dirname, { skipSDKVersionRequirement: true }).exp.extra);

module.exports = metro;
