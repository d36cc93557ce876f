// The profile as the user has changed it so far. A field that was not touched shows the account's record, whenever
// that arrives.
import { useState } from "react";
import { forThisAccount } from "@/core/accountData";
import { selectPhotoFromGallery } from "@/core/device/pickImage";
import { hideToast, showFailure, showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { updateUser } from "@/store/session/accountThunks";
import { selectUser, selectUserName } from "@/store/session/sessionSelectors";
import { Colors } from "@/theme/tokenColors";

/** `pictureUri` is a picked file, or the empty text once the picture was removed. */
type Edits = { displayName?: string; pictureUri?: string };

const untouched: Edits = {};
const notSaved = "Profile Not Saved";

/** The service keeps an empty text as one blank. */
const stored = (text = "") => text.trim() || " ";

export function useProfileForm() {
  const dispatch = useAppDispatch();
  const record = useAppSelector(selectUser)?.dbData;
  const name = useAppSelector(selectUserName);
  const [edits, setEdits] = useState(untouched);
  const [sent, setSent] = useState(untouched);
  const { isRunning: isSaving, run } = useOneAtATime();
  const displayName = edits.displayName ?? name;
  const edit = (change: Edits) => setEdits((before) => ({ ...before, ...change }));

  async function pickPicture() {
    const picked = await selectPhotoFromGallery();
    if (picked) edit({ pictureUri: picked.uri });
  }

  async function save() {
    if (!record) return;
    trackEvent("profile_update_clicked");
    hideToast(notSaved);
    setSent(edits);
    const fail = forThisAccount(() => showFailure(notSaved));
    const outcome = await dispatch(
      updateUser({
        displayName: stored(displayName),
        phoneNumber: stored(record.phone_number ?? ""),
        removeProfilePicture: edits.pictureUri === "",
        pictureUri: edits.pictureUri || undefined,
      }),
    );
    if (!updateUser.fulfilled.match(outcome)) return fail();
    trackEvent("profile_updated");
    showToast({
      title: "Profile updated",
      preset: "none",
      colors: { background: Colors.success[700] },
      placement: "top",
      duration: 3000,
    });
    // What was typed meanwhile is still unsaved.
    setEdits((now) => (now === edits ? untouched : now));
  }

  return {
    displayName,
    picture: edits.pictureUri ?? record?.profile_picture,
    /** Whoever has pressed "Save" needs no reminder. */
    hasUnsavedChanges:
      !(isSaving && edits === sent) && (displayName !== name || edits.pictureUri !== undefined),
    /** Without the record, a save would erase the name and the phone number. */
    canSave: Boolean(record),
    isSaving,
    setDisplayName: (displayName: string) => edit({ displayName }),
    removePicture: () => edit({ pictureUri: "" }),
    pickPicture,
    save: () => run(save),
  };
}
