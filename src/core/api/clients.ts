/*
 * Makes one client per backend service at import time, from the hosts in the configuration. They
 * differ in the header sources asked for each request and in whether a 401 is kept out of crash
 * reporting.
 */
import { config } from "@/core/config";
import { createClient } from "./createClient";
import { contextHeaders, identityHeaders } from "./requestHeaders";

const { hosts } = config;

/** The main API. */
export const service = createClient(hosts.main, {
  headers: [identityHeaders, contextHeaders],
  mark401: true,
});

export const compVisionService = createClient(`${hosts.vision}/`, {
  headers: [identityHeaders],
  mark401: true,
});
export const audienceService = createClient(hosts.audience, { headers: [identityHeaders], mark401: true });
/**
 * No header sources: these requests carry no identity.
 */
export const releaseNotesService = createClient(hosts.releaseNotes);
export const libraryService = createClient(`${hosts.public}/v1/library`, { headers: [identityHeaders] });
export const designConsultationService = createClient(`${hosts.public}/v1/consultations`, {
  headers: [identityHeaders],
  mark401: true,
});
