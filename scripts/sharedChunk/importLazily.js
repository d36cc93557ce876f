// What `import()` calls in the exported web build: see deferSharedChunk.js.
const expoImport = require("expo/internal/async-require-module");

function importLazily(id, paths, name) {
  const shared = globalThis.__sharedChunk;
  if (!shared?.neededBy.includes(id)) return expoImport(id, paths, name);
  // Both files travel at once, but the module must not run before both are here: one that has failed for want of an
  // import fails for good. The loader fetches a file once, and anew after a failure.
  expoImport.prefetch(id, paths);
  return globalThis.__loadBundleAsync(shared.address).then(() => expoImport(id, paths, name));
}

module.exports = Object.assign(importLazily, expoImport);
