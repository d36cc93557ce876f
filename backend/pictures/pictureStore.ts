// The object storage: pictures by id. Seeded ones are read or drawn when first asked for.
import { randomUUID } from "node:crypto";
import sharp from "sharp";

export type StoredPicture = { id: string; data: Buffer; width: number; height: number };

const pictures = new Map<string, StoredPicture>();
const sources = new Map<string, () => Promise<Buffer>>();

async function measured(id: string, data: Buffer): Promise<StoredPicture> {
  const { autoOrient } = await sharp(data).metadata();
  return { id, data, width: autoOrient.width, height: autoOrient.height };
}

/** Keeps a picture; rejects when the bytes are none. */
export async function storePicture(data: Buffer, id: string = randomUUID()): Promise<StoredPicture> {
  const picture = await measured(id, data);
  pictures.set(id, picture);
  return picture;
}

export const dropPicture = (id: string) => pictures.delete(id);

/** Spares the library's pictures, which belong to everybody. */
export const dropOwnPicture = (id?: string) => id !== undefined && !sources.has(id) && dropPicture(id);

/** Names a picture whose bytes are made on demand. */
export function offerPicture(id: string, source: () => Promise<Buffer>) {
  sources.set(id, source);
}

/** None may contain another: the app takes a result whose id contains its input's for the same picture. */
export const offeredIds = () => [...sources.keys()];

export async function findPicture(id: string): Promise<StoredPicture | undefined> {
  const known = pictures.get(id);
  if (known) return known;
  const source = sources.get(id);
  return source && storePicture(await source(), id);
}
