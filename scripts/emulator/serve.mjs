// Firebase's accounts emulator: `node scripts/emulator/serve.mjs [port]` installs it when it is missing and prints its
// address. It needs neither Java nor a network.
import { execSync } from "node:child_process";
import { createHash } from "node:crypto";
import { cpSync, existsSync, mkdirSync, mkdtempSync, readFileSync, renameSync, rmSync } from "node:fs";
import { createRequire } from "node:module";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
// Ends this process with the one that started it.
import "../processes.mjs";

const here = dirname(fileURLToPath(import.meta.url));
const cache = join(here, "../../.cache");
const version = createHash("sha256")
  .update(readFileSync(join(here, "package-lock.json")))
  .digest("hex");
const installed = join(cache, `emulator-${version.slice(0, 12)}`);

// Tests may ask for it side by side: each installs apart, and the first to finish gives its folder the name.
if (!existsSync(installed)) {
  mkdirSync(cache, { recursive: true });
  const folder = mkdtempSync(`${installed}-`);
  try {
    for (const file of ["package.json", "package-lock.json"]) cpSync(join(here, file), join(folder, file));
    execSync("npm ci --ignore-scripts --omit=optional --no-audit --no-fund --loglevel=error", {
      cwd: folder,
      stdio: ["ignore", "ignore", "inherit"],
    });
    if (!existsSync(installed)) renameSync(folder, installed);
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

// The server itself, not the `firebase` command: that one takes three fixed ports and looks for news on the network.
const require = createRequire(join(installed, "package.json"));
const part = (name) => require(`firebase-tools/lib/emulator/auth/${name}`);

// The emulator is kinder than the service, in two ways that the app must not rely on. A new project tells nobody
// which addresses have an account,
const project = new (part("state").AgentProjectState)("demo-plinthora");
project.enableImprovedEmailPrivacy = true;

// and a token of Apple's serves once, also when it was refused.
const { accounts } = part("operations").authOperations.identitytoolkit;
const { signInWithIdp } = accounts;
const spent = new Set();
accounts.signInWithIdp = (state, request) => {
  const sent = new URLSearchParams(request.postBody);
  const token = sent.get("providerId") === "apple.com" && sent.get("id_token");
  if (spent.has(token))
    throw new (part("errors").BadRequestError)(
      "MISSING_OR_INVALID_NONCE : Duplicate credential received. Please try again with a new credential.",
    );
  if (token) spent.add(token);
  return signInWithIdp(state, request);
};

const app = await part("server").createApp(
  project.projectId,
  undefined,
  new Map([[project.projectId, project]]),
);
const server = app.listen(Number(process.argv[2] ?? 9099), "127.0.0.1", () =>
  console.log(`Accounts emulator on http://127.0.0.1:${server.address().port}`),
);
// A busy client does not notice that an idle connection was closed, and loses its next request on it.
server.keepAliveTimeout = 0;
