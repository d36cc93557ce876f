// Opening mail apps and messengers by their own address schemes.
import { openApplication } from "expo-intent-launcher";
import { openLink } from "./openLink";

const openMailApp = (scheme: string, name: string) =>
  openLink(`${scheme}://`, [scheme], { unavailable: { title: `${name} app is not installed` } });

/** On Android Gmail answers to no scheme of its own: it is started by its package's name. */
export async function openGmail() {
  try {
    openApplication("com.google.android.gm");
  } catch {
    await openMailApp("googlegmail", "Gmail");
  }
}

export const openHotMail = () => openMailApp("ms-outlook", "Hotmail");

const share = (scheme: string, rest: string, message: string) =>
  openLink(`${scheme}:${rest}`, [scheme], { unavailable: { title: "Error", message } });

const shareWith = (scheme: string, path: string, name: string) => (text: string) =>
  share(scheme, `//${path}?text=${encodeURIComponent(text)}`, `${name} is not installed on this device`);

export const shareOnWhatsApp = shareWith("whatsapp", "send", "WhatsApp");
export const shareOnInstagram = shareWith("instagram", "share", "Instagram");
export const shareOnTelegram = shareWith("tg", "msg", "Telegram");

export const shareOniMessage = (text: string, recipient = "") =>
  share(
    "sms",
    `${encodeURIComponent(recipient)}?body=${encodeURIComponent(text)}`,
    "SMS is not available on this device",
  );
