// The arithmetic of zooming and moving content inside a frame. Offsets and points are measured from the middle of
// the frame, in its own points; a content point p shows at offset + scale × p. Everything runs on either thread.
import { clamp, type Point, type Size } from "@/core/utils/geometry";

/** How far the content may be moved each way before its edge enters the frame; 0 where all of it shows. */
export function offsetLimit(content: Size, frame: Size, scale: number): Point {
  "worklet";
  return {
    x: Math.max(0, (content.width * scale - frame.width) / 2),
    y: Math.max(0, (content.height * scale - frame.height) / 2),
  };
}

export function clampOffset(offset: Point, limit: Point): Point {
  "worklet";
  return { x: clamp(offset.x, -limit.x, limit.x), y: clamp(offset.y, -limit.y, limit.y) };
}

/** Past the limit a finger moves the content by only a share of its way. */
export function resist(value: number, limit: number, give: number) {
  "worklet";
  const held = clamp(value, -limit, limit);
  return held + (value - held) * give;
}

/** The offset that keeps the content under `from` there while the scale changes and the fingers move to `to`. */
export function offsetAbout(offset: Point, growth: number, from: Point, to: Point = from): Point {
  "worklet";
  return { x: to.x - (from.x - offset.x) * growth, y: to.y - (from.y - offset.y) * growth };
}
