import { useEffect, useEffectEvent, useState } from "react";
import type { PictureFile } from "@/core/device/pickImage";
import { showDialog } from "@/core/overlays";
import type { UsePagePictures } from "./types";

function firstPicture(data: DataTransfer | null): PictureFile | undefined {
  const file = [...(data?.files ?? [])].find(({ type }) => type.startsWith("image/"));
  return file && { uri: URL.createObjectURL(file), name: file.name, mimeType: file.type };
}

export const usePagePictures: UsePagePictures = (options) => {
  const [isHovering, setIsHovering] = useState(false);

  const onPaste = useEffectEvent((event: ClipboardEvent) => {
    // Text belongs to the field that it is pasted into.
    const file = options.isActive() ? firstPicture(event.clipboardData) : undefined;
    if (!file) return;
    event.preventDefault();
    options.onPaste(file);
  });

  const onDragOver = useEffectEvent((event: DragEvent) => {
    if (!event.dataTransfer?.types.includes("Files")) return;
    // Without this the browser leaves the app and opens the file.
    event.preventDefault();
    setIsHovering(options.isActive());
  });

  const onDragLeave = useEffectEvent((event: DragEvent) => {
    if (!event.relatedTarget) setIsHovering(false);
  });

  const onDrop = useEffectEvent((event: DragEvent) => {
    setIsHovering(false);
    // A drop area on the page has taken it.
    if (event.defaultPrevented || !event.dataTransfer?.types.includes("Files")) return;
    event.preventDefault();
    if (!options.isActive()) return;
    const file = firstPicture(event.dataTransfer);
    if (file) options.onDrop(file);
    else
      showDialog({
        title: "Unsupported file",
        message: "Please drop a single image file to continue.",
      });
  });

  useEffect(() => {
    const listening = new AbortController();
    const { signal } = listening;
    window.addEventListener("paste", (event) => onPaste(event), { signal });
    window.addEventListener("dragover", (event) => onDragOver(event), { signal });
    window.addEventListener("dragleave", (event) => onDragLeave(event), { signal });
    window.addEventListener("drop", (event) => onDrop(event), { signal });
    return () => listening.abort();
  }, []);

  return isHovering;
};
