// What the service keeps about each account besides its projects.
import type { ColorTone } from "@/core/api/projectTypes";
import type { DbUser, UserAsset } from "@/core/api/sessionTypes";
import { dropOwnPicture, type StoredPicture } from "../pictures/pictureStore";
import { SCENE_SIZE } from "../pictures/sceneLibrary";
import { scenes } from "../pictures/scenes";
import { onAccountDeleted } from "./accountDeletion";
import type { Account } from "./accounts";

type Person = {
  record: DbUser;
  uploads: UserAsset[];
  colorTones: ColorTone[];
  referralUsed?: string;
  pushToken?: string;
};

const people = new Map<string, Person>();

export const uploadOf = ({ id, width, height }: Omit<StoredPicture, "data">): UserAsset => ({
  id: `upload_${id}`,
  asset_id: id,
  width,
  height,
});

/** So that a new user has something to try. */
const examples = () => scenes.map(({ id }) => uploadOf({ id, ...SCENE_SIZE }));

export function personOf(account: Account): Person {
  const known = people.get(account.uid);
  // An account gets its name when a sign-in is linked to it.
  if (known) known.record.name ||= account.displayName;
  if (known) return known;
  const person: Person = { record: { name: account.displayName }, uploads: examples(), colorTones: [] };
  people.set(account.uid, person);
  return person;
}

/** Puts a picture first among those that the person uploaded, unless it is there. */
export function keepUpload(account: Account, picture: Omit<StoredPicture, "data">) {
  const { uploads } = personOf(account);
  if (!uploads.some(({ asset_id }) => asset_id === picture.id)) uploads.unshift(uploadOf(picture));
}

/** A device belongs to one account at a time. */
export function keepPushToken(account: Account, token: string | undefined) {
  for (const person of people.values()) if (person.pushToken === token) delete person.pushToken;
  personOf(account).pushToken = token;
}

onAccountDeleted((uid) => {
  const { record, uploads = [] } = people.get(uid) ?? {};
  [record?.profile_picture, ...uploads.map(({ asset_id }) => asset_id)].forEach(dropOwnPicture);
  people.delete(uid);
});
