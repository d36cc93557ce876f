// Branch waits until the app's script listens. Otherwise the link that starts the app would arrive as a replay, which
// is not opened.
const { mkdirSync, writeFileSync } = require("node:fs");
const { join } = require("node:path");
const { withDangerousMod } = require("expo/config-plugins");

module.exports = (config) =>
  withDangerousMod(config, [
    "android",
    (project) => {
      const assets = join(project.modRequest.platformProjectRoot, "app/src/main/assets");
      mkdirSync(assets, { recursive: true });
      writeFileSync(join(assets, "branch.json"), JSON.stringify({ deferInitForPluginRuntime: true }));
      return project;
    },
  ]);
