import { navigate, useCloseWithScreen } from "@/core/navigation";
import { routes } from "@/core/routes";
import { getState } from "@/core/storeAccessors";
import { signInFirst } from "@/flows/signInFirst";
import { selectCurrentBoard, selectInviteBoardId } from "@/store/board/boardSelectors";
import { setInviteBoardId, setSelectedBoardId } from "@/store/board/boardSlice";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { tellOnBoard } from "../boardNotices";
import { AnnouncementSheet } from "./AnnouncementSheet";

const words =
  "Bring your ideas to life together! Share your board with a simple link and watch as multiple collaborators contribute and save ideas in real-time. Experience seamless teamwork, anytime, anywhere.\n\nYou can add later from Boards settings as well.";

/** Signing in to an account that existed leaves the new board with the anonymous one. */
function openInvitation() {
  if (selectCurrentBoard(getState())) navigate(routes.inviteCollaborators);
  else tellOnBoard({ title: "This account does not have that board", preset: "info" });
}

/** Offers to invite others to a board that was just created. */
export function BoardCollaborateSheet() {
  const dispatch = useAppDispatch();
  const boardId = useAppSelector(selectInviteBoardId);
  const close = () => void dispatch(setInviteBoardId(""));
  useCloseWithScreen(boardId !== "", close);

  function invite() {
    // The sheet takes presses while it sinks.
    if (!boardId) return;
    dispatch(setSelectedBoardId(boardId));
    close();
    signInFirst(openInvitation);
  }

  return (
    <AnnouncementSheet
      visible={boardId !== ""}
      title="Invite Collaborators"
      words={words}
      action="Invite"
      onAction={invite}
      onClose={close}
    />
  );
}
