// `npm test`: everything that must hold, side by side, and one line of counts at the end. Each check that is not a
// set of tests counts as one.
import { mkdirSync, readFileSync, rmSync } from "node:fs";
import { availableParallelism, constants, setPriority } from "node:os";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { installPackages } from "./install.mjs";
import { launch } from "./processes.mjs";

process.chdir(join(dirname(fileURLToPath(import.meta.url)), ".."));
installPackages();
const { findBrowser } = await import("./findBrowser.mjs");
const { exportWeb, walkJourneys } = await import("./journeys.mjs");
const { checkBundle, walkPhone } = await import("./phone.mjs");

const start = Date.now();
const total = { passed: 0, failed: 0 };
const secondsSince = (time) => `${((Date.now() - time) / 1000).toFixed(0)} s`;

/** Runs a command and keeps what it prints. */
function run(args, { env, priority } = {}) {
  return new Promise((resolve) => {
    const child = launch(args, { env: { ...process.env, ...env }, stdio: ["ignore", "pipe", "pipe"] });
    if (priority) setPriority(child.pid, priority);
    let printed = "";
    for (const stream of [child.stdout, child.stderr]) stream.on("data", (chunk) => (printed += chunk));
    child.on("close", (code) => resolve({ passed: code === 0, printed }));
  });
}

function report(name, since, { passed, failed }, printed) {
  total.passed += passed;
  total.failed += failed;
  console.log(`${failed ? "FAILED" : "ok"}  ${name}  (${secondsSince(since)})`);
  if (failed && printed) console.log(printed);
}

const check = (name, args, options) => async () => {
  const since = Date.now();
  const { passed, printed } = await run(args, options);
  report(name, since, passed ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 }, printed);
  return passed;
};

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

/** Runs the tasks in their order, a few at a time: most of them keep several processors busy by themselves. */
async function inParallel(tasks) {
  const waiting = [...tasks];
  const worker = async () => {
    for (let task = waiting.shift(); task; task = waiting.shift()) await task();
  };
  await Promise.all(Array.from({ length: Math.min(Math.max(availableParallelism() / 2, 1), 4) }, worker));
}

mkdirSync(".cache", { recursive: true });
const tsc = ["node_modules/typescript/bin/tsc", "--noEmit", "--incremental", "--tsBuildInfoFile"];
// A developer's `.env` may name real services: no check reads it.
const offline = { EXPO_NO_DOTENV: "1", EXPO_OFFLINE: "1", CI: "1", EXPO_NO_TELEMETRY: "1" };
const [webArgs, webEnv] = exportWeb;

// Tests and journeys have time limits. The other checks have none, and get what those leave of the processors.
const patient = { env: offline, priority: constants.priority.PRIORITY_LOW };
const checks = inParallel([
  async () => {
    if (await check("Android bundle", checkBundle, patient)()) await walks("walks on the phone", walkPhone);
  },
  check(
    "lint",
    [
      "node_modules/eslint/bin/eslint.js",
      ...[".", "--max-warnings=0", "--cache", "--cache-location", ".cache/eslint"],
    ],
    patient,
  ),
  check("types", [...tsc, ".cache/types"], patient),
  check("format", ["node_modules/prettier/bin/prettier.cjs", "--check", "--log-level=warn", "."], patient),
  check("types of the browser build", [...tsc, ".cache/types-web", "-p", "tsconfig.web.json"], patient),
  check("Android projects", ["scripts/android/checkBuilds.mjs", "project"], patient),
]);

await Promise.all([check("browser build", webArgs, { env: { ...offline, ...webEnv } })(), unitTests()]);

await walks("browser journeys", () => findBrowser().then(() => walkJourneys()));
await checks;

console.log(`Took ${secondsSince(start)}`);
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);
