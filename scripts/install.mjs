// Installs the packages when they are not those of the lock file.
import { spawnSync } from "node:child_process";
import { lstatSync, readFileSync, rmSync } from "node:fs";

const folder = "node_modules";
const packagesOf = (lock) => JSON.parse(readFileSync(lock, "utf8")).packages;

/** By content: a new copy's or another branch's files have times that say nothing. */
function isInstalled() {
  try {
    const { "": project, ...wanted } = packagesOf("package-lock.json");
    const present = packagesOf(`${folder}/.package-lock.json`);
    return (
      Object.keys(present).every((path) => path in wanted) &&
      // What only another system needs is missing here.
      Object.entries(wanted).every(([path, { integrity, optional }]) =>
        path in present ? present[path].integrity === integrity : optional,
      )
    );
  } catch {
    return false;
  }
}

export function installPackages() {
  if (isInstalled()) return;
  if (lstatSync(folder, { throwIfNoEntry: false })?.isSymbolicLink()) {
    console.error(
      `${folder} is a link to other packages than package-lock.json names, and installing would empty what it leads to. ` +
        "Remove the link, or install there.",
    );
    process.exit(1);
  }
  console.log("Installing packages, which takes a minute or two");
  const { status } = spawnSync("npm", ["ci", "--no-audit", "--no-fund", "--loglevel=error"], {
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  if (status === 0) return;
  // Else what is left would count as installed, without the patches.
  rmSync(`${folder}/.package-lock.json`, { force: true });
  process.exit(status ?? 1);
}
