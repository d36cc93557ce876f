/*
 * Passes content to the browser's own share sheet and, where that can't take it, to the user's
 * downloads or clipboard. Addresses of local files become `File` objects first, so that the
 * support check judges exactly what would be shared. A closed sheet answers false, while other
 * failures reject.
 */
import { copyText } from "@/core/device/clipboard";
import { gallery } from "@/core/device/gallery";
import { showToast } from "@/core/overlays";
import { extensionOf } from "@/core/utils/mediaType";
import type { OpenShareSheet, Shared } from "./types";

export const openShareSheet: OpenShareSheet = async (shared) => {
  const content: ShareData = { title: shared.subject, text: shared.message, url: shared.url };
  if (shared.files) content.files = await Promise.all(shared.files.map(toFile));
  // A browser without `canShare` gives undefined here and goes the same way as one that refuses
  // this content.
  if (!navigator.canShare?.(content)) return handOver(shared);
  try {
    await navigator.share(content);
    return true;
  } catch (error) {
    if (error instanceof DOMException && error.name === "AbortError") return false;
    throw error;
  }
};

async function toFile(uri: string, index: number) {
  const content = await (await fetch(uri)).blob();
  // Names count from 1, and the extension follows the type of the fetched data, not the address.
  return new File([content], `plinthora-${index + 1}.${extensionOf(content.type)}`, { type: content.type });
}

/** Many desktop browsers have no share sheet: the user gets the files and the words to pass on by hand. */
async function handOver({ files, message, url }: Shared) {
  if (files) {
    // A save that rejects ends the loop, so the later files are not saved and no toast appears.
    for (const file of files) await gallery.save(file);
    showToast({
      title: "Saved to your downloads",
      message: "This browser has no share sheet.",
      preset: "done",
    });
    return true;
  }
  const copied = await copyText([message, url].filter(Boolean).join(" "));
  if (!copied) throw new Error("Neither a share sheet nor the clipboard can be reached");
  showToast({ title: "Copied to clipboard", preset: "done" });
  return true;
}
