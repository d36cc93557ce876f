import { useState } from "react";
import { useAnnouncement } from "@/core/device/announce/useAnnouncement";

/** For a tool: says that its picture has changed, be it by a result or by a step back. */
export function useAnnouncedPicture(picture: string | undefined) {
  const [shown, setShown] = useState({ picture, changes: 0 });
  if (picture !== shown.picture) setShown({ picture, changes: shown.changes + 1 });
  useAnnouncement(shown.changes ? "The image has changed" : undefined, shown.changes);
}
