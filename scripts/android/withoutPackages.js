// Keeps installed packages' native code out of the Android project. Expo modules and React Native libraries are found
// by two separate searches, and each has to be told.
const { withSettingsGradle } = require("expo/config-plugins");

// Each also matches what an earlier run wrote.
const librarySearch = /autolinkLibrariesFromCommand\(expoAutolinking\.rnConfigCommand.*\)/;
const moduleSearch = /(expoAutolinking\.exclude = .*\n)?expoAutolinking\.useExpoModules\(\)/;

module.exports = (config, packages) =>
  withSettingsGradle(config, (project) => {
    const { contents } = project.modResults;
    if (!librarySearch.test(contents) || !moduleSearch.test(contents))
      throw new Error(
        "settings.gradle has changed its form: withoutPackages finds no place for its exclusions.",
      );
    const options = JSON.stringify(packages.flatMap((name) => ["--exclude", name]));
    project.modResults.contents = contents
      .replace(librarySearch, `autolinkLibrariesFromCommand(expoAutolinking.rnConfigCommand + ${options})`)
      .replace(
        moduleSearch,
        `expoAutolinking.exclude = ${JSON.stringify(packages)}\nexpoAutolinking.useExpoModules()`,
      );
    return project;
  });
