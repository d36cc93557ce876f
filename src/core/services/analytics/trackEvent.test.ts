import { service } from "@/core/api/clients";
import { appAnalytics } from "./appAnalytics";
import { productAnalytics } from "./productAnalytics";
import { trackEvent } from "./trackEvent";

test.each([
  ["renovation_completed", false, true],
  ["home_intro_modal_closed", false, false],
  ["home_intro_modal_closed", true, true],
])(
  "%s (forced: %s) reaches both services without the user's picture; the backend: %s",
  (name, force, isCopied) => {
    const sinks = [jest.spyOn(appAnalytics, "logEvent"), jest.spyOn(productAnalytics, "capture")];
    sinks.forEach((sink) => sink.mockClear().mockReturnValue());
    const post = jest.spyOn(service, "post").mockClear().mockRejectedValue(new Error("Network Error"));

    trackEvent(name, { mode: "renovate", image: "data:image/png;base64,AAAA" }, force);

    for (const sink of sinks) expect(sink.mock.calls).toEqual([[name, { mode: "renovate" }]]);
    const copy = ["analytics/events", { event_name: name, event_payload: { mode: "renovate" } }];
    expect(post.mock.calls).toEqual(isCopied ? [copy] : []);
  },
);
