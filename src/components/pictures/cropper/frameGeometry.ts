// The geometry of the crop frame, in points of the drawn picture. All of it runs on the gestures' thread.
import type { Size } from "@/core/utils/geometry";

export type Frame = Size & { x: number; y: number };
/** Which corner is held: 0 is the left or top one, 1 the right or bottom one. */
export type Corner = { x: 0 | 1; y: 0 | 1 };

const smallest = 48;

/** Where the picture is smaller than `low`, the picture wins. */
const limit = (value: number, low: number, high: number) => {
  "worklet";
  return Math.max(Math.min(low, high), Math.min(value, high));
};

/** The whole picture, or the largest square in its middle. */
export function firstFrame({ width, height }: Size, isSquare: boolean): Frame {
  if (!isSquare) return { x: 0, y: 0, width, height };
  const side = Math.min(width, height);
  return { x: (width - side) / 2, y: (height - side) / 2, width: side, height: side };
}

export function moveFrame(frame: Frame, dx: number, dy: number, picture: Size): Frame {
  "worklet";
  return {
    ...frame,
    x: limit(frame.x + dx, 0, picture.width - frame.width),
    y: limit(frame.y + dy, 0, picture.height - frame.height),
  };
}

/** Drags one corner; the opposite one stays. */
export function resizeFrame(
  frame: Frame,
  corner: Corner,
  [dx, dy]: [number, number],
  picture: Size,
  isSquare: boolean,
): Frame {
  "worklet";
  const roomX = corner.x ? picture.width - frame.x : frame.x + frame.width;
  const roomY = corner.y ? picture.height - frame.y : frame.y + frame.height;
  let width = limit(frame.width + (corner.x ? dx : -dx), smallest, roomX);
  let height = limit(frame.height + (corner.y ? dy : -dy), smallest, roomY);
  if (isSquare) width = height = limit(Math.max(width, height), smallest, Math.min(roomX, roomY));
  return {
    x: corner.x ? frame.x : frame.x + frame.width - width,
    y: corner.y ? frame.y : frame.y + frame.height - height,
    width,
    height,
  };
}

/** Grows or shrinks the frame around its middle, in its own shape. */
export function scaleFrame(frame: Frame, factor: number, picture: Size): Frame {
  "worklet";
  const least = smallest / Math.min(frame.width, frame.height);
  const most = Math.min(picture.width / frame.width, picture.height / frame.height);
  const scale = limit(factor, least, most);
  const [width, height] = [frame.width * scale, frame.height * scale];
  const middle = { x: frame.x + (frame.width - width) / 2, y: frame.y + (frame.height - height) / 2 };
  return moveFrame({ ...middle, width, height }, 0, 0, picture);
}

/** The same frame in pixels of the picture itself, never beyond its edge. */
export function toPixels(frame: Frame, drawn: Size, picture: Size): Frame {
  const scale = picture.width / drawn.width;
  const x = Math.round(frame.x * scale);
  const y = Math.round(frame.y * scale);
  return {
    x,
    y,
    width: Math.min(Math.round(frame.width * scale), picture.width - x),
    height: Math.min(Math.round(frame.height * scale), picture.height - y),
  };
}
