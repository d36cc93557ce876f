// Anybody reads the board. Voting, watching, commenting and posting are for members.
import { navigate } from "@/core/navigation";
import { createSingleDialog } from "@/core/singleDialog";
import type { SessionUser } from "@/store/session/sessionState";

type User = SessionUser | null | undefined;

export const isMember = (user: User): user is SessionUser => Boolean(user?.id && user.email);

const invitations = {
  voteOnBoard: "Sign up or log in to vote on feature requests and help shape the future of Plinthora!",
  create: "Sign up or log in to submit feature requests.",
  submit: "Sign up or log in to submit a post.",
  vote: "Sign up or log in to vote on posts and help shape the future of Plinthora!",
  watch: "Sign up or log in to watch posts and get notifications.",
  comment: "Sign up or log in to comment on posts.",
};

const invitation = createSingleDialog();

/** Whether the user may go on. Anybody else is asked to join. */
export function admitMember(user: User, wish: keyof typeof invitations): user is SessionUser {
  if (isMember(user)) return true;
  invitation.show({
    title: "Join the Community",
    message: invitations[wish],
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Sign Up", onPress: () => navigate("MobileLoginScreen") },
    ],
  });
  return false;
}
