// Has the service make a PDF of the estimate as it stands, keeps the file, and hands it to the share sheet.
import { useEffect, useRef, useState } from "react";
import { generateCostReportPDF } from "@/core/api/costEstimates";
import type { CostEstimate } from "@/core/api/costTypes";
import { keepDocument } from "@/core/device/documents";
import type { KeptDocument } from "@/core/device/documents/types";
import { logger } from "@/core/logger";
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { pause } from "@/core/utils/pause";
import { showNoCostDataAlert, showPDFGenerationErrorAlert } from "@/flows/cost/costAlerts";
import { LoadingModal } from "@/flows/cost/LoadingModal";
import { createPDFGenerationLoadingProps } from "@/flows/cost/loadingProps";
import { useAppStore } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { PillButton } from "../components/PillButton";
import { useEstimateDraft } from "../estimate/DraftContext";
import { factsOf } from "../estimate/estimateSummary";
import type { Visit } from "./visit";

/** The progress window has to be gone before the share sheet opens. */
const WINDOW_CLOSING_MS = 400;

const tagsOf = (action: string) => ({ component: "DownloadButton", action });
/**
 * The time in milliseconds keeps a later download from taking the name of an earlier one.
 */
const newFileName = () => `renovation-estimate-${Date.now()}.pdf`;

/**
 * Durations are in milliseconds; an error stays half a second longer.
 */
const notice = (title: string, preset: "done" | "error") =>
  showToast({ title, preset, duration: preset === "done" ? 1500 : 2000 });

/**
 * Runs when the file is already kept. Without a `share` function, a notice that it is saved has to
 * do. A failed share is reported and not thrown on, so download goes on to its last step and no
 * alert claims that the PDF failed.
 */
async function handOver({ uri, share }: KeptDocument) {
  if (!share) return notice("PDF generated and saved locally.", "done");
  try {
    await share("Save Renovation Estimate");
    notice("Your PDF report is ready.", "done");
  } catch (error) {
    logger.error("[DownloadButton] Failed to share PDF:", error);
    notice("PDF saved but couldn't open share sheet.", "error");
    crashReporting.captureException(error, { tags: tagsOf("shareAsync"), extra: { uri } });
  }
}

/**
 * A press takes the estimate from the draft and starts the download. isBusy is state, because the
 * button and the progress window are drawn from it; isWanted is a ref, because the running
 * download must read its present value and not that of an old render.
 */
export function DownloadButton({ label, visit }: { label: string; visit: Visit }) {
  const draft = useEstimateDraft();
  const { getState } = useAppStore();
  const [isBusy, setIsBusy] = useState(false);
  /** False again once the screen has closed: the answer is then dropped. */
  const isWanted = useRef(false);
  // The effect does nothing on mount and returns a cleanup, which clears the flag on unmount.
  useEffect(() => () => void (isWanted.current = false), []);

  const download = async (estimate: CostEstimate) => {
    const { originalImageId, savedImageId, actualBeforeImageUrl, actualAfterImageUrl, toolUsed } = visit;
    // User and collection are read from the store at this moment through getState, so the button
    // does not render again whenever they change.
    const report = await generateCostReportPDF(
      estimate,
      estimate.location ?? null,
      {
        originalImageId,
        originalBeforeImageUrl: actualBeforeImageUrl,
        savedImageId,
        savedImageUrl: actualAfterImageUrl,
      },
      selectUser(getState()),
      selectWorkspaceCollectionId(getState()),
    );
    // The request cannot be called back, so its answer is dropped here, before a file is written
    // for a screen that has gone.
    if (!isWanted.current) return;
    const name = newFileName();
    const file = await keepDocument(name, report, "application/pdf");
    logger.debug("[DownloadButton] PDF file written", { uri: file.uri, name });
    // Closes the progress window. isWanted stays true through the pause, so a press on the button,
    // which is enabled again, is still ignored.
    setIsBusy(false);
    await pause(WINDOW_CLOSING_MS);
    // From here a new download may start, even while the share sheet is open. An error after this
    // point is reported without an alert.
    isWanted.current = false;
    await handOver(file);
    // Reached also when sharing failed or was not possible, so the event counts PDFs made and not
    // PDFs shared.
    trackEvent("reno_cost_pdf_downloaded", { toolUsed, ...factsOf(estimate) });
  };

  const press = () => {
    // Asks the ref and not isBusy: state changes with the next render, and two quick taps would
    // both get through.
    if (isWanted.current) return;
    // The report is made from what saveAllChanges returns, so it has to come first. Without an
    // estimate the press ends before any flag is set, and the button stays usable.
    const estimate = draft.saveAllChanges();
    if (!estimate) return showNoCostDataAlert();
    isWanted.current = true;
    setIsBusy(true);
    // The alert has to be decided before the flag is cleared. After the screen has closed the
    // error is still reported, but no alert appears over another screen.
    download(estimate).catch((error) => {
      crashReporting.captureException(error, { tags: tagsOf("generatePDF") });
      setIsBusy(false);
      if (isWanted.current) showPDFGenerationErrorAlert();
      isWanted.current = false;
    });
  };

  return (
    <>
      <PillButton label={label} icon="download" disabled={isBusy} onPress={press} />
      <LoadingModal {...createPDFGenerationLoadingProps()} isVisible={isBusy} />
    </>
  );
}
