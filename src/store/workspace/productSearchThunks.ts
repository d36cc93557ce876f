// Finds products that look like what a picture shows.
import { appendFile } from "@/core/api/filePart";
import { detectProducts, searchProducts } from "@/core/api/productSearchApi";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";
import { selectEditorActiveImage } from "../editor/editorSelectors";

/** Looks at the given file, else at the picture that the search was opened for, else at the editor's. */
export const detectObjectsAsyncThunk = createAppThunk(
  "workspace/productSearch/detectObjects",
  async (args: { imageFile?: { uri: string } } | undefined, { getState }) => {
    const state = getState();
    const { imageId } = state.workspace.productSearch;
    const form = new FormData();
    if (imageId && !args?.imageFile) form.append("imageId", imageId);
    else {
      const picture = args?.imageFile?.uri ?? selectEditorActiveImage(state);
      await appendFile(form, "image", required(picture, "No image found"));
    }
    const { result, imageWidth, imageHeight, sourceImageId } = await detectProducts(form);
    return { detectedObjects: required(result), imageWidth, imageHeight, sourceImageId };
  },
);

export const visualSearchProductsAsyncThunk = createAppThunk(
  "workspace/productSearch/visualSearch",
  async (_: void, { getState }) => {
    const { imageId, cropArea } = getState().workspace.productSearch;
    const { value } = await searchProducts({ imageId, cropArea });
    return required(value, "Something went wrong visualSearchResults");
  },
);
