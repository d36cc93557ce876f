// Reducers that do nothing but keep their payload.
import type { PayloadAction } from "@reduxjs/toolkit";
import type { WorkspaceState } from "./workspaceState";

/**
 * The field is fixed first and the reducer comes back, with its payload typed as that field. The
 * assignment changes the draft that Redux Toolkit hands to a reducer.
 */
export const store =
  <Field extends keyof WorkspaceState>(field: Field) =>
  (state: WorkspaceState, { payload }: PayloadAction<WorkspaceState[Field]>) => {
    state[field] = payload;
  };

type Part = "options" | "steps" | "controls" | "imageViewer" | "imageSaving" | "panel" | "productSearch";

/**
 * The same one level down: only the named field of the part is replaced, and its neighbours stay.
 */
export const storeIn =
  <In extends Part, Field extends keyof WorkspaceState[In]>(part: In, field: Field) =>
  (state: WorkspaceState, { payload }: PayloadAction<WorkspaceState[In][Field]>) => {
    state[part][field] = payload;
  };
