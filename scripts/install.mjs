// Installs the packages when they are missing or older than the lock file.
import { spawnSync } from "node:child_process";
import { statSync } from "node:fs";

const time = (path) => {
  try {
    return statSync(path).mtimeMs;
  } catch {
    return 0;
  }
};

export function installPackages() {
  if (time("node_modules/.package-lock.json") >= time("package-lock.json")) return;
  console.log("Installing packages, which takes a minute or two");
  const { status } = spawnSync("npm", ["ci", "--no-audit", "--no-fund", "--loglevel=error"], {
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  if (status !== 0) process.exit(status ?? 1);
}
