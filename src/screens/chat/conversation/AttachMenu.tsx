/*
 * Opens a menu with three ways to a picture: the user's uploads, the photo gallery and the camera.
 * Each passes the same check first, which offers a new chat when the current one can take no
 * further picture. Uploads are chosen on another screen, while a photo from the device is put into
 * the store here as the chat's attachment.
 */
import { IconButton } from "@/components/buttons/IconButton";
import { DropdownMenu } from "@/components/overlays/menus/DropdownMenu";
import { type PickedImage, selectPhotoFromGallery, takePhoto } from "@/core/device/pickImage";
import { navigate } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import {
  selectChatId,
  selectResponseLoading,
  selectShouldPromptNewChat,
} from "@/store/designerGpt/designerGptSelectors";
import { setChatAttachment } from "@/store/designerGpt/designerGptSlice";
import { startNewChat } from "@/store/designerGpt/designerGptThunks";
import { useAppDispatch, useAppStore } from "@/store/hooks";

/** The ways to the picture that goes with the next message. */
export function AttachMenu() {
  const dispatch = useAppDispatch();
  const store = useAppStore();

  // The choice is dropped when the dialog appears: "New chat" only starts the chat, and the
  // picture has to be chosen again from the menu.
  function ifChatHasNoPicture(choose: () => unknown) {
    if (!selectShouldPromptNewChat(store.getState())) return void choose();
    showDialog({
      title: "Start a new chat?",
      message: "You can only upload one picture per chat, would you like to start a new chat?",
      cancelable: false,
      buttons: [
        { text: "Cancel", style: "cancel" },
        { text: "New chat", onPress: () => dispatch(startNewChat()) },
      ],
    });
  }

  function chooseUpload() {
    // While a response is loading, the press does nothing.
    if (selectResponseLoading(store.getState())) return;
    ifChatHasNoPicture(() => navigate("AssetsScreen", { mode: "copilotChat" }));
  }

  const attach = (pick: () => Promise<PickedImage | undefined>) =>
    ifChatHasNoPicture(async () => {
      // The id is noted before the picker opens, because the chat can change while the user is
      // choosing.
      const chatId = selectChatId(store.getState());
      const picked = await pick();
      // No picture means that nothing was picked. A picture picked for one chat is dropped if
      // another is current by now, so it cannot end up in the wrong conversation.
      if (!picked || selectChatId(store.getState()) !== chatId) return;
      const { uri, width, height } = picked;
      dispatch(setChatAttachment({ asset: { uri, width, height } }));
    });

  return (
    <DropdownMenu.Root>
      <DropdownMenu.Trigger accessibilityLabel="Add a picture" style={{ borderRadius: 18 }}>
        <IconButton icon="plus" label="Add a picture" tone="soft" size={36} />
      </DropdownMenu.Trigger>
      <DropdownMenu.Content>
        <DropdownMenu.Item key="uploads" textValue="My Uploads" onSelect={chooseUpload} />
        <DropdownMenu.Item
          key="photos"
          textValue="Photos"
          onSelect={() => attach(() => selectPhotoFromGallery(true))}
        />
        <DropdownMenu.Item key="camera" textValue="Camera" onSelect={() => attach(takePhoto)} />
      </DropdownMenu.Content>
    </DropdownMenu.Root>
  );
}
