export type DeviceContact = {
  id: string;
  name: string;
  phoneNumbers: string[];
  emails: string[];
  pictureUri?: string;
};

export type AddressBook = {
  /** Shows the system's question only while the user has not decided. */
  askPermission(): Promise<boolean>;
  hasPermission(): Promise<boolean>;
  read(): Promise<DeviceContact[]>;
};
