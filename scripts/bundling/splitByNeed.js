// Expo's web export gathers whatever two lazy chunks share in one file that the page loads first, so that each new
// feature would slow the start. This has Expo write the files of planFiles.js instead, one by one, and adds a table of
// the files that each `import()` needs, for importLazily.js to read.
const { createHash } = require("node:crypto");
const { posix } = require("node:path");
const { modulesOf, wrapSerializer } = require("./moduleGraph");
const { planFiles } = require("./planFiles");

const expoImport = "expo/internal/async-require-module";
const ownImport = require.resolve("./importLazily.js");

function splitByNeed(metro) {
  const resolve = metro.resolver.resolveRequest;
  metro.resolver.resolveRequest = (context, name, platform) =>
    name === expoImport && platform === "web" && !context.dev && context.originModulePath !== ownImport
      ? { type: "sourceFile", filePath: ownImport }
      : (resolve ?? context.resolveRequest)(context, name, platform);

  wrapSerializer(metro, (serialize, entry, preModules, graph, options) => {
    // Nothing but our own `import()` would ever load the files.
    if (!graph.dependencies.has(ownImport)) return serialize(entry, preModules, graph, options);
    const inOnePiece = {
      ...options,
      serializerOptions: { ...options.serializerOptions, splitChunks: false },
    };
    const write = (changes) =>
      serialize(entry, changes?.modulesOnly ? [] : preModules, graph, { ...inOnePiece, ...changes });
    return writeFiles(write, planFiles(entry, modulesOf(graph)), graph, options);
  });
}

async function writeFiles(write, { start, files }, graph, { createModuleId, processModuleFilter }) {
  const isScript = ({ type }) => type === "js" || type === "map";
  // A module is known by its output, since source maps ask under another path.
  const pathOf = new Map([...graph.dependencies].map(([path, { output }]) => [output, path]));
  const writeOnly = async (paths, changes) => {
    const wanted = new Set(paths);
    // What stands before and after a file's modules is not in the graph.
    const isWanted = ({ output }) => !pathOf.has(output) || wanted.has(pathOf.get(output));
    const { artifacts } = await write({
      ...changes,
      processModuleFilter: (module) => isWanted(module) && processModuleFilter(module),
    });
    return artifacts.filter(isScript);
  };

  // For the pictures, fonts and style sheets.
  const whole = await write();
  const artifacts = whole.artifacts.filter((artifact) => !isScript(artifact));
  const { baseUrl = "" } = graph.transformOptions.customTransformOptions;
  const table = { addresses: [], needs: {} };
  for (const [index, { name, paths, neededBy }] of files.entries()) {
    const [script, ...maps] = renamed(await writeOnly(paths, { modulesOnly: true, runModule: false }), name);
    artifacts.push({ ...script, metadata: { ...script.metadata, isAsync: true } }, ...maps);
    table.addresses.push(`${baseUrl.replace(/\/+$/, "")}/${script.filename}`);
    for (const path of neededBy)
      (table.needs[createModuleId(path, { platform: "web", environment: "client" })] ??= []).push(index);
  }

  const startFiles = await writeOnly(start);
  const source = `globalThis.__lazyFiles=${JSON.stringify(table)};`;
  const hash = createHash("md5").update(source).digest("hex");
  const filename = posix.join(posix.dirname(startFiles[0].filename), `__lazyFiles-${hash}.js`);
  const tableFile = { type: "js", filename, originFilename: filename, source, metadata: { isAsync: false } };
  return { ...whole, artifacts: [tableFile, ...startFiles, ...artifacts] };
}

/** Expo names a script and its source map after the entry: `index-<hash>.js`. */
function renamed(artifacts, name) {
  const given = posix.basename(artifacts[0].filename);
  const wanted = given.replace(/^.*-/, `${name}-`);
  return artifacts.map((artifact) => ({
    ...artifact,
    filename: artifact.filename.replace(given, wanted),
    source: artifact.source.replace(given, wanted),
  }));
}

module.exports = { splitByNeed };
