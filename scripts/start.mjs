// `npm start`: installs what is missing, starts the local backend and the browser build, and prints the address.
// PORT and BACKEND_PORT name other ports; they and every other setting may stand in a file `.env`.
import { existsSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { installPackages } from "./install.mjs";
import { launch, requirePort, startBackend } from "./processes.mjs";

process.chdir(join(dirname(fileURLToPath(import.meta.url)), ".."));
// What the shell has set comes first.
if (existsSync(".env")) process.loadEnvFile(".env");

const webPort = process.env.PORT || "8081";
const backendPort = process.env.BACKEND_PORT || "4400";
const appUrl = `http://localhost:${webPort}`;
const backendUrl = process.env.LOCAL_BACKEND_URL || `http://localhost:${backendPort}`;

await requirePort(webPort, "PORT");
await requirePort(backendPort, "BACKEND_PORT");
installPackages();

const backend = await startBackend(
  backendPort,
  process.env.FIREBASE_AUTH_EMULATOR_URL ? { TAKE_EMULATOR_TOKENS: "1" } : {},
);
const web = launch(["node_modules/expo/bin/cli", "start", "--web", "--port", webPort], {
  stdio: ["ignore", "pipe", "inherit"],
  env: {
    ...process.env,
    BROWSER: "none",
    EXPO_NO_TELEMETRY: "1",
    EXPO_OFFLINE: process.env.EXPO_OFFLINE ?? "1",
  },
});
// What the build tool says while it starts is worth reading only when it fails.
let printed = "";
const keep = (chunk) => (printed += chunk);
web.stdout.on("data", keep);
for (const child of [backend.process, web]) {
  child.once("exit", (code) => {
    process.stdout.write(printed);
    process.exit(code ?? 1);
  });
}
await new Promise((resolve) => web.stdout.on("data", () => printed.includes("Waiting on") && resolve()));
web.stdout.off("data", keep).pipe(process.stdout);
printed = "";

// The first build takes a while: it is made now, not while the user looks at an empty page.
console.log("Building the app");
const page = await (await fetch(appUrl)).text();
const script = /<script src="([^"]+)"/.exec(page)?.[1];
if (script) await (await fetch(new URL(script.replaceAll("&amp;", "&"), appUrl))).arrayBuffer();
console.log(`
Plinthora is at        ${appUrl}
Sent sign-in e-mails   ${backendUrl}/accounts/outbox
`);
