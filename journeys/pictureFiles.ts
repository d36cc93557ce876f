// A photo, and the ways in which a browser's user hands it to the app.
import type { Page } from "playwright-core";
import { findPicture } from "../backend/pictures/pictureStore";
import "../backend/pictures/scenes";

export type PictureFile = { name: string; mimeType: string; buffer: Buffer };

export const photo = async (): Promise<PictureFile> => ({
  name: "living-room.jpg",
  mimeType: "image/jpeg",
  buffer: (await findPicture("scene_living_room_original"))!.data,
});

/** Answers the file dialog that a press opens. */
export async function chooseFile(page: Page, press: () => Promise<void>, file: PictureFile | string) {
  const dialog = page.waitForEvent("filechooser");
  await press();
  await (await dialog).setFiles(file);
}

export const choosePhoto = async (page: Page, file?: PictureFile) =>
  chooseFile(
    page,
    () => page.getByRole("button", { name: "Photos", exact: true }).click(),
    file ?? (await photo()),
  );

/** What the browser sends when its user pastes or drops a file. */
export const handOver = (page: Page, event: "paste" | "drop", { name, mimeType, buffer }: PictureFile) =>
  page.evaluate(
    ([type, fileName, fileType, content]) => {
      const bytes = Uint8Array.from(atob(content!), (letter) => letter.charCodeAt(0));
      const data = new DataTransfer();
      data.items.add(new File([bytes], fileName!, { type: fileType }));
      const options = { bubbles: true, cancelable: true };
      document.body.dispatchEvent(
        type === "paste"
          ? new ClipboardEvent("paste", { ...options, clipboardData: data })
          : new DragEvent("drop", { ...options, dataTransfer: data }),
      );
    },
    [event, name, mimeType, buffer.toString("base64")],
  );
