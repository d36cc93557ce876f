import { config } from "@/core/config";
import { createLocalProductAnalytics } from "./localProductAnalytics";
import { createPostHog } from "./postHog";
import type { Batch, ProductAnalytics } from "./types";

const batch: Batch = { size: 5, interval: 5000 };
const key = config.keys.productAnalytics;

/** The one client of the product-analytics service. */
export const productAnalytics: ProductAnalytics = key
  ? createPostHog(key, config.productAnalyticsHost, batch)
  : createLocalProductAnalytics(batch);
