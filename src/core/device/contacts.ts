// The phone's contacts, read only after the user has agreed to it in the app. Nothing here fails: who may not read,
// or cannot, gets an empty list.
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { addressBook } from "./addressBook";
import type { DeviceContact } from "./addressBook/types";
import { openAppSettings } from "./appSettings";
import { flag } from "./deviceFlag";

export type ContactsResult = { data: DeviceContact[]; status: "granted" | "denied" };

const denied: ContactsResult = { data: [], status: "denied" };
const hasAgreed = flag("contactsPermission");

export const Contacts = {
  /** Those with a phone number. */
  async requestPermissionAndGetContacts(): Promise<ContactsResult> {
    try {
      if (!(await addressBook.askPermission())) {
        Contacts.openSettings();
        trackEvent("contacts_denied");
        return denied;
      }
      const contacts = await addressBook.read();
      hasAgreed.set(true).catch(() => undefined);
      trackEvent("contacts_allowed");
      return { data: contacts.filter(({ phoneNumbers }) => phoneNumbers.length > 0), status: "granted" };
    } catch {
      return denied;
    }
  },

  /** All of them, and without any question to a user who has not agreed before. */
  async getContacts(): Promise<ContactsResult> {
    try {
      const mayRead = (await hasAgreed.get()) && (await addressBook.askPermission());
      return mayRead ? { data: await addressBook.read(), status: "granted" } : denied;
    } catch {
      return denied;
    }
  },

  isPermissionGranted: addressBook.hasPermission,

  openSettings() {
    showDialog({
      title: "Permission Required",
      message: "Please allow access to your contacts from settings.",
      buttons: [
        { text: "Cancel", style: "cancel" },
        {
          text: "Open Settings",
          onPress: () => openAppSettings().catch(() => showDialog({ title: "Unable to open settings" })),
        },
      ],
    });
  },
};
