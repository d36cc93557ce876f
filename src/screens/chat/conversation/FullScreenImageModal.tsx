/*
 * Shows one chat picture over the full screen, with a menu to copy it, save it or put it on a
 * board. The address in the store is the only switch: whoever sets it opens the viewer, and
 * writing the empty string back closes it. Copying and the board work with the stored picture's id
 * where there is one, while saving to the device uses the address as it is.
 */
import { useEffect } from "react";
import { Keyboard, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/components/buttons/IconButton";
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { ActionMenu } from "@/components/overlays/menus/ActionMenu";
import { copyPicture } from "@/core/device/clipboard";
import { localFiles } from "@/core/device/files";
import { runSuccessHaptic } from "@/core/device/haptics";
import { offerToSaveImage, saveImage } from "@/core/device/useSaveImage";
import { showFailure, showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { chooseBoardFor } from "@/flows/chooseBoardFor";
import { selectChatFullScreenImage } from "@/store/designerGpt/designerGptSelectors";
import { setFullScreenImage } from "@/store/designerGpt/designerGptSlice";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";

const ImageViewer = lazyComponent(
  () => import("@/components/pictures/imageViewer/ImageViewer"),
  "ImageViewer",
);

function confirm(title: string) {
  runSuccessHaptic();
  showToast({ title, preset: "done" });
}

export function FullScreenImageModal() {
  const dispatch = useAppDispatch();
  const address = useAppSelector(selectChatFullScreenImage);
  const { top } = useSafeAreaInsets();
  const close = () => void dispatch(setFullScreenImage(""));
  // A picture that is still on its way to the server has no id yet.
  const storedId = localFiles.isLocal(address) ? undefined : address.slice(address.lastIndexOf("/") + 1);

  // An empty address is passed over, so closing the viewer does not touch the keyboard.
  useEffect(() => {
    if (address) Keyboard.dismiss();
  }, [address]);
  // The store outlives this component: without this the picture would be open again at the next
  // mount.
  useEffect(() => () => void dispatch(setFullScreenImage("")), [dispatch]);

  // The id is what follows the last slash: "pictures/p42" gives "p42", and an address without a
  // slash is its own id, since lastIndexOf gives -1 and the slice starts at 0. A picture that is
  // still local is copied by its address.
  async function copy() {
    if (await copyPicture(storedId ?? address)) confirm("Image copied to clipboard");
    else showFailure("Image Not Copied");
  }

  async function download() {
    if (await saveImage(address)) confirm("Image saved to Photos");
  }

  function saveToBoard() {
    trackEvent("copilot_save_to_board");
    // The menu item is disabled without an id, so the empty fallback only satisfies the type.
    dispatch(chooseBoardFor(storedId ?? "", "copilot"));
    close();
  }

  const offerSave = () => offerToSaveImage(address);

  // The bar is placed absolutely, so the top inset is handed to it here to keep the buttons below
  // the status bar.
  const controls = (
    <View style={[styles.bar, { top }]}>
      <ActionMenu
        size={36}
        items={[
          { key: "copy", text: "Copy", onSelect: () => void copy() },
          { key: "download", text: "Save to Photos", onSelect: () => void download() },
          { key: "save_to_board", text: "Save to Board", disabled: !storedId, onSelect: saveToBoard },
        ]}
      />
      <IconButton icon="close" label="Close" tone="soft" size={36} onPress={close} />
    </View>
  );

  return address ? (
    <ImageViewer uris={[address]} onClose={close} onLongPress={offerSave} controls={controls} />
  ) : null;
}

const styles = createStyles(({ spacing }) => ({
  bar: view({
    position: "absolute",
    right: 0,
    flexDirection: "row",
    gap: spacing.base,
    padding: spacing.base,
  }),
}));
