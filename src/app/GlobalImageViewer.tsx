// The app's one full-screen image viewer. Any code opens it by writing the session's `globalImageViewer` record.
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { offerToSaveImage, saveImage } from "@/core/device/useSaveImage";
import { navigate, useCloseWithScreen } from "@/core/navigation";
import { showActionSheet } from "@/core/overlays";
import { routes } from "@/core/routes";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectGlobalImageViewer } from "@/store/session/sessionSelectors";
import { setGlobalImageViewer } from "@/store/session/sessionSlice";
import { uploadImageAsyncThunk } from "@/store/workspace/uploadImageThunk";
import { setWorkspaceStepsType, setWorkspaceUserAssetId } from "@/store/workspace/workspaceActions";

/**
 * The dynamic import sits inside a function, so the viewer's code is a separate load, asked for by
 * rendering `ImageViewer`. The early return below keeps that from happening before the record
 * first says visible.
 */
const ImageViewer = lazyComponent(
  () => import("@/components/pictures/imageViewer/ImageViewer"),
  "ImageViewer",
);

export function GlobalImageViewer() {
  const dispatch = useAppDispatch();
  const { visible, urls } = useAppSelector(selectGlobalImageViewer);
  // Writes the whole record, so the list of images is emptied together with the flag.
  const close = () => void dispatch(setGlobalImageViewer({ urls: [], visible: false }));
  // Has to stay above the early return: React needs the same hooks in the same order on each
  // render, whether the viewer is shown or not.
  useCloseWithScreen(visible, close);
  if (!visible) return null;

  const save = (index: number) => void saveImage(urls[index]?.uri ?? "");

  // The asset id and the steps type are put in the store before the upload thunk is dispatched.
  // The upload is not awaited, so the workspace opens and the viewer closes while it runs. `urls`
  // is this render's list, so emptying the record cannot change what was picked.
  const renovate = (index: number) => {
    dispatch(setWorkspaceUserAssetId(urls[index]?.assetId));
    dispatch(setWorkspaceStepsType("renovate"));
    navigate(routes.mobileWorkspaceScreen, { fullSheet: true });
    void dispatch(uploadImageAsyncThunk());
    close();
  };

  const showOptions = (index: number) => {
    const { assetId, uri } = urls[index] ?? {};
    showActionSheet({
      message: "What would you like to do with this image?",
      options: [
        { text: "Cancel", style: "cancel" },
        { text: "Save Image", onPress: () => save(index) },
        { text: "Renovate", onPress: () => renovate(index) },
        {
          text: "Report Image",
          style: "destructive",
          // Names the image by its asset id, and by its address where the id is missing or empty.
          onPress: () => openLiveChat({ message: `I would like to report this image: ${assetId || uri}` }),
        },
      ],
    });
  };

  const offerSave = (index: number) => offerToSaveImage(urls[index]?.uri ?? "");

  return (
    <ImageViewer
      uris={urls.map(({ uri }) => uri)}
      onClose={close}
      onOptions={showOptions}
      onLongPress={offerSave}
    />
  );
}
