// A browser has no address book of its own: the local backend keeps one.
import { createClient } from "@/core/api/createClient";
import { config } from "@/core/config";
import type { AddressBook, DeviceContact } from "./types";

const live = createClient(`${config.localBackend}/live`);

export const addressBook: AddressBook = {
  askPermission: async () => true,
  hasPermission: async () => true,
  read: async () =>
    (
      await live.get<{ contacts: DeviceContact[] }>("contacts", {
        expect: { contacts: [{ phoneNumbers: ["text"], emails: ["text"] }] },
      })
    ).data.contacts,
};
