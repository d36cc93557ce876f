import type { CostOverviewParams } from "@/core/routes";
import { imageUrlFromUnknown } from "@/core/utils/imageUrl";

/** The route's parameters, of which any may be missing, and the addresses of the two pictures on show. */
export type Visit = Partial<CostOverviewParams> & {
  actualBeforeImageUrl?: string;
  actualAfterImageUrl?: string;
};

const addressOf = (reference?: string | null) => (reference ? imageUrlFromUnknown(reference) : undefined);

/** Finds each picture's address by whatever the route knows of it. */
export const visitOf = (params: Partial<CostOverviewParams> = {}): Visit => ({
  ...params,
  actualBeforeImageUrl:
    params.beforeImageUrl || addressOf(params.originalImageId || params.originalBeforeImageUrl),
  actualAfterImageUrl: params.afterImageUrl || addressOf(params.savedImageId || params.savedImageUrl),
});

export const messageOf = (error: unknown) => (error instanceof Error && error.message) || "Unknown error";
