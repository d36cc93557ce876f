// What a user means by a circle or a stroke.
import { extent, type Area } from "../pixels/area";
import { ofKind, sizesOf, type Photo, type RegionTest } from "../regions/layout";

/** The regions that lie mostly in the marked area, or under most of it; the most marked first. */
export function markedRegions(photo: Photo, marked: Area, test: RegionTest = ofKind("object")): number[] {
  const [sizes, inside, total] = [sizesOf(photo), sizesOf(photo, marked), extent(marked)];
  // A whole row of plants is one region, and a stroke on one of them does not mean the others.
  const isMeant = (number: number) =>
    inside[number]! > sizes[number]! * 0.55 ||
    (inside[number]! > total * 0.55 && photo.layout.regions[number]!.name !== "plant");
  return [...sizes.keys()]
    .filter((number) => test(photo.layout.regions[number]!, number) && isMeant(number))
    .sort((one, other) => inside[other]! - inside[one]!);
}
