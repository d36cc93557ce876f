// The one way out of the app by an address. The caller names the schemes that it means; any other is refused, since an
// address may come from other people's text.
import { Linking } from "react-native";
import { logger } from "@/core/logger";
import { showDialog, type DialogOptions } from "@/core/overlays";
import { incomingLinks } from "./incomingLinks";
import { scheme as ownScheme } from "./incomingLinks/types";

export const WEB_SCHEMES = ["https", "http"] as const;

const cannotOpen: DialogOptions = {
  title: "Cannot Open Link",
  message: "No app on this device can open this link.",
};

const refused: DialogOptions = {
  title: "Cannot Open Link",
  message: "Plinthora does not open this kind of link.",
};

export function hasScheme(address: string, schemes: readonly string[]) {
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(address.trim())?.[1];
  return scheme !== undefined && schemes.includes(scheme.toLowerCase());
}

type LinkOptions = {
  /** What the user is told when nothing can open it; null for a caller that has another way to try. */
  unavailable?: DialogOptions | null;
};

/** Resolves with whether the link was opened, and never rejects. */
export async function openLink(
  address: string,
  schemes: readonly string[],
  { unavailable = cannotOpen }: LinkOptions = {},
) {
  if (!hasScheme(address, schemes)) {
    showDialog(refused);
    return false;
  }
  // A browser knows no app for it, and on a phone another app may claim it too.
  if (address.trim().startsWith(ownScheme)) {
    incomingLinks.receive(address.trim());
    return true;
  }
  try {
    // Not `canOpenURL` first: from Android 11 on it denies every scheme that the manifest does not list.
    await Linking.openURL(address.trim());
    return true;
  } catch {
    // The platform's message repeats the address, which may be private.
    logger.warn("Nothing opened a link");
    if (unavailable) showDialog(unavailable);
    return false;
  }
}
