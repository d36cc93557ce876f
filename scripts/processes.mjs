// Node processes that end with this one, and the ports they are given.
import { spawn } from "node:child_process";
import { createServer } from "node:net";

const running = new Set();

export function launch(args, options) {
  const child = spawn(process.execPath, args, options);
  running.add(child);
  child.once("exit", () => running.delete(child));
  return child;
}

process.on("exit", () => running.forEach((child) => child.kill()));
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) process.on(signal, () => process.exit(1));
// npm passes a signal on to its shell only, which leaves what ran in it behind.
const parent = process.ppid;
setInterval(() => process.ppid === parent || process.exit(1), 1000).unref();

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once("error", () => resolve(false));
    probe.listen(port, () => probe.close(() => resolve(true)));
  });

/** Ends the run with a message when something else holds the port. `setting` is the variable that names another. */
export async function requirePort(port, setting) {
  if (await isFree(port)) return;
  console.error(`Port ${port} is in use. Stop what holds it, or name another one in ${setting}.`);
  process.exit(1);
}

/** Starts the local backend (port 0 takes a free one) and resolves once it answers. */
export async function startBackend(port, env = {}) {
  const backend = launch(["--import", "tsx", "backend/main.ts", "--port", String(port)], {
    stdio: ["ignore", "pipe", "inherit"],
    env: { ...process.env, ...env },
  });
  const greeting = await new Promise((resolve, reject) => {
    backend.stdout.once("data", resolve);
    backend.once("exit", () => reject(new Error("The local backend did not start")));
  });
  return { process: backend, url: /http:\/\/localhost:\d+/.exec(String(greeting))[0] };
}
