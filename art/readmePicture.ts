// Writes the README's picture from those that the last `npm test` took: npx tsx art/readmePicture.ts
import sharp from "sharp";

/** The main road, and below it what stands around it. */
const rows = [
  [
    "a-project-starts-on-the-home-and-goes-on-from-there-two-projects",
    "a-style-is-found-in-the-library-and-a-material-takes-its-place-styles",
    "a-prompt-becomes-a-result-that-is-undone-redone-and-built-on-style",
    "the-feed-grows-to-twenty-pictures-which-are-compared-shared-and-saved-compared",
    "among-200-projects-two-are-pinned-and-one-is-deleted-pinned",
  ],
  [
    "an-estimate-is-edited-moved-saved-and-found-the-same-again-overview",
    "walls-are-painted-and-unpainted-by-a-tap-painted",
    "a-consultation-is-asked-for-read-rated-and-revised-second-revision",
    "a-chat-with-a-photo-is-there-again-after-a-restart-answered",
    "the-forum-is-read-to-its-end-though-pages-fail-first-page",
  ],
];

const [width, height, gap] = [309, 686, 25];
const edge = { top: 1, bottom: 1, left: 1, right: 1, background: "#C9CED8" };

async function write() {
  const phones = rows.flatMap((row, y) =>
    row.map(async (name, x) => ({
      input: await sharp(`journeys/pictures/${name}.png`).resize(width, height).extend(edge).toBuffer(),
      left: gap + x * (width + gap),
      top: gap + y * (height + gap),
    })),
  );
  const size = {
    width: gap + rows[0]!.length * (width + gap),
    height: gap + rows.length * (height + gap),
  };
  await sharp({ create: { ...size, channels: 3, background: "#F2F4F7" } })
    .composite(await Promise.all(phones))
    .jpeg({ quality: 82, mozjpeg: true })
    .toFile("docs/plinthora.jpg");
}

void write();
