/*
 * Chooses the layer over the picture by the selected option. A prop's layer stays mounted behind a
 * result and hides itself, while the brush is removed there. Without an option nothing is laid
 * over.
 */
import { useAppSelector } from "@/store/hooks";
import {
  selectIsTransformResultView,
  selectPanelTransformSelectedOption,
} from "@/store/workspace/transformSelectors";
import { HighlightLayer } from "./HighlightLayer";
import { PropsLayer } from "./PropsLayer";
import type { TransformRefs } from "./transformRefs";

/** What the transform tool lays over the panel's picture. */
export function TransformLayers(refs: TransformRefs) {
  const option = useAppSelector(selectPanelTransformSelectedOption);
  const isResultView = useAppSelector(selectIsTransformResultView);
  if (option === "props") return <PropsLayer {...refs} />;
  return option === "custom" && !isResultView && <HighlightLayer />;
}
