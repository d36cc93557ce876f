// Community posts and pictures of the inspiration hub, read alike, and narrowed on the device.
import type { CommunityPost } from "../communityApi";
import type { InspirationFilters } from "../filters/inspirationFilters";
import type { InspirationImage } from "../inspirationHubApi";

export type ImageRecord = CommunityPost & Partial<InspirationImage>;

/**
 * An empty `image_url` also falls through to the first of `images`.
 */
export const pictureOf = ({ image_url, images }: ImageRecord) => image_url || images?.[0];
export const captionOf = ({ name, title }: ImageRecord) => name || title;

export type RecordSearch = {
  searchTerm?: string;
  searchFields?: (keyof ImageRecord)[];
  filters?: InspirationFilters;
};

/**
 * Turns a missing field, a single text or a list into one list of lower-case texts: "Oak" becomes
 * ["oak"], undefined becomes []. Values that are not text are dropped.
 */
const lowered = (field?: string | string[]) =>
  [field].flat().flatMap((value) => (typeof value === "string" ? value.toLowerCase() : []));

/**
 * An empty or missing filter lets everything through. Once a filter is set, a record without that
 * field is left out.
 */
const allows = (wanted: string[] | undefined, field?: string | string[]) =>
  !wanted?.length || lowered(field).some((value) => lowered(wanted).includes(value));

/** Within one filter any value may match; all filters and the search must. */
export function narrowRecords(
  records: ImageRecord[],
  { searchTerm = "", searchFields = ["name", "title"], filters }: RecordSearch,
) {
  // A search of spaces alone becomes empty and matches everything. Search finds parts of a text,
  // while filters compare whole values.
  const term = searchTerm.trim().toLowerCase();
  return records.filter(
    (record) =>
      (!term || searchFields.some((field) => lowered(record[field]).some((text) => text.includes(term)))) &&
      allows(filters?.categories, record.roomType) &&
      allows(filters?.subcategories, record.projectType) &&
      allows(filters?.tags, record.tags) &&
      allows(filters?.materials, record.materials),
  );
}
