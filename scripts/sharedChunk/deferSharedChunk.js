// Expo's web export gathers whatever two lazy chunks share in one file, and has the page load that file before the app,
// so that each new feature would slow the start. This takes it off the page. In its place comes a note of where it is
// and which `import()`s need it, for importLazily.js to read.
const { createHash } = require("node:crypto");
const { posix } = require("node:path");

const expoImport = "expo/internal/async-require-module";
const ownImport = require.resolve("./importLazily.js");

function deferSharedChunk({ resolver, serializer }) {
  const resolve = resolver.resolveRequest;
  resolver.resolveRequest = (context, name, platform) =>
    name === expoImport && platform === "web" && !context.dev && context.originModulePath !== ownImport
      ? { type: "sourceFile", filePath: ownImport }
      : (resolve ?? context.resolveRequest)(context, name, platform);

  const serialize = serializer.customSerializer;
  // Expo knows its serializer by marks on the function.
  serializer.customSerializer = Object.assign(async (entry, preModules, graph, options) => {
    const bundle = await serialize(entry, preModules, graph, options);
    const shared = bundle.artifacts?.find(
      ({ type, filename }) => type === "js" && /\/__common-/.test(filename),
    );
    // Nothing but our own `import()` would ever load it.
    if (shared && graph.dependencies.has(ownImport)) replaceByNote(shared, bundle.artifacts, graph, options);
    return bundle;
  }, serialize);
}

function replaceByNote(shared, artifacts, graph, { createModuleId }) {
  const { baseUrl = "" } = graph.transformOptions.customTransformOptions;
  const source = `globalThis.__sharedChunk=${JSON.stringify({
    address: `${baseUrl.replace(/\/+$/, "")}/${shared.filename}`,
    neededBy: lazyModulesReaching(new Set(shared.metadata.modulePaths), graph)
      .map((path) => createModuleId(path, { platform: "web", environment: "client" }))
      .sort(),
  })};`;
  const hash = createHash("md5").update(source).digest("hex");
  const filename = posix.join(posix.dirname(shared.filename), `__sharedChunk-${hash}.js`);

  shared.metadata.isAsync = true;
  for (const { metadata } of artifacts) {
    metadata.requires &&= metadata.requires.map((name) => (name === shared.filename ? filename : name));
  }
  artifacts.push({ type: "js", filename, originFilename: filename, source, metadata: { isAsync: false } });
}

/** The targets of `import()` that are among `paths`, or import one of them by any number of plain imports. */
function lazyModulesReaching(paths, graph) {
  const lazy = new Set();
  const importers = new Map();
  for (const [path, { dependencies }] of graph.dependencies) {
    for (const { absolutePath, data } of dependencies.values()) {
      if (data.data.asyncType) lazy.add(absolutePath);
      else importers.set(absolutePath, [...(importers.get(absolutePath) ?? []), path]);
    }
  }
  // A set's loop also visits what is added to it on the way.
  const reaching = new Set(paths);
  for (const path of reaching) importers.get(path)?.forEach((importer) => reaching.add(importer));
  return [...lazy].filter((path) => reaching.has(path));
}

module.exports = { deferSharedChunk };
