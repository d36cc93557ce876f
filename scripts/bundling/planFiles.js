// Which module goes into which file of the web export, so that an `import()` loads what it needs and nothing else.
const { basename, dirname, extname } = require("node:path");
const { reachedFrom } = require("./moduleGraph");

/** Less code than this is cheaper to send twice than to ask for by itself. A module defined again is ignored. */
const worthAFile = 10_000;

/**
 * Answers with the paths that the page loads, and with the other files.
 * Each has a `name`, its `paths`, and the targets of `import()` that it is `neededBy`.
 */
function planFiles(entry, modules) {
  const start = reachedFrom(entry, modules);
  const beyondStart = (root) =>
    new Set([...reachedFrom(root, modules).keys()].filter((path) => !start.has(path)));
  const targets = [...new Set([...modules.values()].flatMap(({ lazyImports }) => lazyImports))].map(
    (path) => ({ path, needs: beyondStart(path) }),
  );

  // Modules that the same targets need travel together.
  const groups = new Map();
  for (const [path, { size }] of modules) {
    const neededBy = targets.filter(({ needs }) => needs.has(path)).map((target) => target.path);
    const key = neededBy.join();
    if (!groups.has(key)) groups.set(key, { name: "shared", paths: [], neededBy, size: 0 });
    groups.get(key).paths.push(path);
    groups.get(key).size += size;
  }
  const shared = [...groups.values()].filter(
    ({ neededBy, size }) => neededBy.length > 1 && size >= worthAFile,
  );
  const inShared = new Set(shared.flatMap(({ paths }) => paths));
  const own = targets.map(({ path, needs }) => ({
    name: nameOf(path),
    paths: [...needs].filter((needed) => !inShared.has(needed)),
    neededBy: [path],
  }));
  return { start: [...start.keys()], files: [...shared, ...own].filter(({ paths }) => paths.length > 0) };
}

function nameOf(path) {
  const name = basename(path, extname(path));
  return /^index\b/.test(name) ? basename(dirname(path)) : name;
}

module.exports = { planFiles };
