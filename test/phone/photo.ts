// What the made-up phone's camera takes: a room held upright, with the place where it was taken.
import sharp from "sharp";

const place = "made-up home";

/** What a picker says of it when it is asked. */
export const photoDetails = { GPSMapDatum: place };

/** As cameras write it: the picture lies on its side, and says so. */
export const takePhoto = () =>
  sharp("src/assets/staging/living-room-1-empty.webp")
    .rotate(270)
    .withMetadata({ orientation: 6 })
    .withExifMerge({
      IFD3: { GPSLatitudeRef: "N", GPSLatitude: "51/1 30/1 26/1", GPSMapDatum: place },
    })
    .jpeg()
    .toBuffer();

/** A text in base64 has one of three forms, by where it begins. */
const signs = [0, 1, 2].map((offset) =>
  Buffer.from("\0".repeat(offset) + place)
    .toString("base64")
    .slice(4, -4),
);

/** Whether a text tells where a photo was taken. */
export const showsHome = (text: string) => [place, ...signs].some((sign) => text.includes(sign));
