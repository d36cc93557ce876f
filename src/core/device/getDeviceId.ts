import { newUUID } from "@/core/utils/newUUID";
import { text } from "./deviceFlag";

const deviceId = text("deviceId");

/** Made at the first asking, and kept until the app's data is cleared. */
export async function getDeviceId() {
  const stored = await deviceId.get();
  if (stored) return stored;
  const made = newUUID();
  await deviceId.set(made);
  return made;
}
