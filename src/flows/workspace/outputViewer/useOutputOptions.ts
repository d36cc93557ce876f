// What each entry of the result viewer does.
import { useEffect, useRef, useState } from "react";
import { saveImage } from "@/core/device/useSaveImage";
import { navigate } from "@/core/navigation";
import { type DialogButton, showDialog, showFailure } from "@/core/overlays";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  deleteSingleImageAsyncThunk,
  favoriteOutputAsyncThunk,
  getHighResolutionAsyncThunk,
} from "@/store/workspace/outputThunks";
import { selectWorkspaceCollectionName } from "@/store/workspace/projectSelectors";
import { updateCollectionAsyncThunk } from "@/store/workspace/projectThunks";
import { setImageViewer } from "@/store/workspace/workspaceActions";
import { askForProjectName } from "./askForProjectName";

/**
 * These are the visible labels as well as the keys of the actions, so a changed wording has to be
 * changed in every map that uses it.
 */
export type OptionTitle =
  "Add to Favorites" | "Remove from Favorites" | "Download" | "High Resolution" | "Delete";

type Output = { imageId: string; collectionId?: string; is4kDisabled: boolean };

const cancel: DialogButton = { text: "Cancel", style: "cancel" };

/**
 * Returns one `act` that looks up the action by title. Quick work keeps the viewer open and blocks
 * the entries through `isBusy`; work that needs consent starts from a dialog and closes the viewer
 * at once.
 */
export function useOutputOptions({ imageId, collectionId, is4kDisabled }: Output) {
  const dispatch = useAppDispatch();
  const projectName = useAppSelector(selectWorkspaceCollectionName);
  const [isBusy, setIsBusy] = useState(false);
  // A ref and not state, since callbacks that finish late must read the present value and not the
  // one from their render.
  const isOpen = useRef(true);
  useEffect(() => {
    // Set again on mount because React's Strict Mode runs the effect, its cleanup and the effect
    // once more; without this the ref would stay false.
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  // An answer that comes after the viewer was closed must not close the next one.
  const close = () => isOpen.current && dispatch(setImageViewer({ isModalVisible: false }));

  // The work has to deal with its own failures: a rejection would skip the last line and leave the
  // entries disabled.
  async function busyWith(work: () => Promise<unknown>) {
    setIsBusy(true);
    await work();
    setIsBusy(false);
  }

  // `unwrap` turns a failed thunk into a rejection, which is caught and told here, so the returned
  // promise can be awaited without a further catch.
  const mark = (favorite: boolean) =>
    dispatch(favoriteOutputAsyncThunk({ imageId, favorite, collectionId }))
      .unwrap()
      .catch(() => showFailure("Favorites Not Changed"));

  // The name goes first, as favourites are listed under it. A failed rename is told, and the
  // result is marked all the same.
  async function nameAndMark(name: string) {
    await dispatch(updateCollectionAsyncThunk({ name }))
      .unwrap()
      .catch(() => showFailure("Project Not Renamed"));
    await mark(true);
  }

  // The entries become busy only once a name is given, so cancelling the dialog leaves nothing to
  // undo.
  const askForName = () => askForProjectName((name) => busyWith(() => nameAndMark(name)));

  async function download() {
    // Stops if nothing was saved, and also if the viewer was closed during the save, so that a
    // user who has left is not pulled to another screen.
    if (!(await saveImage(imageId)) || !isOpen.current) return;
    navigate("AfterSaveScreen", { savedImageId: imageId });
    close();
  }

  // The work is started but not awaited, so the viewer closes right after "Ok". Cancel starts
  // nothing and leaves the viewer open.
  function confirm(title: string, message: string, style: DialogButton["style"], start: () => unknown) {
    const onPress = () => {
      start();
      close();
    };
    showDialog({ title, message, buttons: [cancel, { text: "Ok", style, onPress }] });
  }

  // Adding to favourites asks for a name first when the project has none or only blanks.
  const actions: Record<OptionTitle, () => unknown> = {
    "Add to Favorites": () => (projectName?.trim() ? busyWith(() => mark(true)) : askForName()),
    "Remove from Favorites": () => busyWith(() => mark(false).then(close)),
    Download: () => busyWith(download),
    "High Resolution": () =>
      is4kDisabled ||
      confirm(
        "High Resolution",
        "AI model will increase the resolution of the image. This will take around 10 seconds. Do you want to continue?",
        "default",
        () => dispatch(getHighResolutionAsyncThunk({ imageId })),
      ),
    Delete: () =>
      confirm("Delete Image", "Are you sure you want to delete this image?", "destructive", () =>
        dispatch(deleteSingleImageAsyncThunk({ imageId }))
          .unwrap()
          .catch(() => showFailure("Image Not Deleted")),
      ),
  };

  return { act: (title: OptionTitle) => void actions[title](), isBusy };
}
