// The catalogues that a render is configured from, as the last successful fetch brought them.
import type { ActionReducerMapBuilder } from "@reduxjs/toolkit";
import type { SpaceCatalog, StyleCatalog } from "@/core/api/projectTypes";
import { fulfilled, pending, rejected, type Outcome } from "./workspaceActionTypes";
import { initialWorkspaceState, type WorkspaceState } from "./workspaceState";

/**
 * A failed fetch of the styles only lowers the loading flag, so the catalogue of the last success
 * stays usable. Rooms and exterior types are replaced together and have no loading flag here.
 */
export function addCatalogueReactions(builder: ActionReducerMapBuilder<WorkspaceState>) {
  builder
    .addCase(pending("getStylesAsyncThunk"), ({ styles }) => {
      styles.loading = true;
    })
    .addCase(fulfilled("getStylesAsyncThunk"), (state, { payload }: Outcome<StyleCatalog>) =>
      keepStyleCatalog(state, payload),
    )
    .addCase(rejected("getStylesAsyncThunk"), ({ styles }) => {
      styles.loading = false;
    })
    .addCase(fulfilled("getSpacesAsyncThunk"), (state, { payload }: Outcome<SpaceCatalog>) => {
      state.rooms = payload.rooms;
      state.exteriorTypes = payload.exteriorTypes;
    });
}

/**
 * Spreads one answer over several fields of the state. Paint colours and props that the answer
 * leaves out fall back to their initial values, not to those of the previous fetch. What is not
 * named in the destructuring stays together as the styles.
 */
function keepStyleCatalog(state: WorkspaceState, catalogue: StyleCatalog) {
  const {
    wallSubOptions,
    flooringSubOptions,
    skySubOptions,
    landscapingSubOptions,
    roofingSubOptions,
    colorTones,
    exteriorColorTones,
    exteriorMaterials,
    interiorPaintColors = initialWorkspaceState.interiorPaintColors,
    exteriorPaintColors = initialWorkspaceState.exteriorPaintColors,
    props = initialWorkspaceState.props,
    ...styles
  } = catalogue;
  // The whole object is replaced, so no list of an earlier answer survives beside the new ones.
  state.styles = { loading: false, ...styles };
  state.styleSubOptions = {
    wallSubOptions,
    flooringSubOptions,
    skySubOptions,
    landscapingSubOptions,
    roofingSubOptions,
  };
  // These have no fallback: one that the answer lacks becomes undefined in the state.
  Object.assign(state, { colorTones, exteriorColorTones, exteriorMaterials });
  Object.assign(state, { interiorPaintColors, exteriorPaintColors, props });
}
