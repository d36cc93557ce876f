import type { DetectedObject, ProductSearchCropArea } from "@/core/api/productSearchApi";
import type { Size } from "@/core/utils/geometry";

export const WHOLE_PICTURE: ProductSearchCropArea = { top: "0", bottom: "1", left: "0", right: "1" };

/** An object with fewer than three corners has no area. A coordinate that is left out is 0. */
export const areasOf = (objects: DetectedObject[] = []): ProductSearchCropArea[] =>
  objects.flatMap(({ vertices }) => {
    const [a, b, c] = vertices ?? [];
    if (!a || !b || !c) return [];
    return {
      top: String(a.y ?? 0),
      bottom: String(c.y ?? 0),
      left: String(a.x ?? 0),
      right: String(b.x ?? 0),
    };
  });

/** In points of the picture's box. */
export const rectangleOf = ({ top, bottom, left, right }: ProductSearchCropArea, box: Size) => ({
  left: Number(left) * box.width,
  top: Number(top) * box.height,
  width: (Number(right) - Number(left)) * box.width,
  height: (Number(bottom) - Number(top)) * box.height,
});

/** Without a ratio the box has no area. */
export function pictureBox(ratio: number | undefined, window: Size): Size {
  if (!ratio || !Number.isFinite(ratio)) return { width: 0, height: 0 };
  const upright = (window.height / 2) * 0.93;
  // In a window that lies on its side, the full width would put the picture under the sheet.
  const width = ratio < 1 ? upright * ratio : Math.min(window.width - 20, window.height * 0.55 * ratio);
  return { width, height: width / ratio };
}
