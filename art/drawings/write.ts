// Writes the app's icons, its drawn illustrations and its sound: npx tsx art/drawings/write.ts
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import sharp from "sharp";
import * as brand from "./brand";
import { coinSound } from "./coinSound";
import * as icons from "./icons";
import * as illustrations from "./illustrations";
import { portraits } from "./portraits";
import type { Drawing } from "./svg";

/** Each file with its drawing and its width in pixels. */
const files: Record<string, [Drawing, number]> = {
  "app/icon": [brand.appIcon, 1024],
  "app/adaptive-background": [brand.adaptiveBackground, 432],
  "app/adaptive-foreground": [brand.adaptiveForeground, 432],
  "app/adaptive-monochrome": [brand.adaptiveMonochrome, 432],
  "app/splash": [brand.splash, 768],
  "app/notification": [brand.notification, 96],
  "app/favicon": [brand.favicon, 96],
  "icons/agent": [brand.agent, 288],
  "icons/newIcon": [brand.roundedIcon, 192],
  "icons/apple-messages": [icons.messages, 192],
  "icons/before-after": [icons.beforeAfter, 144],
  "icons/capture": [icons.capture, 144],
  "icons/copy-link": [icons.link, 144],
  "icons/empty-room": [icons.emptyRoom, 288],
  "icons/gmail": [icons.redMail, 144],
  "icons/instagram": [icons.photos, 192],
  "icons/option": [icons.more, 144],
  "icons/outlook": [icons.blueMail, 144],
  "icons/paint-area": [icons.paintArea, 96],
  "icons/renovation-room": [icons.furnishedRoom, 288],
  "icons/telegram": [icons.send, 192],
  "icons/whatsapp": [icons.chat, 192],
  "illustrations/laurel": [illustrations.laurel, 1080],
  "illustrations/share": [illustrations.share, 576],
};

const assets = join(__dirname, "../../src/assets");

// The local backend serves these, so they lie outside the app's assets.
for (const [name, portrait] of Object.entries(portraits))
  files[`../../backend/pictures/library/designers/${name}`] = [portrait, 288];

async function write() {
  for (const [name, [{ width, height, body }, pixels]] of Object.entries(files)) {
    const size = `width="${pixels}" height="${(pixels * height) / width}" viewBox="0 0 ${width} ${height}"`;
    const svg = Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" ${size}>${body}</svg>`);
    await sharp(svg)
      .png({ compressionLevel: 9 })
      .toFile(join(assets, `${name}.png`));
  }
  // What the browser's page shows until the script has run.
  const { width, height, body } = brand.splash;
  const splash = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body}</svg>\n`;
  writeFileSync(join(assets, "../../public/splash.svg"), splash);
  writeFileSync(join(assets, "audios/coins.wav"), coinSound());
  console.log(`${Object.keys(files).length} pictures and the sound written`);
}

void write();
