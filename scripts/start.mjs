// `npm start`: installs what is missing, starts the local backend and the browser build, and prints the address.
import { spawn } from "node:child_process";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { installPackages } from "./install.mjs";

process.chdir(join(dirname(fileURLToPath(import.meta.url)), ".."));
installPackages();

const backendPort = process.env.BACKEND_PORT ?? "4400";
const webPort = process.env.PORT ?? "8081";
const env = {
  ...process.env,
  LOCAL_BACKEND_URL: process.env.LOCAL_BACKEND_URL ?? `http://localhost:${backendPort}`,
  EXPO_NO_TELEMETRY: "1",
  BROWSER: "none",
};
const run = (args, stdio) => spawn(process.execPath, args, { env, stdio });

const backend = run(["--import", "tsx", "backend/main.ts", "--port", backendPort], "inherit");
const web = run(
  ["node_modules/expo/bin/cli", "start", "--web", "--port", webPort],
  ["inherit", "pipe", "inherit"],
);

let announced = false;
web.stdout.on("data", (chunk) => {
  process.stdout.write(chunk);
  if (announced || !/Waiting on|Bundled|Logs for/.test(chunk)) return;
  announced = true;
  console.log(
    `\nPlinthora is at http://localhost:${webPort}  (the local backend: ${env.LOCAL_BACKEND_URL})\n`,
  );
});

const stop = () => [backend, web].forEach((child) => child.kill());
for (const child of [backend, web]) child.on("exit", (code) => (stop(), process.exit(code ?? 0)));
process.on("SIGINT", stop);
process.on("SIGTERM", stop);
