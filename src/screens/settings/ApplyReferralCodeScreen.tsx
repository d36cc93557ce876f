/*
 * A sheet that takes a referral code, typed or within a pasted link, and sends it. The button and
 * the keyboard's submit key share one path: the text is reduced to a code, sent, and the outcome
 * shown in a dialog. The sheet is dismissed only when the code was taken, so a refused one stays
 * in the field to be corrected.
 */
import { type Ref, useState } from "react";
import { IconButton } from "@/components/buttons/IconButton";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { TextField } from "@/components/fields/TextField";
import { Row } from "@/components/layout/Row";
import { Sheet } from "@/components/overlays/sheets/Sheet";
import { type SheetHandle, useSheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { Text } from "@/components/text/Text";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { sendReferralCode } from "@/store/session/accountThunks";
import { createStyles, text, view } from "@/theme/createStyles";
import { referralCodeOf } from "./referralCodeOf";

/** Tells the user how it went, and answers with whether the code was taken. */
async function applyCode(referralCode: string) {
  try {
    // A refusal doesn't throw: it comes back as success false, with a message that is shown to the
    // user. The catch below is for requests that fail altogether.
    const { success, message } = await sendReferralCode(referralCode);
    if (success) trackEvent("referral_code_applied_successfully");
    else trackEvent("referral_code_applied_failed", { message });
    showDialog({ title: success ? "Success" : "Referral code error", message });
    return success;
  } catch (error) {
    // The error's own words go to the analytics only; the user gets a general text.
    trackEvent("referral_code_applied_failed", { message: (error as Error).message });
    showDialog({ title: "An unknown error occurred, please try again." });
    return false;
  }
}

type ApplyReferralCodeProps = { bottomSheetModalRef: Ref<SheetHandle>; onClose?: () => void };

export function ApplyReferralCodeScreen({ bottomSheetModalRef, onClose }: ApplyReferralCodeProps) {
  const { visible, dismiss } = useSheetHandle(bottomSheetModalRef);
  const [typed, setTyped] = useState("");
  // Both ways of confirming go through run, and its flag shows the button as loading.
  const { isRunning: isSending, run } = useOneAtATime();

  async function send() {
    trackEvent("referral_code_apply_button_pressed");
    const code = referralCodeOf(typed);
    // Undefined means that no code was found in the text. Nothing is sent then, and the sheet
    // stays open with the text in it.
    if (code === undefined) showDialog({ title: "Please enter a valid referral code" });
    else if (await applyCode(code)) dismiss();
  }
  const confirm = () => void run(send);

  // dismiss by itself neither empties the field nor reports anything. Both happen here, through
  // the sheet's onClosed, along with the owner's optional callback.
  function closed() {
    setTyped("");
    onClose?.();
    trackEvent("referral_code_apply_screen_dismissed");
  }

  return (
    <Sheet label="Referral code" visible={visible} onClose={dismiss} onClosed={closed}>
      <Row style={styles.header}>
        <IconButton icon="close" label="Close" size={32} onPress={dismiss} />
        <Text role="heading" style={styles.title}>
          Enter referral code or paste link
        </Text>
      </Row>
      <TextField
        placeholder="Referral code or link"
        autoCapitalize="none"
        autoCorrect={false}
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={confirm}
        style={styles.field}
      />
      <MobileGeneralButton label="Confirm" buttonHeight={52} loading={isSending} onPress={confirm} />
    </Sheet>
  );
}

/**
 * The header's right padding equals the close button's size of 32, which balances the row so that
 * the title sits near the middle.
 */
const styles = createStyles(({ fontFamily }) => ({
  header: view({ paddingRight: 32 }),
  title: text({ flex: 1, fontSize: 15, textAlign: "center", fontFamily: fontFamily.semibold }),
  field: text({ textAlign: "center" }),
}));
