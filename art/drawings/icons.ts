// Small pictures of the interface. Other makers' apps are shown by what they do, never by their logos.
import { AMBER, INDIGO, INK, WHITE } from "../animations/palette";
import { box, disc, fill, ground, group, line, sparkle, square } from "./svg";

const bubble =
  "M33 27h30a10 10 0 0 1 10 10v16a10 10 0 0 1-10 10H46l-11 9v-9h-2a10 10 0 0 1-10-10V37a10 10 0 0 1 10-10Z";

export const messages = square(
  ground("#5AC8FA", "#1F8BEF"),
  fill(bubble, WHITE),
  ...[37, 48, 59].map((x) => disc(x, 45, 3.5, "#2E9BF2")),
);

export const chat = square(
  ground("#3DD68C", "#0E9F5B"),
  fill("M50 40h18a8 8 0 0 1 8 8v11a8 8 0 0 1-8 8v7l-9-7h-9a8 8 0 0 1-8-8V48a8 8 0 0 1 8-8Z", "#BFF3D8"),
  group("translate(1 5) scale(.85)", fill(bubble, WHITE), line("M35 40h26M35 50h16", "#17A966", 4.5)),
);

export const photos = square(
  ground("#FF8A5C", "#D6309B"),
  box(25, 25, 46, 46, 9, WHITE),
  disc(58, 38, 4.5, AMBER),
  fill("M30 62v-3l11-13 10 11 5-5 10 9v1a4 4 0 0 1-4 4H34a4 4 0 0 1-4-4Z", "#E34D86"),
);

export const send = square(
  ground("#4FC3E8", "#1479C9"),
  fill(bubble, WHITE),
  line("M37 45h21m-8-8 8 8-8 8", "#1F8BD0", 4.5),
);

const envelope = (paper: string, flap: string) =>
  square(
    box(6, 16, 84, 64, 13, paper),
    fill("M19 16h58a13 13 0 0 1 12 8L54 51a10 10 0 0 1-12 0L7 24a13 13 0 0 1 12-8Z", flap),
  );

export const redMail = envelope("#E5483D", "#FFB4AC");
export const blueMail = envelope("#1570EF", "#A9D3FF");

export const link = square(
  group(
    "rotate(-45 48 48)",
    line("M40 30H26a18 18 0 0 0 0 36h14M56 30h14a18 18 0 0 1 0 36H56M32 48h32", INK, 8),
  ),
);

export const more = square(...[18, 48, 78].map((x) => disc(x, 48, 9, INK)));

/** White: it stands on dark badges over photos. */
export const beforeAfter = square(
  fill("M37 17H21A13 13 0 0 0 8 30v36a13 13 0 0 0 13 13h16Z", WHITE),
  line("M48 8v80M62 20.5h13a9.5 9.5 0 0 1 9.5 9.5v36a9.5 9.5 0 0 1-9.5 9.5H62", WHITE, 7),
);

export const capture = square(
  line(
    "M12 32v-8a12 12 0 0 1 12-12h8M64 12h8a12 12 0 0 1 12 12v8M84 64v8a12 12 0 0 1-12 12h-8M32 84h-8a12 12 0 0 1-12-12v-8",
    INDIGO,
    6.5,
  ),
  disc(48, 48, 21, INDIGO),
  sparkle(48, 48, 13, WHITE),
);

/** The thumb of the brush's size slider. */
export const paintArea = square(
  disc(48, 49.5, 46, "#10182822"),
  disc(48, 48, 44, WHITE),
  disc(48, 48, 36, INDIGO),
  group(
    "rotate(45 48 48)",
    box(44, 23, 8, 28, 4, WHITE),
    fill("M48 54c6 0 9 4 8 9s-5 9-10 11c1-4-6-6-6-12 0-5 3-8 8-8Z", AMBER),
  ),
);

const room = [
  fill("M48 6 8 26v42l40-20Z", "#DEDCFF"),
  fill("m48 6 40 20v42L48 48Z", "#C4C1FF"),
  fill("M8 68 48 48l40 20-40 21Z", "#F2D3A4"),
  fill("m59 22 18 9v19l-18-9Z", WHITE),
  line("m68 27v18", "#C4C1FF", 1.5),
];

export const emptyRoom = square(...room);

export const furnishedRoom = square(
  ...room,
  fill("m22 28 14-7v11l-14 7Z", "#FF7F9F"),
  fill("m38 72 18-9 16 8-18 9.5Z", WHITE),
  fill("m16 51 26-13 4 2v10L20 63l-4-2Z", "#3F3AE0"),
  fill("m16 59 28-13 11 5.5L27 65Z", "#8A88FF"),
  fill("m16 59 11 6v7l-11-6Z", "#3F3AE0"),
  fill("m27 65 28-13.5v7L27 72Z", INDIGO),
  fill("M72 58h9l-1.5 9h-6Z", "#C2703D"),
  disc(76.5, 53, 6.5, "#12B76A"),
);
