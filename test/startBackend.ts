// The local backends of a test run. Tests stay apart because each signs in as an account of its own. The walk as Android
// has a backend to itself: it reads the forum and the feedback board, which other tests write to.
import { spawn, type ChildProcess } from "node:child_process";
import { join } from "node:path";

declare global {
  var testBackends: ChildProcess[] | undefined;
}

export default async function startBackends() {
  const given = process.env.LOCAL_BACKEND_URL;
  const [shared, ofPhone] = given ? [given, given] : await Promise.all([startBackend(), startBackend()]);
  Object.assign(process.env, { LOCAL_BACKEND_URL: shared, PHONE_BACKEND_URL: ofPhone });
}

function startBackend() {
  const backend = spawn(process.execPath, ["--import", "tsx", "backend/main.ts", "--port", "0"], {
    cwd: join(__dirname, ".."),
    stdio: ["ignore", "pipe", "inherit"],
    env: { ...process.env, JOB_SECONDS: process.env.JOB_SECONDS ?? "0.3" },
  });
  (globalThis.testBackends ??= []).push(backend);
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
