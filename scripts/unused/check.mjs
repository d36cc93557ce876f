// `node scripts/unused/check.mjs`: names each file, export, package, operation and field of the state that no part of the
// app uses, tests aside, unless `kept.mjs` says why it stays. After a feature was taken out, this is the list of what
// became dead with it.
import { execFile } from "node:child_process";
import { readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { promisify } from "node:util";
import { kept } from "./kept.mjs";
import { findUnusedInStore } from "./store.mjs";

process.chdir(join(dirname(fileURLToPath(import.meta.url)), "../.."));

async function find(kinds, settings = {}) {
  const knip = ["node_modules/knip/bin/knip.js", "--config", "scripts/unused/knip.config.js"];
  const args = [...knip, "--no-exit-code", "--no-progress", "--reporter", "json", ...kinds];
  const env = { ...process.env, ...settings };
  const { stdout } = await promisify(execFile)(process.execPath, args, { maxBuffer: 1 << 26, env });
  return JSON.parse(stdout).issues;
}

/** What `core` dispatches by its name, since it cannot import the store. */
const dispatchedByName = ["setWorkspaceImageSavingLoading", "setWorkspaceImageSavingProgress"];

function actionsOf(file) {
  const [, names = ""] = /export const \{([^}]*)\} =\s+\w+\.actions;/.exec(readFileSync(file, "utf8")) ?? [];
  return names.match(/\w+/g)?.filter((name) => !dispatchedByName.includes(name)) ?? [];
}

/** A whole file by its path, an export or a field as "path name", a package by its name. */
const [code, exported, packages, ofStore] = await Promise.all([
  find(["--production", "--include", "files,exports,types"]),
  find(["--production", "--include", "exports"], { FIND_ACTIONS: "1" }),
  find(["--include", "dependencies"]),
  findUnusedInStore(),
]);
const unused = new Set([
  ...code.flatMap(({ file, files, exports, types }) =>
    files.length > 0 ? file : [...exports, ...types].map(({ name }) => `${file} ${name}`),
  ),
  ...exported.flatMap(({ file, exports }) => {
    const actions = actionsOf(file);
    return exports.filter(({ name }) => actions.includes(name)).map(({ name }) => `${file} ${name}`);
  }),
  ...packages.flatMap((issue) => [...issue.dependencies, ...issue.devDependencies].map(({ name }) => name)),
  ...ofStore,
]);
const known = new Set(
  kept.flatMap(({ files = [], exports = {}, packages: named = [] }) => [
    ...files,
    ...Object.entries(exports).flatMap(([file, names]) => names.map((name) => `${file} ${name}`)),
    ...named,
  ]),
);

const complaints = [
  ["Nothing uses these. Take them out, or say in kept.mjs why they stay:", unused, known],
  ["These are used again, or gone. Take them off the list in kept.mjs:", known, unused],
];
for (const [complaint, names, others] of complaints) {
  const surprises = [...names].filter((name) => !others.has(name));
  if (surprises.length === 0) continue;
  console.error([complaint, ...surprises.toSorted()].join("\n  "));
  process.exitCode = 1;
}
