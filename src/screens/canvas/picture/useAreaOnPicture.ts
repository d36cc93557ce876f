// A marked area stays on its part of the picture when the window, and with it the picture's box, changes its size.
import { useEffect, useEffectEvent } from "react";
import { middleOf, pointInside } from "@/components/marking/selection/selectionGeometry";
import { containedSize, type Point, type Size } from "@/core/utils/geometry";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { changeMarkedArea } from "@/store/workspace/workspaceActions";
import { selectMarkedArea } from "@/store/workspace/workspaceOptionSelectors";

/** The outline, drawn in one box, over the same part of the picture in another. */
export function moveOutline(path: string, picture: Size, from: Size, to: Size): Point[] {
  const [before, after] = [from, to].map((box) => middleOf(box, containedSize(picture, box)));
  const scale = after!.width / before!.width;
  return [...path.matchAll(/([-\d.e]+) ([-\d.e]+)/g)].map(([, x, y]) =>
    pointInside(
      {
        x: after!.x + (Number(x) - before!.x) * scale,
        y: after!.y + (Number(y) - before!.y) * scale,
      },
      to,
    ),
  );
}

export function useAreaOnPicture(box: Size, picture: Size) {
  const dispatch = useAppDispatch();
  const area = useAppSelector(selectMarkedArea);
  const isMoved = area?.box && (area.box.width !== box.width || area.box.height !== box.height);
  const follow = useEffectEvent(() => {
    if (!area?.box || !area.currentPathData) return;
    const outline = moveOutline(area.currentPathData, picture, area.box, box);
    dispatch(
      changeMarkedArea({
        currentPathData: `M ${outline.map(({ x, y }) => `${x} ${y}`).join(" L ")} Z`,
        box,
      }),
    );
  });
  useEffect(() => {
    if (isMoved) follow();
  }, [isMoved]);
}
