/*
 * Two requests for making pictures from a description: one fetches sample pictures, the other
 * sends the prompt and style held in the store and returns the generated pictures. Both treat the
 * list in the answer as optional and then demand it, so an answer without one rejects the thunk
 * instead of passing on nothing.
 */
import { service } from "@/core/api/clients";
import { keepGood, optional } from "@/core/api/shape";
import { showDialog } from "@/core/overlays";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";
import type { DescribeResultImage, DescribeSampleImage } from "./describeModeState";

export const getDescribeModeInspirationImages = createAppThunk(
  "describeMode/getInspirationImages",
  async () => {
    const { data } = await service.get<{ sampleImages?: DescribeSampleImage[] }>("createMode/sampleImages", {
      expect: { sampleImages: optional(keepGood({ image: "text", prompt: optional("text") })) },
    });
    return { inspirationImages: required(data.sampleImages, "No inspiration images") };
  },
);

type DescribeCreateRequest = { prompt: string; style_id: string; selected_image?: string };

/** With `selectedImage`, more like that one. */
export const describeModeCreate = createAppThunk(
  "describeMode/create",
  async (like: { selectedImage: string } | undefined, { getState, requestId }) => {
    const { prompt, selectedStyleId } = getState().describeMode;
    const request: DescribeCreateRequest = {
      prompt,
      style_id: selectedStyleId,
      selected_image: like?.selectedImage,
    };
    const { data } = await service.post<{ generatedImages?: DescribeResultImage[] }>(
      "describeMode/create",
      request,
      {
        expect: { generatedImages: optional(keepGood({ image: "text" })) },
      },
    );
    // The state is read again after the wait, because the user may have left these results
    // meanwhile. Only a request that is still awaited opens the dialog; without a list the thunk
    // rejects in either case.
    if (!data.generatedImages && getState().describeMode.awaited.includes(requestId))
      showDialog({
        title: "Something went wrong, please try again later! if the problem persists please contact us.",
      });
    return { results: required(data.generatedImages, "No generated images") };
  },
);
