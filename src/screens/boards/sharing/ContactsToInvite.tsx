/*
 * Lists the device's contacts, narrows them by name as the user types, and hands a phone number to
 * the caller when an invite button is pressed. One state value, the latest result of reading the
 * contacts, drives both the list and the permission card. The card appears when the status is
 * "denied"; granting from it reads again and replaces the result, which refreshes the list and
 * takes the card away if access was given.
 */
import { FlashList } from "@shopify/flash-list";
import { useEffect, useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { ContactRow } from "@/components/contacts/ContactRow";
import { TextField } from "@/components/fields/TextField";
import { Text } from "@/components/text/Text";
import { openAppSettings } from "@/core/device/appSettings";
import { Contacts, type ContactsResult } from "@/core/device/contacts";
import { createStyles, view } from "@/theme/createStyles";
import { pageStyles } from "../components/BoardPage";
import { Permission } from "./Permission";

/**
 * onInvite receives the contact's first phone number. A contact without one has its button
 * disabled, and the non-null assertion in onPress relies on that.
 */
export function ContactsToInvite({ onInvite }: { onInvite: (phoneNumber: string) => void }) {
  /** Absent until the first read, so that the question does not flash at a user who has agreed. */
  const [contacts, setContacts] = useState<ContactsResult>();
  const [search, setSearch] = useState("");
  // False before the first read as well, so neither the card nor the link to the settings shows
  // while the answer is unknown.
  const isDenied = contacts?.status === "denied";

  // Reads once per mount. Any later result comes through the permission card.
  useEffect(() => {
    void Contacts.getContacts().then(setContacts);
  }, []);

  // A search of spaces alone counts as none, and the empty prefix matches every name. Otherwise
  // the match is made at the start of the full name without regard to case: "An" becomes "an",
  // which finds "Anna Bell" but not "Joanna".
  const start = search.trim() ? search.toLowerCase() : "";
  return (
    <>
      <TextField
        icon="search"
        placeholder="Search contacts"
        value={search}
        onChangeText={setSearch}
        containerStyle={styles.search}
      />
      <FlashList
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={{ disabled: true }}
        data={contacts?.data.filter(({ name }) => name.toLowerCase().startsWith(start))}
        renderItem={({ item }) => (
          <ContactRow contact={item} initials={1}>
            <Button
              label="Invite"
              accessibilityLabel={`Invite ${item.name}`}
              variant="neutral"
              size="sm"
              disabled={!item.phoneNumbers[0]}
              onPress={() => onInvite(item.phoneNumbers[0]!)}
              style={styles.pill}
            />
          </ContactRow>
        )}
        ListEmptyComponent={contacts && <NoContacts isDenied={isDenied} />}
      />
      {isDenied && (
        <Permission onGrant={() => void Contacts.requestPermissionAndGetContacts().then(setContacts)} />
      )}
    </>
  );
}

/**
 * Stands in for an empty list once the contacts have been read, whether there are none, the search
 * matches none or access was denied. Only a denial adds the way to the settings.
 */
const NoContacts = ({ isDenied }: { isDenied: boolean }) => (
  <View style={styles.empty}>
    <Text style={pageStyles.title}>No Contacts available!</Text>
    {isDenied && (
      <>
        <Text style={pageStyles.note}>Please grant permission to access contacts</Text>
        <Button label="Go to settings" variant="plain" size="sm" onPress={() => void openAppSettings()} />
      </>
    )}
  </View>
);

const styles = createStyles(({ spacing }) => ({
  search: view({ margin: spacing.lg, marginBottom: spacing.sm }),
  pill: view({ borderRadius: 18 }),
  empty: view({ alignItems: "center", gap: spacing.sm, padding: spacing.xl3 }),
}));
