// What the user is told when a render was refused or failed, whichever road it took.
import type { SerializedError } from "@reduxjs/toolkit";
import { showSystemStatusAlert } from "@/core/appActions/showSystemStatusAlert";
import { config } from "@/core/config";
import { openLink } from "@/core/device/openLink";
import { showToast } from "@/core/overlays";
import { createSingleDialog } from "@/core/singleDialog";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import type { AppDispatch, RootState } from "../rootState";
import { getAppAssets } from "../session/appThunks";
import { selectSystemStatus } from "../session/sessionSelectors";
import type { RenovationRefusal } from "./renovationRefusal";
import type { RenovateArgs } from "./renovationRequest";
import { UNREACHABLE } from "./sendRender";

/** Both limits share it: one alert at a time. */
const limitDialog = createSingleDialog();

const fairUseAlert = {
  title: "Fair Use Limit Reached",
  cancelable: false,
  message:
    "You've exceeded our fair use limits. Please try again later or contact our team for custom limits.",
  buttons: [
    { text: "Close", style: "cancel" as const },
    {
      text: "Contact Us",
      // The subject is encoded because spaces may not stand in a mailto address: it becomes
      // `Fair%20Use%20Limit%20Request`.
      onPress: () =>
        void openLink(
          `mailto:${config.supportEmail}?subject=${encodeURIComponent("Fair Use Limit Request")}`,
          ["mailto"],
        ),
    },
  ],
};

export const hourlyLimitAlert = {
  title: "You have exceeded the hourly limit. Please try again in 1 hour to renovate without any limits.",
  buttons: [{ text: "Ok" }],
  cancelable: false,
};

/**
 * The key is what callers pass to showRenderNotice. The notices share one toast id there, so they
 * count as the same toast.
 */
const renderNotices = {
  lost: {
    title: "Renovation Failed",
    message: "Your new image could not be created. Please try again.",
    preset: "error",
  },
  slow: {
    title: "This Is Taking Longer Than Usual",
    message: "You can carry on. You will find your new image here once it is ready.",
    preset: "info",
    duration: 6000,
  },
  unreachable: {
    title: "Olvo Could Not Be Reached",
    message: "Please check your connection. If your image was already under way, it will still appear here.",
    preset: "error",
    duration: 6000,
  },
} as const;

/** A short notice: the shown result stays, and the request can be sent again. */
export const showRenderNotice = (notice: keyof typeof renderNotices) =>
  void showToast({ id: "render-notice", ...renderNotices[notice] });

/**
 * The payload is there when the thunk refused through rejectWithValue. An error thrown outside its
 * try leaves just `error`.
 */
type Failure = { payload?: RenovationRefusal; error: SerializedError };

type Context = {
  dispatch: AppDispatch;
  state: RootState;
  /** The start's argument: some callers answer certain failures themselves. */
  start?: Pick<RenovateArgs, "enableConfidenceCheck" | "vizo_live_source">;
};

/**
 * The order decides: a degraded service comes first, then the fair use limit, then the hourly one,
 * and each of these returns before error_operation is tracked. What remains is tracked and, unless
 * the caller answers it, shown as a short notice.
 */
export function reportRenovationFailure({ payload, error }: Failure, { dispatch, state, start }: Context) {
  // The payload goes first because Redux Toolkit fills error.message with a bare "Rejected" when a
  // thunk uses rejectWithValue.
  const message = payload?.error.message ?? error.message ?? "";
  if (message.includes("degraded")) {
    return showSystemStatusAlert(selectSystemStatus(state), () => void dispatch(getAppAssets()));
  }
  if (payload?.fairUseLimitExceeded) return limitDialog.show(fairUseAlert);
  // The status is looked for in the message text, so a refusal has to keep it there to reach this
  // alert.
  if (message.includes("401")) return limitDialog.show(hourlyLimitAlert);
  trackEvent("error_operation");
  // A live render is left to its caller whatever failed. Low confidence is left to the caller if
  // it asked for the check; otherwise it ends in the "lost" notice.
  const isAnswered = start?.vizo_live_source || (payload?.confidenceLow && start?.enableConfidenceCheck);
  // An exact match with the shared constant, so a message that merely contains that text gives
  // "lost".
  if (!isAnswered) showRenderNotice(message === UNREACHABLE ? "unreachable" : "lost");
}
