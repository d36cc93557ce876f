// The device's albums and the chosen one's photos, page by page. A read that fails leaves the lists as they were.
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef, useState } from "react";
import { showPermissionDialog } from "@/core/device/appSettings";
import { photoLibrary } from "@/core/device/photoLibrary";
import type { PhotoAlbum, PhotoPage } from "@/core/device/photoLibrary/types";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";

const PAGE_SIZE = 50;
const RECENTS = "Recents";

/** With limited access these two stand for the albums. */
const permitted: PhotoAlbum = { id: "limited", title: RECENTS };
/**
 * Sits among the albums but works as a button: choosing it asks for access and reads no photos.
 */
const giveAccess: PhotoAlbum = { id: "give_access", title: "Give Access to All Photos ➕" };

/** A page and the album that it is of. */
type Shown = PhotoPage & { albumId?: string };

/**
 * `selectedId` is the chip last chosen, `shown` what was last read. They differ while a read is
 * under way and after one that failed.
 */
type Library = { hasAccess: boolean; albums: PhotoAlbum[]; selectedId?: string; shown?: Shown };

/**
 * The result keeps the caller's id, even the made-up one for limited access, so that it can be
 * compared with `selectedId`. The library itself is then asked without an album.
 */
async function readPage(albumId: string | undefined, after?: number): Promise<Shown> {
  const album = albumId === permitted.id ? undefined : albumId;
  return { ...(await photoLibrary.getPhotos({ albumId: album, first: PAGE_SIZE, after })), albumId };
}

async function readLibrary(): Promise<Library> {
  const { isGranted, isLimited } = await photoLibrary.getAccess();
  if (!isGranted) return { hasAccess: false, albums: [] };
  const found = isLimited ? [permitted, giveAccess] : await photoLibrary.getAlbums();
  // Moves the album titled "Recents" to the front and keeps the others in their order: the first
  // pass takes the matches, the second the rest. Camera, Recents becomes Recents, Camera.
  const albums = [true, false].flatMap((isFirst) =>
    found.filter(({ title }) => (title === RECENTS) === isFirst),
  );
  // A full read goes back to the first album and its first page, also on return to the screen.
  // With no albums both fields are undefined.
  const selectedId = albums[0]?.id;
  return { hasAccess: true, albums, selectedId, shown: selectedId ? await readPage(selectedId) : undefined };
}

const logFailure = (error: unknown) => logger.error("Failed to read the photo library:", error);

const showSettingsAlert = () =>
  showPermissionDialog("Please enable access to your photos from settings", "Access Required");

export function usePhotoLibrary() {
  const [library, setLibrary] = useState<Library>({ hasAccess: false, albums: [] });
  const latestRead = useRef(0);

  /** Only the read that was asked for last counts: an album left meanwhile must not show under another's name. */
  const read = useCallback((task: () => Promise<Partial<Library>>) => {
    // The number is taken before the task starts. If reads 2 and 3 overlap, the counter stands at
    // 3 when 2 settles, so its change is dropped whichever finishes first. Failures are logged
    // whatever their turn.
    const turn = ++latestRead.current;
    task().then(
      (change) => turn === latestRead.current && setLibrary((now) => ({ ...now, ...change })),
      logFailure,
    );
  }, []);

  // Access that was given in the system's settings shows on return.
  useFocusEffect(useCallback(() => read(readLibrary), [read]));

  async function requestFullAccess() {
    const { isGranted, isLimited, isDenied, canAskAgain } = await photoLibrary.requestAccess();
    trackEvent(isGranted ? "photos_allowed" : isDenied ? "photos_denied" : "photos_undetermined", {}, true);
    if (!isGranted) setLibrary((now) => ({ ...now, hasAccess: false }));
    // Full access reads the library anew. Limited access, or a refusal that rules out asking
    // again, points to the settings. After any other refusal nothing more happens.
    if (isGranted ? isLimited : !canAskAgain) showSettingsAlert();
    else if (isGranted) read(readLibrary);
  }

  const askForAccess = () => void requestFullAccess().catch(logFailure);

  function selectAlbum(selectedId: string) {
    // Set outside `read`, so the chip changes at once and stays chosen even if the photos fail to
    // load.
    setLibrary((now) => ({ ...now, selectedId }));
    if (selectedId === giveAccess.id) askForAccess();
    else read(async () => ({ shown: await readPage(selectedId) }));
  }

  function loadMore() {
    const { shown, selectedId } = library;
    // With Camera chosen while Recents is still on show, another page of Recents would take the
    // latest turn and make Camera's photos be dropped. The access chip is exempt, as the former
    // album stays on show under it.
    const isLeft = selectedId !== shown?.albumId && selectedId !== giveAccess.id;
    if (!shown?.hasNextPage || isLeft) return;
    read(async () => {
      const next = await readPage(shown.albumId, shown.endCursor);
      // Appends to the list as it stood at the call, so a repeated call from the same render
      // yields the same list instead of a doubled page.
      return { shown: { ...next, photos: [...shown.photos, ...next.photos] } };
    });
  }

  return { ...library, askForAccess, selectAlbum, loadMore };
}
