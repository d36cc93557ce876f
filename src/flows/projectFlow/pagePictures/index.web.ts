import { useEffect, useEffectEvent, useState } from "react";
import type { PictureFile } from "@/core/device/pickImage";
import { takeDrop } from "./takeDrop";
import type { UsePagePictures } from "./types";

const picturesOf = (data: DataTransfer | null) =>
  [...(data?.files ?? [])].filter(({ type }) => type.startsWith("image/"));

const toPictureFile = (file: File): PictureFile => ({
  uri: URL.createObjectURL(file),
  name: file.name,
  mimeType: file.type,
});

export const usePagePictures: UsePagePictures = (options) => {
  const [isHovering, setIsHovering] = useState(false);

  const onPaste = useEffectEvent((event: ClipboardEvent) => {
    // Text belongs to the field that it is pasted into.
    const [file] = options.isActive() ? picturesOf(event.clipboardData) : [];
    if (!file) return;
    event.preventDefault();
    options.onPaste(toPictureFile(file));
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
    if (!event.dataTransfer?.types.includes("Files")) return;
    event.preventDefault();
    // Screens further down listen, too.
    if (!options.isActive()) return;
    takeDrop(picturesOf(event.dataTransfer).map(toPictureFile), options.onDrop);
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
