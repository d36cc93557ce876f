/*
 * Follows picture references to base64 text, into a form and into a saved file. One tiny PNG
 * serves as data URL and as object URL, so results can be compared exactly. What the user would
 * see of a save is read from the shared toasts and dialogs.
 */
import { appendFile } from "@/core/api/filePart";
import { config } from "@/core/config";
import { openDialogs, openToasts } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { setStoreAccessors } from "@/core/storeAccessors";
import { downloadImageAsBase64 } from "./pictures";
import { saveImage } from "./useSaveImage";

jest.mock("@/core/services/analytics/trackEvent", () => ({ trackEvent: jest.fn() }));

const pixel =
  "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";
const dataUrl = `data:image/png;base64,${pixel}`;

const dispatch = jest.fn();
// No real store stands behind this: the save test reads the loading flag from the mocked
// `dispatch`.
setStoreAccessors(() => ({}) as never, dispatch);

test("any reference gives its content, and only a good answer counts as a picture", async () => {
  jest.spyOn(console, "error").mockReturnValue();
  const file = URL.createObjectURL(new Blob([Buffer.from(pixel, "base64")], { type: "image/png" }));
  expect(await downloadImageAsBase64(dataUrl)).toBe(pixel);
  expect(await downloadImageAsBase64(file)).toBe(pixel);
  await expect(downloadImageAsBase64("no-such-picture")).rejects.toThrow("404");
  // Each of these bodies comes with status 200, so only the content can show that it is no
  // picture.
  for (const body of ["<!DOCTYPE html><title>Hotel</title>", "null", "{}", ""]) {
    jest.spyOn(globalThis, "fetch").mockResolvedValueOnce(new Response(body));
    await expect(downloadImageAsBase64("a-picture")).rejects.toThrow("not the file");
  }
});

test("a picture goes into a form as a file of its own type", async () => {
  const form = new FormData();
  await appendFile(form, "image", dataUrl);
  const part = form.get("image") as File;
  expect(part).toMatchObject({ name: "picture.png", type: "image/png" });
  expect(Buffer.from(await part.arrayBuffer()).toString("base64")).toBe(pixel);
});

test("a save tells that it is under way and whether the picture was kept, and keeps it once", async () => {
  jest.spyOn(console, "error").mockReturnValue();
  // A save in the browser ends in a click on a link; stubbed, it can be counted and leads nowhere.
  const download = jest.spyOn(HTMLAnchorElement.prototype, "click").mockReturnValue();

  const saving = saveImage(`${config.localBackend}/images/none`);
  // Looked at before `saving` is awaited: the toast must be up as soon as the call returns.
  expect(openToasts.get().map((toast) => toast.title)).toEqual(["Saving image..."]);
  expect(await saving).toBe(false);
  expect(openToasts.get()).toEqual([]);
  expect(openDialogs.get().map((dialog) => dialog.title)).toEqual(["Something went wrong"]);
  expect(trackEvent).not.toHaveBeenCalled();
  // The flag has to be cleared after a failure too, or the workspace would go on showing a save.
  expect(dispatch).toHaveBeenLastCalledWith({
    type: "workspace/setWorkspaceImageSavingLoading",
    payload: false,
  });

  // The second call comes while the first is still running and gives false. Between them there is
  // one download and one event, the failed save above having tracked none.
  expect(await Promise.all([saveImage(dataUrl), saveImage(dataUrl)])).toEqual([true, false]);
  expect(download).toHaveBeenCalledTimes(1);
  expect(trackEvent).toHaveBeenCalledTimes(1);
});
