// An accounts emulator of the caller's own. The first start on a machine installs it, which can take minutes.
import { spawn } from "node:child_process";

export const emulatorKeys = { apiKey: "made-up", projectId: "demo-plinthora", appId: "" };

export async function startAuthEmulator() {
  const child = spawn(process.execPath, ["scripts/emulator/serve.mjs", "0"], {
    stdio: ["ignore", "pipe", "inherit"],
  });
  const url = await new Promise<string>((resolve, reject) => {
    child.stdout.on("data", (line) => {
      const address = /http:\/\/[\d.:]+/.exec(String(line));
      if (address) resolve(address[0]);
    });
    child.on("exit", () => reject(new Error("The accounts emulator did not start")));
  });
  const project = emulatorKeys.projectId;
  return {
    url,
    stop: () => void child.kill(),
    /** The link of the latest mail to this address. */
    async linkSentTo(email: string) {
      const answer = await fetch(`${url}/emulator/v1/projects/${project}/oobCodes`);
      const { oobCodes } = (await answer.json()) as { oobCodes: { email: string; oobLink: string }[] };
      return oobCodes.findLast((mail) => mail.email === email)!.oobLink;
    },
    disable: (localId: string) =>
      fetch(`${url}/identitytoolkit.googleapis.com/v1/projects/${project}/accounts:update`, {
        method: "POST",
        headers: { Authorization: "Bearer owner", "Content-Type": "application/json" },
        body: JSON.stringify({ localId, disableUser: true }),
      }),
  };
}

export type AuthEmulator = Awaited<ReturnType<typeof startAuthEmulator>>;
