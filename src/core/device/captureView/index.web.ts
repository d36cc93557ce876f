import { parseDataUrl } from "@/core/utils/dataUrl";
import { containedSize } from "@/core/utils/geometry";
import type { CaptureView } from "./types";

/** Fitted whole into the box, as the app shows its pictures. */
function drawContained(context: CanvasRenderingContext2D, picture: ImageBitmap, box: DOMRect) {
  const { width, height } = containedSize(picture, box);
  context.drawImage(
    picture,
    box.x + (box.width - width) / 2,
    box.y + (box.height - height) / 2,
    width,
    height,
  );
}

async function drawingOf(element: SVGElement) {
  const picture = new Image();
  picture.src = `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(element))}`;
  await picture.decode();
  return picture;
}

/** Browsers cannot photograph a page, so what the view holds is drawn once more. */
export const captureView: CaptureView = async (view) => {
  const element = view as unknown as HTMLElement | null;
  if (!element) return undefined;
  const frame = element.getBoundingClientRect();
  const canvas = Object.assign(document.createElement("canvas"), {
    width: frame.width,
    height: frame.height,
  });
  const context = canvas.getContext("2d")!;
  context.translate(-frame.x, -frame.y);
  for (const part of element.querySelectorAll<HTMLImageElement | SVGSVGElement>("img, svg")) {
    const box = part.getBoundingClientRect();
    if (part instanceof SVGElement) {
      if (part.checkVisibility({ opacityProperty: true }))
        context.drawImage(await drawingOf(part), box.x, box.y, box.width, box.height);
    } else {
      // React Native's `Image` paints its picture as a background, and hides this element. The picture is fetched anew:
      // one that the page has loaded from elsewhere may be shown but not read.
      drawContained(context, await createImageBitmap(await (await fetch(part.src)).blob()), box);
    }
  }
  return parseDataUrl(canvas.toDataURL("image/png"))?.base64;
};
