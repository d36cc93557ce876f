import { service } from "@/core/api/clients";
import { optional } from "@/core/api/shape";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";
import type { DescribeSampleImage } from "./describeModeState";

export const getDescribeModeInspirationImages = createAppThunk(
  "describeMode/getInspirationImages",
  async () => {
    const { data } = await service.get<{ sampleImages?: DescribeSampleImage[] }>("createMode/sampleImages", {
      expect: { sampleImages: optional([{ image: "text" }]) },
    });
    return { inspirationImages: required(data.sampleImages, "No inspiration images") };
  },
);
