// Command: npx tsx backend/main.ts --port 4400
import { parseArgs } from "node:util";
import { startBackend } from "./server";

const { values } = parseArgs({ options: { port: { type: "string", default: "4400" } } });

startBackend({ port: Number(values.port) }).then(
  ({ url }) => console.log(`Local backend on ${url}, sent e-mails on ${url}/accounts/outbox`),
  (error) => {
    console.error(error.message);
    process.exitCode = 1;
  },
);
