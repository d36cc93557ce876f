// The designers of the local consultation service: one head and shoulders, dressed four ways.
import { box, disc, fill, ground, line, square } from "./svg";

type Sitter = {
  wall: [from: string, to: string];
  skin: string;
  shade: string;
  clothes: string;
  /** Hair behind the head. */
  behind?: string;
  /** Over the face: fringe, beard, glasses. */
  front: string;
  collar: string;
};

const ink = "#2B2230";

const portrait = ({ wall, skin, shade, clothes, behind = "", front, collar }: Sitter) =>
  square(
    ground(...wall),
    behind,
    fill("M12 96C13 80 24 74 40 71H56C72 74 83 80 84 96Z", clothes),
    fill("M40 56H56V72C54 81 42 81 40 72Z", shade),
    collar,
    disc(30.5, 45, 3.6, shade),
    disc(65.5, 45, 3.6, shade),
    fill("M31 38C31 14 65 14 65 38V46C65 58 57 65 48 65S31 58 31 46Z", skin),
    front,
    disc(41, 44, 1.7, ink),
    disc(55, 44, 1.7, ink),
    line("M37.5 38.8Q41 37 44 38.6M52 38.6Q55 37 58.5 38.8", ink, 1.1),
    line("M48.4 45.5 49.8 50.4Q48.4 51.6 46.8 50.8", shade, 1.3),
    fill("M42.5 54.4Q48 55.8 53.5 54.4 52 59.2 48 59.2T42.5 54.4Z", "#FFFFFF"),
  );

const ring = (x: number, y: number, radius: number, paint: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${paint}" stroke-width="1.2"/>`;

const curls = Array.from({ length: 11 }, (_, step) => {
  const angle = ((step * 23 + 155) * Math.PI) / 180;
  return disc(48 + 19 * Math.cos(angle), 36 + 19 * Math.sin(angle), 9, "#241A1C");
}).join("");

export const portraits = {
  olvo: portrait({
    wall: ["#DCE3FF", "#AAB4FF"],
    skin: "#F0C4A0",
    shade: "#DDA782",
    clothes: "#23263A",
    front:
      fill(
        "M30 42C25 24 34 13 47 14 58 9 72 20 66 42L63 31C54 33 43 30 38 26 34 30 33 35 30 42Z",
        "#4A3328",
      ) +
      ring(41, 44.5, 5.2, ink) +
      ring(55, 44.5, 5.2, ink) +
      line("M46.2 43.8H49.8", ink, 1.2),
    collar: box(37.5, 68, 21, 13, 5, "#33374F"),
  }),
  amara: portrait({
    wall: ["#FFE6C7", "#F7B984"],
    skin: "#A86B47",
    shade: "#8C5436",
    clothes: "#1F7A6D",
    behind: curls + disc(48, 36, 20, "#241A1C"),
    front:
      fill("M30 38C28 12 68 12 66 38 61 25 35 25 30 38Z", "#241A1C") +
      ring(30, 52.5, 4, "#F6C453") +
      ring(66, 52.5, 4, "#F6C453"),
    collar: line("M37 73C40 87 56 87 59 73", "#F6C453", 1.4),
  }),
  teodor: portrait({
    wall: ["#DDEBE0", "#A5C4AF"],
    skin: "#E3B08A",
    shade: "#C9926C",
    clothes: "#9A5B34",
    front:
      fill("M30 42C26 22 36 16 48 16S70 22 66 42L62 29C54 25 42 25 34 29Z", "#77747A") +
      fill(
        "M31 45C33 52 37 54 41 52.6 45 51.6 51 51.6 55 52.6 59 54 63 52 65 45 67 62 57 69 48 69S29 62 31 45Z",
        "#77747A",
      ),
    collar: fill("M40 69 48 79 41 85 34 73ZM56 69 48 79 55 85 62 73Z", "#F5EFE4"),
  }),
  linnea: portrait({
    wall: ["#FCE1E6", "#EDAFC0"],
    skin: "#F8D5BC",
    shade: "#E8B699",
    clothes: "#2F4A7A",
    behind: fill("M25 42C23 6 73 6 71 42 71 54 76 62 70 71H26C20 62 25 54 25 42Z", "#B4532A"),
    front:
      fill("M28 48C24 10 72 10 68 48 62 40 57 33 55 25 50 32 38 34 32 38Z", "#C4602F") +
      disc(37, 51, 2.8, "#F4B5A5") +
      disc(59, 51, 2.8, "#F4B5A5"),
    collar: line("M38.5 72.5C42 83 54 83 57.5 72.5", "#FFFFFF", 2.6),
  }),
};
