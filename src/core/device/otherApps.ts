// Opening mail apps and messengers by their own address schemes.
import { openApplication } from "expo-intent-launcher";
import { Linking } from "react-native";
import { logger } from "@/core/logger";
import { showDialog, type DialogOptions } from "@/core/overlays";

async function openApp(address: string, unavailable: DialogOptions, onFailure: (error: unknown) => void) {
  try {
    if (await Linking.canOpenURL(address)) await Linking.openURL(address);
    else showDialog(unavailable);
  } catch (error) {
    onFailure(error);
  }
}

const openMailApp = (address: string, name: string) =>
  openApp(address, { title: `${name} app is not installed` }, () =>
    showDialog({ title: "An error occurred", message: "Are your sure the app is installed?" }),
  );

/** On Android Gmail answers to no scheme of its own: it is started by its package's name. */
export async function openGmail() {
  try {
    openApplication("com.google.android.gm");
  } catch {
    await openMailApp("googlegmail://", "Gmail");
  }
}

export const openHotMail = () => openMailApp("ms-outlook://", "Hotmail");

const share = (address: string, message: string) =>
  openApp(address, { title: "Error", message }, (error) => logger.error("An error occurred", error));

const shareWith = (address: string, name: string) => (text: string) =>
  share(address + encodeURIComponent(text), `${name} is not installed on this device`);

export const shareOnWhatsApp = shareWith("whatsapp://send?text=", "WhatsApp");
export const shareOnInstagram = shareWith("instagram://share?text=", "Instagram");
export const shareOnTelegram = shareWith("tg://msg?text=", "Telegram");

export const shareOniMessage = (text: string, recipient = "") =>
  share(
    `sms:${encodeURIComponent(recipient)}&body=${encodeURIComponent(text)}`,
    "SMS is not available on this device",
  );
