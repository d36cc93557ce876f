// What the service keeps about each account besides its projects.
import type { ColorTone } from "@/core/api/projectTypes";
import type { DbUser, UserAsset } from "@/core/api/sessionTypes";
import type { StoredPicture } from "../pictures/pictureStore";
import type { Account } from "./accounts";

export type Person = {
  record: DbUser;
  uploads: UserAsset[];
  colorTones: ColorTone[];
  referralUsed?: string;
  pushToken?: string;
};

const people = new Map<string, Person>();

export function personOf(account: Account): Person {
  const known = people.get(account.uid);
  if (known) return known;
  const person: Person = { record: { name: account.displayName }, uploads: [], colorTones: [] };
  people.set(account.uid, person);
  return person;
}

/** Puts a picture first among those that the person uploaded, unless it is there. */
export function keepUpload(account: Account, { id, width, height }: Omit<StoredPicture, "data">) {
  const { uploads } = personOf(account);
  if (!uploads.some(({ asset_id }) => asset_id === id))
    uploads.unshift({ id: `upload_${id}`, asset_id: id, width, height });
}
