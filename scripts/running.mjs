// Runs checks side by side, prints a line for each, and counts: each check that is not a set of tests counts as one.
import { availableParallelism, constants, setPriority } from "node:os";
import { launch } from "./processes.mjs";

const start = Date.now();
const total = { passed: 0, failed: 0 };
const secondsSince = (time) => `${((Date.now() - time) / 1000).toFixed(0)} s`;

// A developer's `.env` may name real services: no check reads it.
export const offline = { EXPO_NO_DOTENV: "1", EXPO_OFFLINE: "1", CI: "1", EXPO_NO_TELEMETRY: "1" };
/** For a check without a time limit: it gets what the others leave of the processors. */
export const patient = { env: offline, priority: constants.priority.PRIORITY_LOW };

/** Runs a command and keeps what it prints. */
export function run(args, { env, priority } = {}) {
  return new Promise((resolve) => {
    const child = launch(args, { env: { ...process.env, ...env }, stdio: ["ignore", "pipe", "pipe"] });
    if (priority) setPriority(child.pid, priority);
    let printed = "";
    for (const stream of [child.stdout, child.stderr]) stream.on("data", (chunk) => (printed += chunk));
    child.on("close", (code) => resolve({ passed: code === 0, printed }));
  });
}

export function report(name, since, { passed, failed }, printed) {
  total.passed += passed;
  total.failed += failed;
  console.log(`${failed ? "FAILED" : "ok"}  ${name}  (${secondsSince(since)})`);
  if (failed && printed) console.log(printed);
}

export const check = (name, args, options) => async () => {
  const since = Date.now();
  const { passed, printed } = await run(args, options);
  report(name, since, passed ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 }, printed);
  return passed;
};

/** Gives the function that starts a task once fewer than so many of its tasks run. */
export function turns(atOnce) {
  let free = atOnce;
  const waiting = [];
  return async (task) => {
    if (free) free--;
    else await new Promise((start) => waiting.push(start));
    try {
      return await task();
    } finally {
      const next = waiting.shift();
      if (next) next();
      else free++;
    }
  };
}

/** Runs the tasks in their order, a few at a time: most of them keep several processors busy by themselves. */
export function inParallel(tasks) {
  const inTurn = turns(Math.min(Math.max(Math.floor(availableParallelism() / 2), 1), 4));
  return Promise.all(tasks.map(inTurn));
}

export function finish() {
  console.log(`Took ${secondsSince(start)}`);
  console.log(`${total.passed} passed, ${total.failed} failed`);
  process.exit(total.failed ? 1 : 0);
}
