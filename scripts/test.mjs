// `npm test`: everything that must hold, fastest first, and one line of counts at the end. Each check that is not a
// set of tests counts as one.
import { spawn } from "node:child_process";
import { readFileSync, rmSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { installPackages } from "./install.mjs";

process.chdir(join(dirname(fileURLToPath(import.meta.url)), ".."));
installPackages();
const { exportWeb, walkJourneys } = await import("./journeys.mjs");

const total = { passed: 0, failed: 0 };
const seconds = (since) => `${((Date.now() - since) / 1000).toFixed(0)} s`;

/** Runs a command and shows what it printed only when it failed. */
function run(args, env = {}) {
  return new Promise((resolve) => {
    const child = spawn(process.execPath, args, {
      env: { ...process.env, ...env },
      stdio: ["ignore", "pipe", "pipe"],
    });
    let printed = "";
    for (const stream of [child.stdout, child.stderr]) stream.on("data", (chunk) => (printed += chunk));
    child.on("exit", (code) => resolve({ passed: code === 0, printed }));
  });
}

async function check(name, args, env) {
  const start = Date.now();
  const { passed, printed } = await run(args, env);
  total[passed ? "passed" : "failed"] += 1;
  console.log(`${passed ? "ok" : "FAILED"}  ${name}  (${seconds(start)})`);
  if (!passed) console.log(printed);
  return passed;
}

async function unitTests() {
  const start = Date.now();
  const report = ".cache/jest.json";
  rmSync(report, { force: true });
  const { passed, printed } = await run([
    "node_modules/jest/bin/jest.js",
    "--json",
    `--outputFile=${report}`,
  ]);
  const { numPassedTests = 0, numFailedTests = 0, numRuntimeErrorTestSuites = 0 } = readReport(report);
  total.passed += numPassedTests;
  total.failed += Math.max(numFailedTests + numRuntimeErrorTestSuites, passed ? 0 : 1);
  console.log(`${passed ? "ok" : "FAILED"}  ${numPassedTests} unit and store tests  (${seconds(start)})`);
  if (!passed) console.log(printed.replace(/^\{"numFailedTestSuites.*$/m, ""));
}

function readReport(file) {
  try {
    return JSON.parse(readFileSync(file, "utf8"));
  } catch {
    return {};
  }
}

const expo = "node_modules/expo/bin/cli";
const offline = { EXPO_OFFLINE: "1", CI: "1", EXPO_NO_TELEMETRY: "1" };

await Promise.all([
  check("types", ["node_modules/typescript/bin/tsc", "--noEmit"]),
  check("types of the browser build", [
    "node_modules/typescript/bin/tsc",
    "--noEmit",
    "-p",
    "tsconfig.web.json",
  ]),
  check("lint", [
    "node_modules/eslint/bin/eslint.js",
    ".",
    "--max-warnings=0",
    "--cache",
    "--cache-location",
    ".cache/eslint",
  ]),
]);
await unitTests();
await check("Android bundle", [expo, "export", "-p", "android", "--output-dir", "dist/android"], offline);
await check("Android project", [expo, "prebuild", "-p", "android", "--no-install", "--clean"], offline);
const [webArgs, webEnv] = exportWeb;
if (await check("browser build", webArgs, { ...offline, ...webEnv })) {
  const start = Date.now();
  const { passed, failed } = await walkJourneys();
  total.passed += passed;
  total.failed += failed;
  console.log(`${failed ? "FAILED" : "ok"}  ${passed} browser journeys  (${seconds(start)})`);
}

console.log(`${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);
