// Sends an invitation to the selected board: through another app, or as a text message to a contact.
import { ScrollView, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { shareOniMessage } from "@/core/device/otherApps";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { getBoardInviteLinkAsyncThunk } from "@/store/board/invitationThunks";
import { useAppDispatch } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";
import { BoardPage } from "../components/BoardPage";
import { ContactsToInvite } from "./ContactsToInvite";
import { type InviteOption, inviteOptions } from "./inviteOptions";

/**
 * The row of apps and the contact list both end in invite; they differ only in the event they
 * track and the function that sends the text.
 */
export function InviteCollaborators() {
  const dispatch = useAppDispatch();
  const { isRunning, run } = useOneAtATime();

  /** Each invitation has a link of its own. */
  const invite = (event: string, send: InviteOption["onPress"]) =>
    run(async (isOpen) => {
      // A dispatched thunk resolves even when the request fails, so failure is found by matching
      // the outcome below and not by catching an error.
      const outcome = await dispatch(getBoardInviteLinkAsyncThunk());
      // Checked straight after the wait and before anything visible happens: if isOpen says no by
      // then, there is no error dialog, no event and no share.
      if (!isOpen()) return;
      // Besides sorting out failures, the match narrows the outcome's type, so that the payload
      // can be passed on as the invite text.
      if (!getBoardInviteLinkAsyncThunk.fulfilled.match(outcome))
        return void showDialog({ title: "Error", message: "Something went wrong. Please try again later." });
      // Tracked once the link has arrived but before it is sent, so the event counts invitations
      // started, not messages delivered.
      trackEvent(event);
      // Not awaited, so the page does not stay busy while the user is in another app. Each send
      // function handles its own outcome.
      send(outcome.payload);
    });

  return (
    <BoardPage title="Invite collaborators" leftIcon="x" isBusy={isRunning}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.lane}
        contentContainerStyle={styles.targets}
      >
        {inviteOptions.map(({ name, icon, full, onPress }) => (
          <Press key={name} onPress={() => invite("board_invite", onPress)} style={styles.target}>
            <View style={styles.circle}>
              <Picture source={icon} style={full ? styles.full : styles.small} />
            </View>
            <Text style={styles.name}>{name}</Text>
          </Press>
        ))}
      </ScrollView>
      <ContactsToInvite
        onInvite={(number) =>
          invite("contact_board_invite", (inviteText) => shareOniMessage(inviteText, number))
        }
      />
    </BoardPage>
  );
}

/**
 * The lane neither grows nor shrinks, which leaves the remaining height to the contacts. A full
 * picture is 50 wide in a circle of 48, so it reaches 1 past each edge and the hidden overflow
 * trims it round; a small one of 24 sits in the middle with 12 on each side.
 */
const styles = createStyles(({ spacing, colors }) => ({
  lane: view({ flexGrow: 0, flexShrink: 0, borderBottomWidth: 1, borderColor: colors.gray[200] }),
  targets: view({ paddingHorizontal: spacing.sm, paddingTop: spacing.sm, paddingBottom: spacing.lg }),
  target: view({ width: 66, alignItems: "center", gap: 6 }),
  circle: view({
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: 24,
    backgroundColor: colors.gray[100],
  }),
  full: { width: 50, height: 50 },
  small: { width: 24, height: 24 },
  name: text({ fontSize: 11.5 }),
}));
