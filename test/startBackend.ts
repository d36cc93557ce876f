// The local backend of a test run. Tests stay apart because each signs in as an account of its own.
import { spawn, type ChildProcess } from "node:child_process";
import { join } from "node:path";

declare global {
  var testBackend: ChildProcess | undefined;
}

export default async function startBackend() {
  process.env.LOCAL_BACKEND_URL ??= await launchBackend();
}

function launchBackend() {
  const backend = spawn(process.execPath, ["--import", "tsx", "backend/main.ts", "--port", "0"], {
    cwd: join(__dirname, ".."),
    stdio: ["ignore", "pipe", "inherit"],
    env: { ...process.env, JOB_SECONDS: process.env.JOB_SECONDS ?? "0.3", TAKE_EMULATOR_TOKENS: "1" },
  });
  globalThis.testBackend = backend;
  // A run that breaks off never reaches its teardown.
  process.on("exit", () => backend.kill());
  return new Promise<string>((resolve, reject) => {
    let printed = "";
    backend.stdout.on("data", (chunk: Buffer) => {
      printed += chunk.toString();
      const url = /http:\/\/localhost:\d+/.exec(printed)?.[0];
      if (url) resolve(url);
    });
    backend.on("exit", (code) =>
      reject(new Error(`The local backend ended with ${code} before it listened`)),
    );
  });
}
