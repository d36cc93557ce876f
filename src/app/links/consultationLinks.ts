// Links to a design consultation, and where the next one comes from: a notification says so just before it opens its
// link; any other link counts as one from an e-mail.
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { withoutSecrets } from "@/core/utils/withoutSecrets";

const emailSource = "email_deeplink";

let pendingSource = "";

export const setPendingConsultationDeeplinkSource = (source: string) => {
  pendingSource = source;
};

/** The pending source, which counts for one link only. */
export function takePendingSource() {
  const source = pendingSource || emailSource;
  pendingSource = "";
  return source;
}

/** The id comes from outside and ends up in request paths: anything but these characters makes it no consultation. */
export const extractConsultationIdFromUrl = (url: string) =>
  /\/?consultations\/([\w-]+)(?=[/?#]|$)/i.exec(url)?.[1];

export function prepareConsultationDeeplink(url: string, defaultSource = emailSource) {
  const id = extractConsultationIdFromUrl(url);
  if (!id) {
    pendingSource = "";
    return undefined;
  }
  pendingSource ||= defaultSource;
  trackEvent("design_consultation_deep_link_redirected", {
    consultation_id: id,
    entry_point: pendingSource,
    source: pendingSource,
    url: withoutSecrets(url),
  });
  return id;
}
