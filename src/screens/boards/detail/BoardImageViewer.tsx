import { useNavigation } from "@react-navigation/native";
import { lazyComponent } from "@/components/loaders/lazyComponent";
import type { BoardPin } from "@/core/api/boardTypes";
import { saveImage } from "@/core/device/useSaveImage";
import { type DialogButton, showActionSheet } from "@/core/overlays";
import { imageUrl } from "@/core/utils/imageUrl";
import { deletePinAsyncThunk } from "@/store/board/boardThunks";
import { useAppDispatch } from "@/store/hooks";
import { pictureOfPin } from "../boardList";
import { confirmOnBoard, succeeds } from "../boardNotices";

// Imported outright it would be shared with the app's own viewer, and so load for every user.
const ImageViewer = lazyComponent(
  () => import("@/components/pictures/imageViewer/ImageViewer"),
  "ImageViewer",
);

type BoardImageViewerProps = { pin: BoardPin; boardId: string; canDelete: boolean; onClose: () => void };

export function BoardImageViewer({ pin, boardId, canDelete, onClose }: BoardImageViewerProps) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const uri = imageUrl(pictureOfPin(pin), "original");

  async function download() {
    if (await saveImage(uri)) confirmOnBoard("Saved to Photos");
  }

  function deletePin() {
    void succeeds(dispatch(deletePinAsyncThunk({ pin, boardId })), "Pin Not Deleted");
    confirmOnBoard("Pin deleted");
    navigation.goBack();
  }

  function showOptions() {
    const options: DialogButton[] = [
      { text: "Cancel", style: "cancel" },
      { text: "Download", onPress: download },
    ];
    if (canDelete) options.push({ text: "Delete", style: "destructive", onPress: deletePin });
    showActionSheet({ options });
  }

  return <ImageViewer uris={[uri]} hidesPosition onClose={onClose} onOptions={showOptions} />;
}
