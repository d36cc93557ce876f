import { service } from "@/core/api/clients";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";
import type { DescribeSampleImage } from "./describeModeState";

export const getDescribeModeInspirationImages = createAppThunk(
  "describeMode/getInspirationImages",
  async () => {
    const { data } = await service.get<{ sampleImages?: DescribeSampleImage[] }>("createMode/sampleImages");
    return { inspirationImages: required(data.sampleImages, "No inspiration images") };
  },
);
