// What the transform tool's two halves, on the canvas and under it, hold of each other. Only types come from the 3D
// libraries here: their code loads with the scene.
import type { RootState as SceneState } from "@react-three/fiber";
import { type RefObject, useRef } from "react";
import type { SheetHandle } from "@/components/overlays/sheets/useSheetHandle";

export type TransformRefs = {
  /** Empty while no scene is mounted. */
  threeDSceneStateRef: RefObject<SceneState | null>;
  /** The sheet of props. */
  bottomSheetModalRef: RefObject<SheetHandle | null>;
};

export function useTransformRefs(): TransformRefs {
  const threeDSceneStateRef = useRef<SceneState>(null);
  const bottomSheetModalRef = useRef<SheetHandle>(null);
  return { threeDSceneStateRef, bottomSheetModalRef };
}
