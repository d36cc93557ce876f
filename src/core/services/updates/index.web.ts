// A browser loads the newest scripts with the page, so there is nothing to install. The local backend plays the update
// service all the same, which lets every strategy be tried where the app is developed.
import { createClient } from "@/core/api/createClient";
import { identityHeaders } from "@/core/api/requestHeaders";
import { config } from "@/core/config";
import type { UpdateCheck, Updates } from "./types";

const service = createClient(`${config.localBackend}/updates`, { headers: [identityHeaders] });

export const updates: Updates = {
  isEnabled: true,
  channel: "local",
  isEmbeddedLaunch: true,
  check: async () => (await service.get<UpdateCheck>("latest", { expect: { isAvailable: "boolean" } })).data,
  download: async () => {
    await service.post("download");
  },
  restart: async () => location.reload(),
};
