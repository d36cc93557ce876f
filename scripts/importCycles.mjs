// `node scripts/importCycles.mjs`: names each ring of modules that import one another, on the phone or in the browser.
// What an `import()` fetches later counts too; an import of types alone does not.
import { readdirSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import ts from "typescript";

process.chdir(join(dirname(fileURLToPath(import.meta.url)), ".."));

const folders = ["src", "backend", "journeys", "test", "scripts", "art"];
const modules = new Map(
  folders
    .flatMap((folder) => readdirSync(folder, { recursive: true, withFileTypes: true }))
    .filter((entry) => entry.isFile() && /\.(tsx?|m?js)$/.test(entry.name))
    .map(({ parentPath, name }) => [join(parentPath, name), importsOf(join(parentPath, name))]),
);

/** The paths as the file writes them, from the project's root and mostly without their ending. */
function importsOf(file) {
  const found = [];
  const visit = (node) => {
    const { importClause: clause = node } = node;
    const names = (clause.namedBindings ?? clause.exportClause)?.elements;
    const areTypes =
      clause.isTypeOnly || (!clause.name && names?.length && names.every((name) => name.isTypeOnly));
    const isCall = ts.isCallExpression(node) && node.expression.kind === ts.SyntaxKind.ImportKeyword;
    const source = isCall ? node.arguments[0] : !areTypes && node.moduleSpecifier;
    if (source?.text) found.push(source.text);
    ts.forEachChild(node, visit);
  };
  visit(ts.createSourceFile(file, readFileSync(file, "utf8"), ts.ScriptTarget.Latest));
  return found.map((path) =>
    path.startsWith(".")
      ? join(dirname(file), path)
      : path.replace(/^@\//, "src/").replace(/^@(?=backend|test)/, ""),
  );
}

/** A browser prefers a module's twin. */
const endings = { phone: ["", ".ts", ".tsx", "/index.ts", "/index.tsx"] };
endings.browser = [...endings.phone.map((ending) => ending.replace(/(?=\.ts)/, ".web")), ...endings.phone];

function findCycles(possible) {
  const cycles = [];
  const done = new Set();
  const road = [];
  function follow(file) {
    if (road.includes(file)) return cycles.push([...road.slice(road.indexOf(file)), file].join(" → "));
    if (done.has(file)) return;
    done.add(file);
    road.push(file);
    for (const path of modules.get(file)) {
      const ending = possible.find((end) => modules.has(path + end));
      if (ending !== undefined) follow(path + ending);
    }
    road.pop();
  }
  for (const file of modules.keys()) follow(file);
  return cycles;
}

const cycles = new Set(Object.values(endings).flatMap(findCycles));
for (const cycle of cycles) console.error(cycle);
process.exitCode = cycles.size ? 1 : 0;
