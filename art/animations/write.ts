// Writes the app's vector animations: npx tsx art/animations/write.ts
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { coinsEarned } from "./coins";
import * as hints from "./hints";
import { lassoHint } from "./lassoHint";
import * as own from "./ownDocuments";
import { INDIGO, INK, SILVER, WHITE } from "./palette";
import * as spinners from "./spinners";

/**
 * Asynchronous only because `coinsEarned` is awaited. Every document is built before the first
 * file is written, so an error while building leaves the existing files as they were.
 */
async function write() {
  // Each key becomes a file name. Renaming one writes a new file and leaves the old one in the
  // folder, since nothing here deletes.
  const documents = {
    AiLoading: spinners.aiLoading(),
    AnimationDots: spinners.dots(INK, false),
    AnimationsDots2: spinners.dots(INDIGO, true),
    ArrowDown: own.arrowDown(),
    ArrowLeft: hints.chevrons(INK, 180, 1),
    ArrowsUp: own.arrowsUp(WHITE),
    ArrowsUpDark: own.arrowsUp("#20272C"),
    Background: spinners.background(),
    BlackSpinner: spinners.spinner({ paint: "#000000", width: 8 }),
    BoxLoading: spinners.boxLoading(),
    CenterBubble: own.centerBubble(),
    ChipLoading: spinners.chipLoading(),
    CoinsEarned: await coinsEarned(),
    FingerBrush: hints.fingerBrush(),
    FullScan: spinners.fullScan(),
    Giftbox: hints.giftbox(),
    GridImageLoading: spinners.gridImageLoading(),
    HandMark: hints.handMark(),
    HandMarkWhite: hints.handMarkWhite(),
    Help: hints.help(),
    ImagePlaceHolderAnimation: spinners.imagePlaceholder(),
    LassoHint: lassoHint(),
    LinesCircling: spinners.linesCircling(),
    MobileDotsAnimation: own.mobileDotsAnimation(),
    NextIcon: hints.chevrons(INDIGO, 0, 2),
    PaintLoading: hints.paintLoading(),
    PaintTap: hints.paintTap(),
    Palette: hints.palette(),
    PencilLoading: hints.pencilLoading(),
    Pinch: hints.pinch(),
    PulseLoading: own.pulseLoading(),
    SmallSpinner: spinners.spinner({ paint: INDIGO, width: 15, frames: 48 }),
    Spinner: spinners.spinner({ paint: INDIGO, track: "#E4E4FB", width: 9 }),
    SpinnerBlack: spinners.spinner({ paint: INK, track: SILVER, width: 9 }),
    SwipeLeft: hints.swipeLeft(),
    SwipeLeft2: hints.swipeCards(),
  };

  // Resolved from this script's own folder, so the working directory doesn't matter. The target
  // folder must already exist: `writeFileSync` creates files, not folders.
  const folder = join(__dirname, "../../src/animations/documents");
  for (const [name, document] of Object.entries(documents)) {
    // Existing files are overwritten, each as one line of JSON with a closing line break.
    writeFileSync(join(folder, `${name}.json`), `${JSON.stringify(document)}\n`);
  }
  console.log(`${Object.keys(documents).length} animations written`);
}

// Nothing catches a rejection here, so in current Node a failure ends the process with an error
// code.
void write();
