/*
 * Opens the configured store address, which may be a web or `market` one.
 */
import { config } from "@/core/config";
import { openLink, WEB_SCHEMES } from "./openLink";

export const openStorePage = () => openLink(config.storeUrl, [...WEB_SCHEMES, "market"]);
