/*
 * Sends a chosen picture to the style analysis as a form and returns the project from the reply.
 * Its actions carry the type of styleAnalysis.
 */
import { appendFile } from "@/core/api/filePart";
import { analyzeStyles } from "@/core/api/projectApi";
import type { ChosenAsset } from "@/core/routes";
import { required } from "@/core/utils/required";
import { selectBubbleProjectId } from "@/store/bubble/bubbleSelectors";
import { styleAnalysis } from "@/store/bubble/bubbleOperations";
import { createAppThunk } from "@/store/createAppThunk";

/** Gives the bubble slice's project a style made of a picture. */
export const styleTransferImageAsyncThunk = createAppThunk(
  styleAnalysis.type,
  async ({ remoteUri, localAsset, userAsset }: ChosenAsset, { getState }) => {
    // Read before anything is awaited, so the style goes to the project that was open at the
    // start.
    const collectionId = required(selectBubbleProjectId(getState()));
    const form = new FormData();
    // Exactly one source is sent, the first one present.
    if (remoteUri) form.append("imageUri", remoteUri);
    else if (localAsset) await appendFile(form, "image", localAsset.uri);
    else if (userAsset) form.append("userAssetId", userAsset.id);
    form.append("collectionId", collectionId);
    return required((await analyzeStyles(form)).project);
  },
);
