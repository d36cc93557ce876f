/*
 * Reads and writes the prompt in the store, and decides from typed text whether to open the spot
 * popup. onChangeInputText does not store the text; that is left to setInputText, so a caller that
 * wants both has to call both.
 */
import { mark } from "@/core/device/deviceFlag";
import { runHaptic } from "@/core/device/haptics";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectAppMetadata } from "@/store/session/remoteConfigSelectors";
import { setTellOlvoInputText, setWorkspaceActiveSmartPopup } from "@/store/workspace/workspaceActions";
import { selectPrompt } from "@/store/workspace/workspaceOptionSelectors";

export const popupSkipped = mark("skippedZedeVivavuPopup");
const spotWords = ["add", "replace", "change"];

/** What the user asks for, and the popup that offers the area tool to whoever wants a single thing changed. */
export function useRenovationPrompt() {
  const dispatch = useAppDispatch();
  const inputText = useAppSelector(selectPrompt);
  const isPopupOffered = useAppSelector((state) =>
    Boolean(selectAppMetadata(state)?.enable_spot_design_popup),
  );
  const setInputText = (text: string) => void dispatch(setTellOlvoInputText(text));

  const onChangeInputText = async (text: string) => {
    const typed = text.trim().toLowerCase();
    // The text is compared in lower case and by substring, so "Changed sofa" and "adding a lamp"
    // match without entries of their own. These checks come first and spare the device a read for
    // most typing.
    if (!isPopupOffered || !spotWords.some((word) => typed.includes(word))) return;
    // A flag that cannot be read counts as skipped, so a failed read keeps the popup away.
    if (await popupSkipped.get().catch(() => true)) return;
    dispatch(setWorkspaceActiveSmartPopup("spot"));
    trackEvent("smart_popup_spot_shown");
  };

  return {
    inputText,
    setInputText,
    onChangeInputText,
    handleClearInput: () => {
      runHaptic();
      setInputText("");
    },
  };
}
