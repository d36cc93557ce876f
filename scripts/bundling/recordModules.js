const { writeFileSync } = require("node:fs");
const { modulesOf, wrapSerializer } = require("./moduleGraph");

/** Each import of a package, as its name and the file that it led to. */
const packageImportsOf = ({ dependencies }) =>
  [...dependencies.values()]
    .flatMap((module) => [...module.dependencies.values()])
    .filter(({ data, absolutePath }) => !data.name.startsWith(".") && absolutePath?.includes("node_modules"))
    .map(({ data, absolutePath }) => [data.name, absolutePath]);

/** Has each bundle leave its graph in `file`, for the checks in scripts/android. */
const recordModules = (metro, file) =>
  wrapSerializer(metro, (serialize, entry, preModules, graph, options) => {
    writeFileSync(
      file,
      JSON.stringify({ entry, modules: [...modulesOf(graph)], packageImports: packageImportsOf(graph) }),
    );
    return serialize(entry, preModules, graph, options);
  });

module.exports = { recordModules };
