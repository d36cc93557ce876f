import { lastSegment, mediaTypeOf } from "@/core/utils/mediaType";
import { localFiles } from "./files";
import { withLocalImage } from "./pictures";

const acceptedTypes = ["image/jpeg", "image/png", "image/webp", "image/heic"] as const;

type MediaType = (typeof acceptedTypes)[number];

export type ConsultationImageUpload = {
  uri: string;
  category: "space_photo" | "floor_plan" | "inspiration";
  media_type: MediaType;
  /** At least 1. */
  size_bytes: number;
  filename: string;
};

/** Describes photos to the consultation service, in their order. `prefix` names those whose address gives no name. */
export const buildPreparedConsultationImages = (
  uris: string[],
  category: ConsultationImageUpload["category"],
  prefix: string,
): Promise<ConsultationImageUpload[]> =>
  Promise.all(
    uris.map(async (uri, index) => {
      const { type, size } = await measure(uri);
      const media_type = [type, mediaTypeOf(uri)].find(isAccepted) ?? "image/jpeg";
      const filename =
        lastSegment(uri.split("?")[0]!) || `${prefix}-${index + 1}.${media_type.slice("image/".length)}`;
      return { uri, category, media_type, size_bytes: Math.max(size, 1), filename };
    }),
  );

const isAccepted = (type: string | undefined): type is MediaType =>
  acceptedTypes.some((accepted) => accepted === type);

/** A photo that cannot be read is still described: its upload will tell. */
const measure = (uri: string) =>
  withLocalImage(uri, async (file) => {
    const { type, size } = await localFiles.read(file);
    return { type, size };
  }).catch(() => ({ type: undefined, size: 0 }));
