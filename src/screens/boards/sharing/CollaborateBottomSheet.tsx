/*
 * Shows an announcement for as long as a flag in the session store is set. The action button and
 * the close button do the same thing: they clear the flag, which hides the sheet. Once the sheet
 * has closed, it calls the function that useCloseWithScreen returned, so the screen goes after the
 * sheet and not during its movement.
 */
import { useEffect } from "react";
import { useCloseWithScreen } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectShowCollaborateSheet } from "@/store/session/sessionSelectors";
import { setShowCollaborateSheet } from "@/store/session/sessionSlice";
import { AnnouncementSheet } from "./AnnouncementSheet";

/** Announces boards. The screen beneath it leaves with it. */
export function CollaborateBottomSheet() {
  const dispatch = useAppDispatch();
  const visible = useAppSelector(selectShowCollaborateSheet);
  const close = () => void dispatch(setShowCollaborateSheet(false));
  const closeScreen = useCloseWithScreen(visible, close);

  // Depends on visible alone, so the event is tracked once each time the sheet appears and not on
  // other renders.
  useEffect(() => {
    if (visible) trackEvent("collaborate_waitlist_sheet_viewed", {}, true);
  }, [visible]);

  return (
    <AnnouncementSheet
      visible={visible}
      title="Share & Collaborate"
      words="You can now share your ideas with your team and collaborate using the new Boards feautre! Ready to get started? Go head to the Boards tab and create your first board now and experience the power of efficient collaboration."
      action="Okay, Let's Go!"
      onAction={close}
      onClose={close}
      onClosed={closeScreen}
    />
  );
}
