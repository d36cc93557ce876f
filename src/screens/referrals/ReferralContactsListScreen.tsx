// Invites contacts by a text message: one with a press, or several that were chosen.
import type { RouteProp } from "@react-navigation/native";
import { useState } from "react";
import { FlatList, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { Press } from "@/components/buttons/Press";
import { ContactRow } from "@/components/contacts/ContactRow";
import { TextField } from "@/components/fields/TextField";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import type { DeviceContact } from "@/core/device/addressBook/types";
import { Contacts, type ContactsResult } from "@/core/device/contacts";
import { openLink } from "@/core/device/openLink";
import { openShareSheet } from "@/core/device/shareSheet";
import { goBack } from "@/core/navigation";
import { showFailure } from "@/core/overlays";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { smsInvitation } from "./smsInvitation";

export function ReferralContactsListScreen({
  route,
}: {
  route: RouteProp<RouteParams, "ReferralContactsListScreen">;
}) {
  // Either part may be absent. filter(Boolean) drops it before the join, so neither the word
  // "undefined" nor a stray space gets into the text.
  const message = [route.params?.shareMessage, route.params?.referralLink].filter(Boolean).join(" ");
  // Undefined until the first answer arrives. The empty-list note waits for it, so nothing claims
  // that there are no contacts while the permission is still being asked.
  const [result, setResult] = useState<ContactsResult>();
  const [search, setSearch] = useState("");
  /** In the order of their choice; absent outside the selection mode. */
  const [chosen, setChosen] = useState<DeviceContact[]>();
  // void keeps the promise from being returned to useOnMount, where a returned value serves as a
  // cleanup, as in useRecapSteps. Unlike askAgain, this first request sends no permission event.
  useOnMount(() => void Contacts.requestPermissionAndGetContacts().then(setResult));

  const isGranted = result?.status === "granted";
  // Contacts without a name are left out, searched for or not. An empty search matches every other
  // one, since any string includes "". The filter passes on the same objects that the result
  // holds, which the identity checks on the chosen contacts depend on.
  const listed =
    result?.data.filter(({ name }) => name && name.toLowerCase().includes(search.toLowerCase())) ?? [];
  // One link addresses all the given contacts, each by the first of their numbers, stripped to
  // digits and plus signs: "(555) 010-2000" becomes "5550102000".
  const invite = (contacts: DeviceContact[]) => void openLink(smsInvitation(contacts, message), ["sms"]);

  // Runs from the Grant Permission button. The new answer replaces the old one whole, so a grant
  // fills the list, brings up the Select button and removes the request in one render.
  async function askAgain() {
    const answer = await Contacts.requestPermissionAndGetContacts();
    setResult(answer);
    trackEvent(
      answer.status === "granted"
        ? "referral_contact_permission_granted"
        : "referral_contact_permission_denied",
    );
  }
  // Outside the selection mode a press opens the message for this contact at once; within it, a
  // press toggles the contact. Contacts are compared by identity, not by id. With A and B chosen,
  // pressing A leaves [B], and pressing A again gives [B, A], which is also the order of the
  // recipients.
  function press(contact: DeviceContact) {
    trackEvent("referral_contact_pressed");
    if (!chosen) return invite([contact]);
    setChosen(chosen.includes(contact) ? chosen.filter((other) => other !== contact) : [...chosen, contact]);
  }
  // An empty array, not undefined, turns the mode on: it is truthy, so the checks on chosen pass
  // although nobody is chosen yet.
  function select() {
    setChosen([]);
    trackEvent("referral_contact_select_press");
  }
  // Leaves the selection mode in either case; with nobody chosen, no message is opened. The
  // invitation uses the array of this render, so clearing the state afterwards takes no one out of
  // it.
  function share() {
    trackEvent("referral_contact_share_press");
    if (chosen?.length) invite(chosen);
    setChosen(undefined);
  }
  function cancel() {
    setChosen(undefined);
    trackEvent("referral_contact_cancel_press");
  }

  const clear = (
    <IconButton icon="close-circle" label="Clear" size={28} iconSize={18} onPress={() => setSearch("")} />
  );
  // In the selection mode Cancel takes the place of the back button, and Select becomes Share. The
  // invite row is the list's header, so index 0 pins it while the search is blank; once there is a
  // search, it scrolls away with the results.
  return (
    <Screen>
      <HeaderRow
        title="Contacts"
        onBack={chosen ? undefined : goBack}
        left={chosen && <Button label="Cancel" variant="plain" size="sm" onPress={cancel} />}
        right={
          isGranted && (
            <Button
              label={chosen ? "Share" : "Select"}
              variant="plain"
              size="sm"
              onPress={chosen ? share : select}
            />
          )
        }
      />
      <TextField
        placeholder="Search"
        icon="search"
        value={search}
        onChangeText={setSearch}
        right={search !== "" && clear}
        containerStyle={styles.search}
      />
      <FlatList
        data={listed}
        keyExtractor={({ id }) => id}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        stickyHeaderIndices={search.trim() ? [] : [0]}
        ListHeaderComponent={<InviteFriends message={message} />}
        ListEmptyComponent={result && <NoContacts isGranted={isGranted} onAsk={askAgain} />}
        renderItem={({ item }) => {
          // Undefined outside the selection mode, so the row then gets neither the background nor
          // a selected state.
          const isChosen = chosen?.includes(item);
          return (
            <View style={isChosen && styles.chosen}>
              <Press highlight aria-selected={isChosen} onPress={() => press(item)}>
                <ContactRow contact={item}>
                  {chosen && (
                    <Icon
                      name={isChosen ? "checkmark-circle" : "ellipse-outline"}
                      color={isChosen ? Colors.secondary : Colors.gray[400]}
                    />
                  )}
                </ContactRow>
              </Press>
            </View>
          );
        }}
      />
      <KeyboardSpacer />
    </Screen>
  );
}

/**
 * Sends the same message through the system's share sheet, which needs no contact from the list.
 * As the list's header, it stays available when the permission is denied or a search finds
 * nothing. A rejected share ends in a failure notice.
 */
function InviteFriends({ message }: { message: string }) {
  const share = () => {
    trackEvent("referral_contact_invite_press");
    openShareSheet({ message }).catch(() => showFailure("Invite Not Shared"));
  };
  return (
    <View style={styles.pinned}>
      <Press highlight onPress={share} style={styles.invite}>
        <Icon name="share" color={Colors.secondary} style={styles.shareIcon} />
        <Text style={styles.inviteLabel}>Invite Friends</Text>
        <Icon name="chevron-right" size={18} color={Colors.gray[500]} />
      </Press>
    </View>
  );
}

/**
 * The first note covers both an empty address book and a search without a match; the button
 * appears only while the permission is lacking.
 */
const NoContacts = ({ isGranted, onAsk }: { isGranted: boolean; onAsk: () => void }) => (
  <View style={styles.empty}>
    <Text style={styles.note}>
      {isGranted ? "No contacts found" : "Please provide contacts permission to continue"}
    </Text>
    {!isGranted && <MobileGeneralButton label="Grant Permission" buttonHeight={50} onPress={onAsk} />}
  </View>
);

const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  search: view({ marginHorizontal: spacing.lg, marginBottom: spacing.xs }),
  chosen: view({ backgroundColor: colors.gray[100] }),
  pinned: view({
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.gray[200],
  }),
  invite: view({ flexDirection: "row", alignItems: "center", gap: spacing.base, padding: spacing.lg }),
  shareIcon: text({ width: 50 }),
  inviteLabel: text({ ...textVariants.base, flex: 1, fontFamily: fontFamily.semibold }),
  empty: view({ gap: spacing.lg, padding: spacing.xl3 }),
  note: text({ ...textVariants.base, textAlign: "center", color: colors.gray[600] }),
}));
