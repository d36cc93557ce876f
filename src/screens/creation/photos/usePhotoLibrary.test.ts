/*
 * Tests the photo library hook against a fake device whose methods are written into the shared
 * `photoLibrary` object. `openWith` installs the fake, mounts the hook and lets its first read
 * finish; the tests then call the hook's functions inside `act` and check the albums, photos,
 * access and dialogs that result.
 */
import { act, renderHook, waitFor } from "@testing-library/react";
import { photoLibrary } from "@/core/device/photoLibrary";
import type { PhotoAccess, PhotoLibrary } from "@/core/device/photoLibrary/types";
import { hideDialog, openDialogs } from "@/core/overlays";
import { usePhotoLibrary } from "./usePhotoLibrary";

jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  // No navigator is mounted, so the effect runs on mount instead of on focus.
  useFocusEffect: (effect: () => void) => jest.requireActual("react").useEffect(effect, [effect]),
}));

const full: PhotoAccess = { isGranted: true, isLimited: false, isDenied: false, canAskAgain: true };
const limited = { ...full, isLimited: true };
const refused = { ...full, isGranted: false, isDenied: true };

/** A device with 70 photos in each album, whose user gives that answer when asked. */
async function openWith(access: PhotoAccess, answer = access) {
  Object.assign(photoLibrary, {
    getAccess: async () => access,
    // The answer also replaces what `getAccess` reports, since the hook reads the library anew
    // after a full grant.
    requestAccess: async () => (access = answer),
    getAlbums: async () => ["Camera", "Recents"].map((title) => ({ id: title, title })),
    // At 50 a page, the first call gives photos 0 to 49 with cursor 50 and more to come, the
    // second 50 to 69 with cursor 70 and no more. Without an album the ids begin with "all".
    getPhotos: async ({ albumId = "all", first, after = 0 }) => {
      const ids = Array.from({ length: 70 }, (_, index) => `${albumId} ${index}`).slice(after, after + first);
      const endCursor = after + ids.length;
      return { photos: ids.map((id) => ({ id, uri: id })), endCursor, hasNextPage: endCursor < 70 };
    },
  } satisfies Partial<PhotoLibrary>);
  return (await act(async () => renderHook(usePhotoLibrary))).result;
}

// Dialogs live outside the hook, so one left open would be found by the next test.
afterEach(() => openDialogs.get().forEach(({ id }) => hideDialog(id)));

// The fake lists Camera first, so the first row also proves the reordering. The second expects
// "all 0" because limited access reads without an album.
test.each([
  ["full", full, ["Recents", "Camera"], "Recents 0"],
  ["limited", limited, ["Recents", "Give Access to All Photos ➕"], "all 0"],
])("%s access opens on the recent photos", async (_, access, titles, firstPhoto) => {
  const { albums, shown } = (await openWith(access)).current;
  expect(albums.map(({ title }) => title)).toEqual(titles);
  expect(shown?.photos[0]?.id).toBe(firstPhoto);
});

test("an album grows page by page, and no page arrives twice or in another album", async () => {
  const library = await openWith(full);
  // The page of Recents is overtaken by the choice of Camera and must be dropped, which leaves
  // Camera's first 50.
  await act(async () => [library.current.loadMore(), library.current.selectAlbum("Camera")]);
  expect(library.current.shown?.photos).toHaveLength(50);
  // Both calls come from the same render and ask for the page after cursor 50. It may be added
  // only once: 50 + 20 = 70, not 90.
  await act(async () => [library.current.loadMore(), library.current.loadMore()]);
  expect(library.current.shown?.photos).toHaveLength(70);
  expect(library.current.shown?.photos.at(-1)?.id).toBe("Camera 69");
});

// Limited access keeps the flag false here, because the hook then shows the alert instead of
// reading again.
test.each([
  ["full access", full, true, undefined],
  ["limited access", limited, false, "Access Required"],
  ["a refusal", refused, false, undefined],
  ["a refusal for good", { ...refused, canAskAgain: false }, false, "Access Required"],
])("asking is answered with %s", async (_, answer, hasAccess, alert) => {
  const library = await openWith(refused, answer);
  await act(async () => library.current.askForAccess());
  await waitFor(() => expect(library.current.hasAccess).toBe(hasAccess));
  expect(openDialogs.get()[0]?.title).toBe(alert);
});
