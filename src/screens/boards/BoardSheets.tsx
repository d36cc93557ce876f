// What the root mounts of the boards: nothing, until one of their two sheets is first raised.
import { useLoaded } from "@/core/useLoaded";
import { selectInviteBoardId } from "@/store/board/boardSelectors";
import { useAppSelector } from "@/store/hooks";
import { selectShowCollaborateSheet } from "@/store/session/sessionSelectors";

const load = () => import("./boardScreens");

export function BoardSheets() {
  const isRaised = useAppSelector(
    (state) => selectShowCollaborateSheet(state) || selectInviteBoardId(state) !== "",
  );
  const loaded = useLoaded(load, isRaised);
  if (!loaded) return null;
  return (
    <>
      <loaded.CollaborateBottomSheet />
      <loaded.InviteBoardCollaboratorSheet />
    </>
  );
}
