// Believable projects for accounts that should have a past.
import { seedConsultations } from "./consultations/seedConsultations";
import { seedForum } from "./forum/seedForum";
import { controlLayersOf } from "./pictures/controlLayers";
import { findPicture, storePicture } from "./pictures/pictureStore";
import { SCENE_SIZE } from "./pictures/sceneLibrary";
import { renderId, scenes, stylesOf } from "./pictures/scenes";
import { type Account, createAccount, linkCredential } from "./stores/accounts";
import { addBoard } from "./stores/boards";
import { notify } from "./stores/notifications";
import { personOf, uploadOf } from "./stores/people";
import { createProject, newOutput, storedProjectsOf } from "./stores/projects";

const HOUR = 60 * 60 * 1000;

/** The n-th project back in time: a few today, then ever rarer. */
const ageOf = (position: number) => position ** 1.6 * 3 * HOUR + HOUR / 2;

/**
 * Adds projects made of the example rooms, newest first, each with one to four results of different styles. With
 * `ownPictures` each one's picture has an address of its own, so that no cache flatters a measurement.
 */
export async function seedProjects(uid: string, count: number, outputsEach?: number, ownPictures = false) {
  for (let position = 0; position < count; position++) {
    const scene = scenes[position % scenes.length]!;
    const styles = stylesOf(scene);
    const createdAt = new Date(Date.now() - ageOf(position)).toISOString();
    const room = (await findPicture(scene.id))!;
    const picture = ownPictures ? await storePicture(room.data) : room;
    const stored = createProject(uid, picture, {
      name: scene.name,
      mode: scene.side === "interior" ? "renovate" : "renovateExterior",
      createdAt,
      input: {
        [scene.side === "interior" ? "room_type" : "exterior_type"]: scene.name,
        image_description: `A ${scene.name.toLowerCase()} with plenty of daylight.`,
      },
    });
    const looks = Array.from(
      { length: outputsEach ?? 1 + (position % 4) },
      (_, turn) => styles[(position + turn) % styles.length]!,
    );
    stored.project.outputs = looks.map((style, turn) =>
      newOutput(
        { ...picture, id: renderId(scene, style.id) },
        {
          original_asset: { asset_id: picture.id },
          is_saved: turn === 0,
          created_at: createdAt,
          updated_at: createdAt,
          transformation: { style_id: style.id, ren_level_id: "medium" },
        },
      ),
    );
  }
}

/** Gives each project the control layers that the service used to extract. */
export async function seedControlLayers(uid: string) {
  for (const stored of storedProjectsOf(uid)) {
    const photo = await findPicture(stored.project.input.user_asset.asset_id);
    if (photo) stored.legacyInput = { ...stored.legacyInput, ...(await controlLayersOf(photo)) };
  }
}

/** Marks that many results of each project as favourites. */
export function seedFavorites(uid: string, count: number) {
  for (const { project, favorites } of storedProjectsOf(uid))
    for (const { asset } of project.outputs.slice(0, count)) favorites.add(asset.asset_id);
}

/** Fills the account's uploads up to that many, with restyled copies after the example rooms. */
export function seedUploads(account: Account, count: number) {
  const { uploads } = personOf(account);
  const copies = scenes
    .flatMap((scene) =>
      stylesOf(scene).map((style) => uploadOf({ id: renderId(scene, style.id), ...SCENE_SIZE })),
    )
    .filter((copy) => !uploads.some(({ id }) => id === copy.id));
  uploads.push(...copies.slice(0, Math.max(0, count - uploads.length)));
}

/** Adds a board for each of that many example rooms, with one to four of its looks. */
export function seedBoards(uid: string, count: number) {
  scenes.slice(0, count).forEach((scene, position) => {
    const looks = stylesOf(scene).slice(0, 4 - (position % 4));
    const pictureIds = looks.map((style) => renderId(scene, style.id));
    addBoard(uid, scene.name, pictureIds, new Date(Date.now() - ageOf(position)));
  });
}

/** Somebody who used the app before: signing in as him shows projects, linking him shows a credential in use. */
export async function seedKnownPeople() {
  const tomas = createAccount({ email: "tomas.ferreira@example.com", displayName: "Tomás Ferreira" });
  linkCredential(tomas, "google", "tomas");
  await seedProjects(tomas.uid, 14);
  notify(tomas.uid, {
    title: "Change just one area",
    body: "Circle a sofa, a wall or a floor and say what it should become. **Everything else stays** as it is.",
    type: "feature",
    buttons: [{ label: "Try it", link: "plinthora://renovate/upload" }],
    at: new Date(Date.now() - 72 * HOUR).toISOString(),
  });
  seedBoards(tomas.uid, 3);
  seedForum(tomas);
  seedConsultations(tomas, 2);
}
