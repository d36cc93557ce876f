/*
 * Stacks the project's views over the canvas, which stays mounted beneath them and so keeps its
 * state. Saved images and saved estimates are mounted only while their flags in the store are set,
 * whereas the single image view and the drawer are rendered in every case. The order of the
 * siblings matters: a later one is drawn over an earlier one.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { coveredIf } from "@/components/overlays/coveredIf";
import { ProjectSavedEstimates } from "@/flows/cost/ProjectSavedEstimates";
import { WorkspaceDrawer } from "@/flows/workspace/drawer/WorkspaceDrawer";
import { ProjectSavedImages } from "@/flows/workspace/savedImages/ProjectSavedImages";
import { SavedImageView } from "@/flows/workspace/savedImages/SavedImageView";
import { selectTopLayer } from "@/flows/workspace/layers/WorkspaceLayer";
import { useAppSelector } from "@/store/hooks";
import {
  selectWorkspaceShowSavedEstimates,
  selectWorkspaceShowSavedImages,
} from "@/store/workspace/screenSelectors";

/** The canvas, and over it whichever of the project's views are open. */
export function CanvasLayers({ children }: { children: ReactNode }) {
  // Compared with undefined and not tested for truth, so that any layer value at all counts as
  // covering the canvas.
  const isCovered = useAppSelector(selectTopLayer) !== undefined;
  const showsImages = useAppSelector(selectWorkspaceShowSavedImages);
  const showsEstimates = useAppSelector(selectWorkspaceShowSavedEstimates);
  return (
    <>
      <View {...coveredIf(isCovered)} collapsable={false} style={{ flex: 1 }}>
        {children}
      </View>
      {showsImages && <ProjectSavedImages />}
      {showsEstimates && <ProjectSavedEstimates />}
      <SavedImageView />
      <WorkspaceDrawer />
    </>
  );
}
