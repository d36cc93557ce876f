import type { DeviceContact } from "@/core/device/addressBook/types";

/** The address of one text message to all of them. Nothing in a number or in the words can add to it or cut it short. */
export function smsInvitation(contacts: DeviceContact[], message: string) {
  const numbers = contacts.map(({ phoneNumbers }) => phoneNumbers[0]?.replace(/[^\d+]/g, ""));
  return `sms:${numbers.join(",")}?body=${encodeURIComponent(message)}`;
}
