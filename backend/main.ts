// Command: npx tsx backend/main.ts --port 4400
import { parseArgs } from "node:util";
import { seedKnownPeople } from "./seed";
import { startBackend } from "./server";

async function start() {
  const { values } = parseArgs({ options: { port: { type: "string", default: "4400" } } });
  // Awaited before the server starts, so the first request already finds these people.
  await seedKnownPeople();
  const url = await startBackend(Number(values.port));
  console.log(`Local backend on ${url}, sent e-mails on ${url}/accounts/outbox`);
}

start().catch((error: Error) => {
  // Setting the exit code, rather than exiting at once, lets the message be written out.
  console.error(error.message);
  process.exitCode = 1;
});
