// Writes a PDF from top to bottom: texts wrap, and a full page is followed by a new one.
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import fontkit from "@pdf-lib/fontkit";
import { type Color, PageSizes, PDFDocument, type PDFFont, type PDFImage, rgb } from "@cantoo/pdf-lib";

const [PAGE_WIDTH, PAGE_HEIGHT] = PageSizes.A4;
const MARGIN = 48;
const FOOT = 64;
const TEXT_WIDTH = PAGE_WIDTH - 2 * MARGIN;

export const inks = {
  text: rgb(0.07, 0.07, 0.07),
  faint: rgb(0.4, 0.44, 0.52),
  accent: rgb(0.33, 0.32, 1),
  rule: rgb(0.88, 0.9, 0.93),
};

type Look = { size?: number; bold?: boolean; ink?: Color; indent?: number };

/** The fonts that every PDF reader has lack most letters beyond English. */
async function embedFace(document: PDFDocument, face: string) {
  const file = join(__dirname, `../../node_modules/@expo-google-fonts/inter/${face}/Inter_${face}.ttf`);
  // Alternate glyphs would be set at a wrong width, and be lost to whoever copies the text.
  return document.embedFont(await readFile(file), { features: { calt: false, ccmp: false, locl: false } });
}

/** Breaks at blanks, and inside a word that is wider than a line. */
function wrap(text: string, width: number, widthOf: (text: string) => number) {
  return text.split("\n").flatMap((paragraph) => {
    const lines = [""];
    const pieces = paragraph.split(/(?<= )/).flatMap((word) => (widthOf(word) > width ? [...word] : word));
    for (const piece of pieces) {
      if (widthOf((lines.at(-1) + piece).trimEnd()) > width) lines.push(piece);
      else lines[lines.length - 1] += piece;
    }
    return lines;
  });
}

export async function createPageWriter(title: string) {
  const document = await PDFDocument.create();
  document.registerFontkit(fontkit);
  document.setTitle(title);
  const regular = await embedFace(document, "400Regular");
  const heavy = await embedFace(document, "600SemiBold");
  const known = new Set(regular.getCharacterSet());
  const printable = (text: string) =>
    text
      .normalize()
      .replace(/[^\S\n]/g, " ")
      .replace(/./gu, (sign) => (known.has(sign.codePointAt(0)!) ? sign : "?"));

  let page = document.addPage(PageSizes.A4);
  let y = PAGE_HEIGHT - MARGIN;

  /** Turns the page unless this much still fits on it. */
  function reserve(height: number) {
    if (y - height >= FOOT) return;
    page = document.addPage(PageSizes.A4);
    y = PAGE_HEIGHT - MARGIN;
  }

  const flushRight = (text: string, font: PDFFont, size: number) =>
    PAGE_WIDTH - MARGIN - font.widthOfTextAtSize(text, size);

  return {
    reserve,
    skip: (height: number) => void (y -= height),

    /** `figure` stands at the right end of the first line. */
    write(text: string, { size = 10, bold, ink = inks.text, indent = 0 }: Look = {}, figure = "") {
      const font = bold ? heavy : regular;
      const look = { font, size, color: ink };
      const right = printable(figure);
      const width = flushRight(right, font, size) - MARGIN - indent - (right ? 24 : 0);
      wrap(printable(text), width, (part) => font.widthOfTextAtSize(part, size)).forEach((line, index) => {
        reserve(size * 1.5);
        y -= size * 1.5;
        const baseline = y + size * 0.4;
        page.drawText(line, { ...look, x: MARGIN + indent, y: baseline });
        if (right && index === 0)
          page.drawText(right, { ...look, x: flushRight(right, font, size), y: baseline });
      });
    },

    rule(color = inks.rule) {
      page.drawRectangle({ x: MARGIN, y: y - 7, width: TEXT_WIDTH, height: 0.75, color });
      y -= 14;
    },

    /** JPEG pictures side by side, each with its caption below. */
    async pictures(row: [caption: string, jpeg: Buffer][]) {
      const width = (TEXT_WIDTH - 12 * (row.length - 1)) / row.length;
      const images: PDFImage[] = [];
      // The library reads a buffer's memory from its start, which a pooled buffer shares with others.
      for (const [, jpeg] of row) images.push(await document.embedJpg(Uint8Array.from(jpeg)));
      const height = Math.max(...images.map((image) => image.scaleToFit(width, 260).height));
      reserve(height + 18);
      y -= height;
      images.forEach((image, index) => {
        const x = MARGIN + index * (width + 12);
        page.drawImage(image, { x, y, ...image.scaleToFit(width, 260) });
        page.drawText(row[index]![0], { x, y: y - 14, font: regular, size: 9, color: inks.faint });
      });
      y -= 18;
    },

    /** Numbers the pages; resolves with the file as base64. */
    finish() {
      const look = { y: 36, font: regular, size: 8, color: inks.faint };
      document.getPages().forEach((sheet, index, all) => {
        const number = `Page ${index + 1} of ${all.length}`;
        sheet.drawText(title, { ...look, x: MARGIN });
        sheet.drawText(number, { ...look, x: flushRight(number, regular, look.size) });
      });
      return document.saveAsBase64();
    },
  };
}
