// Walks the journeys in a headless browser: `node scripts/journeys.mjs [name…] [--no-build | --running]`. Builds the
// app for the browser, starts a local backend of its own and serves both; with --running it walks through the app that
// `npm start` serves. Pictures of the steps go to journeys/pictures.
import { spawnSync } from "node:child_process";
import { readdirSync, existsSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { findBrowser } from "./findBrowser.mjs";
import { launch, requirePort, startBackend } from "./processes.mjs";
import { serveWeb } from "./serveWeb.mjs";

// A fixed port, because the build holds the backend's address.
const backendPort = process.env.JOURNEY_BACKEND_PORT ?? "4390";
const journeyBackend = `http://localhost:${backendPort}`;
const webFolder = process.env.JOURNEY_WEB ?? "dist/web";

export const exportWeb = [
  ["node_modules/expo/bin/cli", "export", "-p", "web", "--output-dir", webFolder],
  { LOCAL_BACKEND_URL: journeyBackend, EXPO_OFFLINE: "1", CI: "1" },
];

export const requireJourneyPort = () => requirePort(backendPort, "JOURNEY_BACKEND_PORT");

const journeyFiles = (names) =>
  readdirSync("journeys")
    .filter((file) => file.endsWith(".journey.ts"))
    .filter((file) => !names.length || names.some((name) => file.includes(name)))
    .map((file) => `journeys/${file}`);

export async function walkJourneys(names = []) {
  const files = journeyFiles(names);
  const backend = await startBackend(backendPort, { JOB_SECONDS: "1.5" });
  const web = await serveWeb(webFolder);
  try {
    return await runFiles(files, { APP_URL: web.url, LOCAL_BACKEND_URL: journeyBackend });
  } finally {
    backend.kill();
    web.close();
  }
}

async function runFiles(files, addresses) {
  const env = { ...process.env, ...addresses, CHROMIUM_PATH: await findBrowser() };
  const run = launch(
    ["--import", "tsx", "--test", "--test-reporter=spec", "--test-concurrency=4", ...files],
    {
      env,
      stdio: ["ignore", "pipe", "inherit"],
    },
  );
  let printed = "";
  run.stdout.on("data", (chunk) => {
    printed += chunk;
    process.stdout.write(chunk);
  });
  const code = await new Promise((resolve) => run.on("exit", resolve));
  const count = (word) => Number(new RegExp(`^ℹ ${word} (\\d+)`, "m").exec(printed)?.[1] ?? 0);
  return { passed: count("pass"), failed: Math.max(count("fail"), code === 0 ? 0 : 1) };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const names = process.argv.slice(2).filter((word) => !word.startsWith("--"));
  if (process.argv.includes("--running")) {
    const { failed } = await runFiles(journeyFiles(names), {});
    process.exit(failed ? 1 : 0);
  }
  await requireJourneyPort();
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
