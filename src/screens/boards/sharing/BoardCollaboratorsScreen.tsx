/*
 * Shows who belongs to the current board and what they may do, in two forms. An owner sees the
 * access given to collaborators as a link to the permissions page, along with an invite row and
 * remove buttons. Anyone else sees their own access as plain text and the list of members. Board,
 * members and loading state are read from the store, and each Member row dispatches its own
 * removal.
 */
import { ScrollView, View } from "react-native";
import { AnimatedPressable } from "@/components/buttons/AnimatedPressable";
import { IconButton } from "@/components/buttons/IconButton";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import type { BoardMember } from "@/core/api/boardTypes";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { capitalizeFirstLetter } from "@/core/utils/text";
import {
  selectBoardLoading,
  selectBoardMembers,
  selectCurrentBoard,
  selectCurrentUserBoardMember,
} from "@/store/board/boardSelectors";
import { removeBoardMemberAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";
import { succeeds, tellOnBoard } from "../boardNotices";
import { BoardPage, pageStyles } from "../components/BoardPage";
import { Badge } from "../components/MemberBadges";
import { accessOf, AccessText } from "./AccessText";

/**
 * Shared by the invite row and the member rows, so that their texts line up.
 */
const BADGE_SIZE = 46;

export function BoardCollaboratorsScreen() {
  const board = useAppSelector(selectCurrentBoard);
  const members = useAppSelector(selectBoardMembers);
  // The list below marks the user's row with `member === own`, so this must be the same object
  // that members holds. An equal copy would leave every row without "(You)".
  const own = useAppSelector(selectCurrentUserBoardMember);
  const isLoading = useAppSelector(selectBoardLoading);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  // While the user has no member entry this is false, so the page falls back to the form without
  // invite and remove controls.
  const isOwner = own?.role === "owner";

  function invite() {
    // A signed-out user is sent to the login screen before the event is tracked, so the event
    // counts only presses that lead on to the invitation page.
    if (!isLoggedIn) return navigate(routes.mobileLoginScreen);
    trackEvent("invite_collaborators_clicked");
    navigate(routes.inviteCollaborators);
  }

  return (
    <BoardPage title="Collaborators" isBusy={isLoading}>
      <ScrollView contentContainerStyle={pageStyles.content}>
        <Text style={pageStyles.label}>{`${isOwner ? "Collaborator" : "You"} can...`}</Text>
        {isOwner ? (
          <AnimatedPressable
            onPress={() => navigate(routes.boardCollaboratorPermissions)}
            style={pageStyles.row}
          >
            <AccessText access={accessOf(board?.collaborator_role)} />
            <Icon name="chevron-right" size={20} />
          </AnimatedPressable>
        ) : (
          <View style={pageStyles.row}>
            <AccessText access={accessOf(own?.role)} />
          </View>
        )}
        <Text style={pageStyles.label}>Collaborators</Text>
        {isOwner && (
          <AnimatedPressable onPress={invite} style={pageStyles.row}>
            <Badge size={BADGE_SIZE} icon="person-add" isDark />
            <Text style={pageStyles.title}>Invite Collaborators</Text>
          </AnimatedPressable>
        )}
        {members.map((member) => (
          <Member
            key={member.id}
            member={member}
            isUser={member === own}
            isRemovable={isOwner && member.role !== "owner"}
          />
        ))}
      </ScrollView>
    </BoardPage>
  );
}

/**
 * Draws one member. The row holds no state of its own and is shown for as long as the store's
 * members include it.
 */
function Member({
  member,
  isUser,
  isRemovable,
}: {
  member: BoardMember;
  isUser: boolean;
  /**
   * True only when the viewer is an owner and this member is not, so an owner's own row has no
   * remove button.
   */
  isRemovable: boolean;
}) {
  const dispatch = useAppDispatch();
  // A member without user details gets an empty name, which then also goes to the badge, the
  // button's label and the notice.
  const name = member.user?.name ?? "";

  async function remove() {
    // Only the user's id is passed on; the board is not named in this call.
    const removal = dispatch(removeBoardMemberAsyncThunk({ userId: member.user_id }));
    if (await succeeds(removal, "Collaborator Not Removed"))
      tellOnBoard({ title: `${name} removed from the board`, duration: 1500 });
  }

  return (
    <View style={pageStyles.row}>
      <Badge size={BADGE_SIZE} name={name} isDark />
      <View style={pageStyles.words}>
        <Text numberOfLines={1} style={pageStyles.title}>{`${name} ${isUser ? "(You)" : ""}`}</Text>
        <Text style={pageStyles.note}>{capitalizeFirstLetter(member.role)}</Text>
      </View>
      {isRemovable && <IconButton icon="x" label={`Remove ${name}`} onPress={remove} />}
    </View>
  );
}
