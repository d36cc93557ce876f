// An estimate as a PDF: both pictures, what changed, and every line with its price. Written by hand, since a page of
// text and two JPEG pictures needs little of the format.
import sharp from "sharp";
import type { CostReportRequest } from "@/core/api/costTypes";
import type { StoredPicture } from "../pictures/pictureStore";
import { totalOf } from "./estimate";

const PAGE = { width: 595, height: 842, margin: 48 };
const PICTURE = { width: 240, height: 180 };

/** The fonts that every reader has know western letters only. */
const encoded = (text: string) =>
  Buffer.from(text.normalize("NFC").replace(/[^\x20-\xff]/g, "?"), "latin1")
    .toString("latin1")
    .replace(/[\\()]/g, "\\$&");

const write = (text: string, x: number, y: number, size: number, font = "F1") =>
  `BT /${font} ${size} Tf ${x} ${y} Td (${encoded(text)}) Tj ET`;

type Line = { text: string; amount?: string; size?: number; bold?: boolean };

function linesOf({ estimate }: CostReportRequest): Line[] {
  const { currency = "$", materials = [], permits, detectedChanges = [], location } = estimate;
  const money = (amount: number) => `${currency} ${Math.round(amount).toLocaleString("en-US")}`;
  const place = typeof location === "string" ? location : [location?.city, location?.state].join(", ");
  return [
    { text: `Prices for ${place}` },
    { text: "What changed", size: 14, bold: true },
    ...detectedChanges.map((text) => ({ text: `-  ${text}` })),
    { text: "Components and costs", size: 14, bold: true },
    ...materials.flatMap((line): Line[] => [
      { text: `${line.name}  (${line.quantity})`, amount: money(line.edited_price ?? line.cost) },
      ...(line.includeLabor
        ? [{ text: "    Labor", amount: money(line.edited_labor_cost ?? line.laborCost ?? 0) }]
        : []),
      ...(line.notes ? [{ text: `    ${line.notes.slice(0, 90)}` }] : []),
    ]),
    ...(permits ? [{ text: "Permits & Fees", amount: money(permits) }] : []),
    { text: "Total", amount: money(totalOf(estimate)), size: 14, bold: true },
  ];
}

/** The drawing commands of each page; the first holds the title and the pictures. */
function pagesOf(lines: Line[], pictures: number): string[] {
  const { width, height, margin } = PAGE;
  const pages: string[][] = [[write("Renovation estimate", margin, height - margin - 16, 22, "F2")]];
  let y = height - margin - 44;
  for (let index = 0; index < pictures; index++) {
    const x = margin + index * (PICTURE.width + 19);
    pages[0]!.push(
      `q ${PICTURE.width} 0 0 ${PICTURE.height} ${x} ${y - PICTURE.height} cm /P${index} Do Q`,
      write(index ? "After" : "Before", x, y - PICTURE.height - 14, 10),
    );
  }
  if (pictures) y -= PICTURE.height + 40;
  for (const { text, amount, size = 11, bold } of lines) {
    if (bold) y -= 10;
    if (y < margin) {
      pages.push([]);
      y = height - margin;
    }
    const font = bold ? "F2" : "F1";
    pages.at(-1)!.push(write(text, margin, y, size, font));
    if (amount) pages.at(-1)!.push(write(amount, width - margin - 90, y, size, font));
    y -= size + 7;
  }
  return pages.map((commands) => commands.join("\n"));
}

export async function costReport(request: CostReportRequest, pictures: StoredPicture[]): Promise<Buffer> {
  const jpegs = await Promise.all(
    pictures.map(({ data }) =>
      sharp(data)
        .autoOrient()
        .flatten()
        .toColourspace("srgb")
        .resize(PICTURE.width * 3, PICTURE.height * 3, { fit: "cover" })
        .jpeg({ quality: 84 })
        .toBuffer(),
    ),
  );
  const objects: Buffer[] = [];
  const add = (dictionary: string, stream?: Buffer) => {
    objects.push(
      stream
        ? Buffer.concat([
            Buffer.from(`<< ${dictionary} /Length ${stream.length} >>\nstream\n`),
            stream,
            Buffer.from("\nendstream"),
          ])
        : Buffer.from(`<< ${dictionary} >>`),
    );
    return `${objects.length} 0 R`;
  };
  const font = (name: string) =>
    add(`/Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding`);
  const fonts = `/F1 ${font("Helvetica")} /F2 ${font("Helvetica-Bold")}`;
  const images = jpegs.map((jpeg, index) => {
    const size = `/Width ${PICTURE.width * 3} /Height ${PICTURE.height * 3}`;
    const kind = `/Type /XObject /Subtype /Image ${size} /ColorSpace /DeviceRGB /BitsPerComponent 8`;
    return `/P${index} ${add(`${kind} /Filter /DCTDecode`, jpeg)}`;
  });
  const resources = `/Resources << /Font << ${fonts} >> /XObject << ${images.join(" ")} >> >>`;
  const pages = pagesOf(linesOf(request), jpegs.length);
  // The tree of pages follows its pages and their contents.
  const tree = `${objects.length + pages.length * 2 + 1} 0 R`;
  const kids = pages.map((commands) => {
    const contents = add("", Buffer.from(commands, "latin1"));
    const box = `/MediaBox [0 0 ${PAGE.width} ${PAGE.height}]`;
    return add(`/Type /Page /Parent ${tree} ${box} ${resources} /Contents ${contents}`);
  });
  add(`/Type /Pages /Kids [${kids.join(" ")}] /Count ${kids.length}`);
  return fileOf(objects, add(`/Type /Catalog /Pages ${tree}`));
}

/** The objects one after the other, and the table of where each begins. */
function fileOf(objects: Buffer[], root: string): Buffer {
  const parts = [Buffer.from("%PDF-1.4\n")];
  const starts: number[] = [];
  let length = parts[0]!.length;
  objects.forEach((object, index) => {
    const part = Buffer.concat([Buffer.from(`${index + 1} 0 obj\n`), object, Buffer.from("\nendobj\n")]);
    starts.push(length);
    length += part.length;
    parts.push(part);
  });
  const rows = starts.map((start) => `${String(start).padStart(10, "0")} 00000 n \n`).join("");
  const size = objects.length + 1;
  parts.push(
    Buffer.from(`xref\n0 ${size}\n0000000000 65535 f \n${rows}trailer << /Size ${size} /Root ${root} >>\n`),
    Buffer.from(`startxref\n${length}\n%%EOF\n`),
  );
  return Buffer.concat(parts);
}
