// `npm run check`: whether a change is sound, as far as it shows without running the app. `npm test` checks the same.
import { mkdirSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { installPackages } from "./install.mjs";
import { check, finish, inParallel, patient } from "./running.mjs";

/**
 * With no warnings allowed, a single one fails the check.
 */
const lint = [".", "--max-warnings=0", "--concurrency=auto", "--cache", "--cache-location", ".cache/eslint"];
/**
 * Ends on an option that wants a path: whoever spreads this list must put a file name next. The
 * two type checks name different ones, so that neither overwrites the other's saved state.
 */
const types = ["node_modules/typescript/bin/tsc", "--noEmit", "--incremental", "--tsBuildInfoFile"];
const format = ["--check", "--log-level=warn", "."];

export const soundness = [
  check("lint", ["node_modules/eslint/bin/eslint.js", ...lint], patient),
  check("types", [...types, ".cache/types"], patient),
  check("format", ["node_modules/prettier/bin/prettier.cjs", ...format], patient),
  check("types of the browser build", [...types, ".cache/types-web", "-p", "tsconfig.web.json"], patient),
  check("no import cycles", ["scripts/importCycles.mjs"], patient),
  check("nothing unused", ["scripts/unused/check.mjs"], patient),
];

// An import of `soundness` alone runs nothing.
if (process.argv[1] === fileURLToPath(import.meta.url)) {
  // The checks' paths start from the project's root.
  process.chdir(join(dirname(fileURLToPath(import.meta.url)), ".."));
  // Must come first, since the checks run tools from node_modules.
  installPackages();
  mkdirSync(".cache", { recursive: true });
  await inParallel(soundness);
  finish();
}
