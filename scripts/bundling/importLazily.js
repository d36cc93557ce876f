// What `import()` calls in the exported web build: see splitByNeed.js.
const expoImport = require("expo/internal/async-require-module");

async function importLazily(id, paths, name) {
  const { addresses, needs } = globalThis.__lazyFiles;
  // The module must not run before all its files are here: one that has failed for want of an import fails for good.
  // The loader fetches a file once, and anew after a failure.
  await Promise.all((needs[id] ?? []).map((file) => globalThis.__loadBundleAsync(addresses[file])));
  return expoImport(id, paths, name);
}

module.exports = Object.assign(importLazily, expoImport);
