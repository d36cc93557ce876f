// Walks the Android bundle on the made-up phone of test/phone: `node scripts/phone.mjs [name…] [--no-build]`. Each file
// gets a local backend of its own, and JOURNEY picks single walks by a pattern of their name.
import { spawnSync } from "node:child_process";
import { readdirSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { walkFiles } from "./journeys.mjs";

/** Also leaves the bundle for the walks. */
export const checkBundle = ["scripts/android/checkBuilds.mjs", "bundle"];

export async function walkPhone(names = []) {
  const files = readdirSync("test/phone")
    .filter(
      (file) => file.endsWith(".walk.ts") && (!names.length || names.some((name) => file.includes(name))),
    )
    .map((file) => `test/phone/${file}`);
  return walkFiles(files, {});
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  if (!process.argv.includes("--no-build")) {
    const { status } = spawnSync(process.execPath, checkBundle, { stdio: "inherit" });
    if (status !== 0) process.exit(1);
  }
  const { failed } = await walkPhone(process.argv.slice(2).filter((word) => !word.startsWith("--")));
  process.exit(failed ? 1 : 0);
}
