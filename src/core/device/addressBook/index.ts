/*
 * Reads the phone's contacts and turns them into `DeviceContact` entries. `read` asks for no
 * permission itself, so callers see to that first.
 */
import { Contact, ContactField, getPermissionsAsync, requestPermissionsAsync } from "expo-contacts";
import type { AddressBook } from "./types";

/**
 * As a type guard it also narrows the filtered lists to `string[]`; null and empty texts drop out.
 */
const isFilled = (text: string | null | undefined): text is string => Boolean(text);

export const addressBook: AddressBook = {
  askPermission: async () => (await requestPermissionsAsync()).granted,
  hasPermission: async () => (await getPermissionsAsync()).granted,
  async read() {
    const contacts = await Contact.getAllDetails([
      ContactField.FULL_NAME,
      ContactField.PHONES,
      ContactField.EMAILS,
      ContactField.THUMBNAIL,
    ]);
    // A contact without numbers or addresses stays, with empty lists.
    return contacts.map(({ id, fullName, phones, emails, thumbnail }) => ({
      id,
      pictureUri: thumbnail ?? undefined,
      name: fullName ?? "",
      phoneNumbers: (phones ?? []).map((phone) => phone.number).filter(isFilled),
      emails: (emails ?? []).map((email) => email.address).filter(isFilled),
    }));
  },
};
