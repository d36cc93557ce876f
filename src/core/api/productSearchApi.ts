// Visual product search. Places in a picture are fractions of its width and height.
import { service } from "./clients";
import { keepGood, optional } from "./shape";

/** Clockwise from the top left. The service may leave out corners and coordinates. */
export type DetectedObject = { vertices?: { x?: number; y?: number }[] };

/** The service takes these numbers as texts. */
export type ProductSearchCropArea = Record<"top" | "bottom" | "left" | "right", string>;

export type Product = {
  name?: string;
  thumbnailUrl?: string;
  thumbnail?: { width?: number; height?: number };
  hostPageUrl?: string;
  friendlyHostName?: string;
  hostPageDomainFriendlyName?: string;
  hostPageDisplayUrl?: string;
};

export type VisualSearchResult = Product[];

type Detection = {
  result?: DetectedObject[];
  imageWidth: number;
  imageHeight: number;
  sourceImageId: string;
};

export async function detectProducts(form: FormData) {
  const expect = { result: optional([{ vertices: optional(["record"]) }]), sourceImageId: "text" } as const;
  return (await service.post<Detection>("productSearch/objects", form, { expect })).data;
}

const words = optional("text");
const productShape = {
  name: words,
  thumbnailUrl: words,
  hostPageUrl: words,
  friendlyHostName: words,
  hostPageDomainFriendlyName: words,
  hostPageDisplayUrl: words,
};

export async function searchProducts(imageInfo: { imageId?: string; cropArea?: ProductSearchCropArea }) {
  const { data } = await service.post<{ value?: VisualSearchResult }>(
    "productSearch/visualSearch",
    { imageInfo },
    { expect: { value: optional(keepGood(productShape)) } },
  );
  return data;
}
