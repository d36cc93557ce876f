import { newUUID } from "@/core/utils/newUUID";
import { extensionOf } from "@/core/utils/mediaType";
import { pause } from "@/core/utils/pause";
import type { Gallery } from "./types";

export const gallery: Gallery = {
  askPermission: async () => true,

  async save(uri) {
    const { type } = await (await fetch(uri)).blob();
    const link = document.createElement("a");
    link.href = uri;
    link.download = `plinthora-${newUUID().slice(0, 8)}.${extensionOf(type)}`;
    link.click();
    // The browser reads the file just after the press; the caller may remove it once this resolves.
    await pause(500);
  },
};
