// Loads the catalogues. The bubble slice keeps its part of the same answer.
import { fetchSpaceCatalog, fetchStyleCatalog } from "@/core/api/catalogueApi";
import { createAppThunk } from "../createAppThunk";

export const getStylesAsyncThunk = createAppThunk("workspace/getStyles", fetchStyleCatalog);
export const getSpacesAsyncThunk = createAppThunk("workspace/getSpaces", fetchSpaceCatalog);
