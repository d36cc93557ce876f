// `npm test`: everything that must hold, side by side, and one line of counts at the end.
import { mkdirSync, readFileSync, rmSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { soundness } from "./check.mjs";
import { installPackages } from "./install.mjs";
import { check, finish, inParallel, offline, patient, report, run } from "./running.mjs";

process.chdir(join(dirname(fileURLToPath(import.meta.url)), ".."));
installPackages();
const { findBrowser } = await import("./findBrowser.mjs");
const { exportWeb, walkJourneys } = await import("./journeys.mjs");
const { checkBundle, walkPhone } = await import("./phone.mjs");

async function walks(kind, walk) {
  const since = Date.now();
  const walked = await walk().catch((error) => ({ passed: 0, failed: 1, error }));
  report(`${walked.passed} ${kind}`, since, walked, walked.error?.message);
}

async function unitTests() {
  const since = Date.now();
  const file = ".cache/jest.json";
  rmSync(file, { force: true });
  const { passed, printed } = await run(["node_modules/jest/bin/jest.js", "--json", `--outputFile=${file}`]);
  const { numPassedTests = 0, numFailedTests = 0, numRuntimeErrorTestSuites = 0 } = readReport(file);
  const failed = Math.max(numFailedTests + numRuntimeErrorTestSuites, passed ? 0 : 1);
  const readable = printed.replace(/^\{"numFailedTestSuites.*$/m, "");
  report(`${numPassedTests} unit and store tests`, since, { passed: numPassedTests, failed }, readable);
}

function readReport(file) {
  try {
    return JSON.parse(readFileSync(file, "utf8"));
  } catch {
    return {};
  }
}

mkdirSync(".cache", { recursive: true });
const [webArgs, webEnv] = exportWeb;

// Tests and journeys have time limits. The other checks wait for them.
const checks = inParallel([
  async () => {
    if (await check("Android bundle", checkBundle, patient)()) await walks("walks on the phone", walkPhone);
  },
  ...soundness,
  check("Android projects", ["scripts/android/checkBuilds.mjs", "project"], patient),
]);

await Promise.all([check("browser build", webArgs, { env: { ...offline, ...webEnv } })(), unitTests()]);

await walks("browser journeys", () => findBrowser().then(() => walkJourneys()));
await checks;
finish();
