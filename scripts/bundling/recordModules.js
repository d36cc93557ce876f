const { writeFileSync } = require("node:fs");
const { modulesOf, wrapSerializer } = require("./moduleGraph");

/** Each import of a package, as its name and the file that it led to. */
const packageImportsOf = ({ dependencies }) =>
  [...dependencies.values()]
    .flatMap((module) => [...module.dependencies.values()])
    .filter(({ data, absolutePath }) => !data.name.startsWith(".") && absolutePath?.includes("node_modules"))
    .map(({ data, absolutePath }) => [data.name, absolutePath]);

/** Has each bundle leave its graph in `file`, for the checks in scripts/android and the walks in test/phone. */
const recordModules = (metro, file) =>
  wrapSerializer(metro, async (serialize, entry, preModules, graph, options) => {
    const bundle = await serialize(entry, preModules, graph, options);
    const { platform } = graph.transformOptions;
    const idOf = (path) => options.createModuleId(path, { platform, environment: "client" });
    const modules = [...modulesOf(graph)];
    const ids = Object.fromEntries(modules.map(([path]) => [path, idOf(path)]));
    writeFileSync(file, JSON.stringify({ entry, modules, ids, packageImports: packageImportsOf(graph) }));
    return bundle;
  });

module.exports = { recordModules };
