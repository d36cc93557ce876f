// Walks the journeys in a headless browser: `node scripts/journeys.mjs [name…] [--no-build | --running]`. Builds the
// app for the browser and serves it; with --running it walks through the app that `npm start` serves. Either way each
// file gets a local backend of its own. JOURNEY picks single ones by a pattern of their name. Pictures of the
// steps go to journeys/pictures. With --measure the measurements beside the journeys run in their place.
import { spawnSync } from "node:child_process";
import { existsSync, readdirSync, statSync } from "node:fs";
import { availableParallelism } from "node:os";
import { fileURLToPath } from "node:url";
import { findBrowser } from "./findBrowser.mjs";
import { launch, startBackend } from "./processes.mjs";
import { turns } from "./running.mjs";
import { serveWeb } from "./serveWeb.mjs";

const webFolder = process.env.JOURNEY_WEB ?? "dist/web";
// The address that the build holds. The journeys' browser leads it to their own backend, on whatever port is free.
const builtBackend = `http://localhost:${process.env.BACKEND_PORT ?? 4400}`;

export const exportWeb = [
  ["node_modules/expo/bin/cli", "export", "-p", "web", "--output-dir", webFolder],
  { LOCAL_BACKEND_URL: builtBackend, EXPO_NO_DOTENV: "1", EXPO_OFFLINE: "1", CI: "1" },
];

const kind = process.argv.includes("--measure") ? ".measure.ts" : ".journey.ts";
/** A walk keeps a processor and a half busy. A measurement has the machine to itself. */
const inTurn = turns(kind === ".measure.ts" ? 1 : Math.max(Math.floor(availableParallelism() / 1.5), 1));

/** The routes are a short file and a long walk. */
const lengthOf = (file) => (file.includes("routes") ? Infinity : statSync(file).size);

const journeyFiles = (names) =>
  readdirSync("journeys")
    .filter((file) => file.endsWith(kind))
    .filter((file) => !names.length || names.some((name) => file.includes(name)))
    .map((file) => `journeys/${file}`)
    // The long ones first, so that none is left walking alone at the end.
    .sort((one, other) => lengthOf(other) - lengthOf(one));

export async function walkJourneys(names = []) {
  const web = await serveWeb(webFolder);
  try {
    return await walkThrough(web.url, names);
  } finally {
    web.close();
  }
}

async function walkThrough(appUrl, names) {
  const files = journeyFiles(names);
  if (!files.length) throw new Error(`No journey's file name holds: ${names.join(", ")}`);
  const total = await walkFiles(files, {
    APP_URL: appUrl,
    CHROMIUM_PATH: await findBrowser(),
    BUILT_BACKEND_URL: builtBackend,
  });
  console.log(`Journeys: ${total.passed} passed, ${total.failed} failed`);
  return total;
}

/**
 * Runs files of walks and counts what passes. What failed is told once more at the end. Walks of every kind take turns:
 * their waits have limits.
 */
export async function walkFiles(files, settings) {
  const counts = await Promise.all(files.map((file) => inTurn(() => walkFile(file, settings))));
  process.stdout.write(counts.map(({ failures }) => failures).join(""));
  const sum = (what) => counts.reduce((total, count) => total + count[what], 0);
  return { passed: sum("passed"), failed: sum("failed") };
}

/** With a backend of its own: the known people, the forum and the feedback board are shared by all who use one. */
async function walkFile(file, settings) {
  const backend = await startBackend(0, { JOB_SECONDS: "1.5", TAKE_EMULATOR_TOKENS: "1" });
  try {
    return await runFile(file, { ...settings, LOCAL_BACKEND_URL: backend.url });
  } finally {
    backend.process.kill();
  }
}

async function runFile(file, settings) {
  const only = process.env.JOURNEY ? [`--test-name-pattern=${process.env.JOURNEY}`] : [];
  const run = launch(["--import", "tsx", "--test", "--test-reporter=spec", ...only, file], {
    env: { ...process.env, ...settings },
    stdio: ["ignore", "pipe", "inherit"],
  });
  let printed = "";
  run.stdout.on("data", (chunk) => (printed += chunk));
  const code = await new Promise((resolve) => run.on("close", resolve));
  const [walked, failures = ""] = printed.replace(/^ℹ \w+ [\d.]+\n/gm, "").split(/^✖ failing tests:\n/m);
  process.stdout.write(walked);
  const count = (word) => Number(new RegExp(`^ℹ ${word} (\\d+)`, "m").exec(printed)?.[1] ?? 0);
  return { passed: count("pass"), failed: Math.max(count("fail"), code === 0 ? 0 : 1), failures };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const names = process.argv.slice(2).filter((word) => !word.startsWith("--"));
  if (process.argv.includes("--running")) {
    const { failed } = await walkThrough(`http://localhost:${process.env.PORT ?? 8081}`, names);
    process.exit(failed ? 1 : 0);
  }
  if (!process.argv.includes("--no-build") || !existsSync(webFolder)) {
    const [args, env] = exportWeb;
    const { status } = spawnSync(process.execPath, args, {
      stdio: "inherit",
      env: { ...process.env, ...env },
    });
    if (status !== 0) process.exit(status ?? 1);
  }
  const { failed } = await walkJourneys(names);
  process.exit(failed ? 1 : 0);
}
