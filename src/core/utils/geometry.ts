export type Size = { width: number; height: number };
export type Point = { x: number; y: number };

export function clamp(value: number, low: number, high: number) {
  "worklet";
  return Math.min(Math.max(value, low), high);
}

/** The size of a picture that is fitted whole into the frame. */
export function containedSize(picture: Size, frame: Size): Size {
  const scale = Math.min(frame.width / picture.width, frame.height / picture.height);
  return Number.isFinite(scale) ? { width: picture.width * scale, height: picture.height * scale } : frame;
}

/** A square counts as upright. The service gives some sizes as text. */
export const isVerticalImage = (width: number | string, height: number | string) =>
  Number(width) / Number(height) <= 1;
