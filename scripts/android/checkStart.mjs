// Android has all its code in one bundle, so what counts is what runs. This lists every module that the entry reaches
// without an `import()`, and fails when one of notAtStart.js is among them. The `import()`s that a start makes are
// watched by test/phone/mainRoad.walk.ts.
import assert from "node:assert/strict";
import { writeFileSync } from "node:fs";
import { relative } from "node:path";
import { reachedFrom } from "../bundling/moduleGraph.js";
import { notAtStart, objectionTo } from "./notAtStart.js";

const named = (path) => relative(".", path);

export function checkStart({ entry, modules }, listFile) {
  const start = reachedFrom(entry, new Map(modules));
  writeFileSync(listFile, `${[...start.keys()].map(named).sort().join("\n")}\n`);
  console.log(`The start can evaluate ${start.size} of ${modules.length} modules: see ${listFile}`);

  // A row that has lost its modules to a new name would pass for ever.
  const inBundle = new Set(modules.map(([path]) => objectionTo(path)));
  for (const [what] of notAtStart) assert.ok(inBundle.has(what), `Nothing in the bundle is ${what}`);

  const wayTo = (path) => (path ? [...wayTo(start.get(path)), named(path)] : []);
  const faults = [...start]
    .filter(([path, importer]) => objectionTo(path) && !objectionTo(importer))
    .map(([path]) => `The start evaluates ${objectionTo(path)}: ${wayTo(path).join(" → ")}`);
  if (faults.length > 0) assert.fail(faults.join("\n"));
}
