// The browser that the journeys drive: one named in CHROMIUM_PATH, one found on the machine, else Debian's package
// where this may install it, else the test tool's own download.
import { spawnSync } from "node:child_process";
import { existsSync } from "node:fs";
import { createRequire } from "node:module";
import { delimiter, join } from "node:path";

const names = [
  // Without the windows of a whole browser, a walk takes a sixth less work.
  "chromium-headless-shell",
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
  "microsoft-edge",
  "chrome",
];
const places = [
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
  "C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe",
];

function onThisMachine() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? "").split(delimiter);
  return [...names.flatMap((name) => folders.map((folder) => join(folder, name))), ...places].find(
    existsSync,
  );
}

const run = (command, args) => spawnSync(command, args, { stdio: "inherit" }).status === 0;

export async function findBrowser() {
  const found = onThisMachine();
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync("/usr/bin/apt-get")) {
    console.log("Installing Debian's chromium for the browser journeys");
    run("apt-get", ["update", "-q"]);
    run("apt-get", [
      "install",
      "-y",
      "-q",
      "--no-install-recommends",
      "chromium-headless-shell",
      "fonts-noto-color-emoji",
    ]);
    const installed = onThisMachine();
    if (installed) return installed;
  }
  const require = createRequire(import.meta.url);
  const { chromium } = await import("playwright-core");
  if (!existsSync(chromium.executablePath())) {
    console.log("Downloading a browser for the journeys");
    run(process.execPath, [join(require.resolve("playwright-core"), "..", "cli.js"), "install", "chromium"]);
  }
  if (existsSync(chromium.executablePath())) return chromium.executablePath();
  throw new Error("No browser for the journeys: install Chromium or Chrome, or name one in CHROMIUM_PATH.");
}
