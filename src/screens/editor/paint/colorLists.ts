// Which colours of a catalogue the grids show.
import type { PaintColor } from "@/core/api/projectTypes";

type ColorId = PaintColor["id"];

const FIRST_COLORS_COUNT = 48;
const FIRST_COLORS_SLICE = 47;

/** The beginning of a group, led by the selected colour when that is not among them. */
export function firstColorIds(groupIds: ColorId[] = [], selectedId?: ColorId) {
  const first = groupIds.slice(0, FIRST_COLORS_COUNT);
  return selectedId === undefined || first.includes(selectedId)
    ? first
    : [selectedId, ...groupIds.slice(0, FIRST_COLORS_SLICE)];
}

/** Blanks around the text count. An empty `vendor` stands for all. */
export function searchColors(colors: PaintColor[], text: string, vendor: string) {
  if (!text.trim()) return [];
  const wanted = text.toLowerCase();
  return colors.filter(
    ({ name, vendorName, vendorColorId }) =>
      (!vendor || vendorName === vendor) &&
      [name, vendorName, vendorColorId].some((field) => field?.toLowerCase().includes(wanted)),
  );
}

/** In the group's order, without the ids that the catalogue lacks. */
export const colorsOfGroup = (groupIds: ColorId[], lookup: Map<ColorId, PaintColor>, vendor: string) =>
  groupIds
    .flatMap((id) => lookup.get(id) ?? [])
    .filter(({ vendorName }) => !vendor || vendorName?.toLowerCase() === vendor.toLowerCase());
