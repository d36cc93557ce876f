// The open project with everything chosen for it and made of it. See `workspaceState.ts` for how its files fit
// together.
import { createSlice } from "@reduxjs/toolkit";
import { resetExcept } from "../resetExcept";
import { accountChanged } from "../session/sessionActions";
import { addAssistantReactions } from "./assistantReactions";
import { addCatalogueReactions } from "./catalogueReactions";
import { choiceReducers } from "./choiceReducers";
import { optionReducers } from "./optionReducers";
import { paintReducers } from "./paintReducers";
import { addPanelReactions } from "./panelReactions";
import { panelReducers } from "./panelReducers";
import { addProjectReactions } from "./projectReactions";
import { projectReducers } from "./projectReducers";
import { addRenovationReactions } from "./renovationReactions";
import { renovationReducers } from "./renovationReducers";
import { screenReducers } from "./screenReducers";
import { catalogueFields, initialWorkspaceState } from "./workspaceState";

/**
 * Builds the workspace reducer from groups of plain reducers and from reactions to actions created
 * elsewhere. The groups are spread into one object, so their names must differ across all of them:
 * on a clash the later group silently replaces the earlier one.
 */
export const workspaceSlice = createSlice({
  name: "workspace",
  initialState: initialWorkspaceState,
  reducers: {
    ...projectReducers,
    ...renovationReducers,
    ...choiceReducers,
    ...optionReducers,
    ...screenReducers,
    ...panelReducers,
    ...paintReducers,
  },
  // Redux Toolkit throws if one action type gets two `addCase` calls, or if a case is added after
  // a matcher. This binds the helpers together, in the order they are called.
  extraReducers: (builder) => {
    // The catalogue fields are held back from the reset because they do not depend on the account.
    builder.addCase(accountChanged, (state) => resetExcept(state, initialWorkspaceState, catalogueFields));
    addProjectReactions(builder);
    addRenovationReactions(builder);
    addAssistantReactions(builder);
    addCatalogueReactions(builder);
    addPanelReactions(builder);
  },
});
