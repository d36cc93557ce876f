// Asked when a material is chosen but the prompt does not say where it goes.
import { BlurView } from "expo-blur";
import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { PopIn } from "@/components/motion/PopIn";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { runHaptic } from "@/core/device/haptics";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";
import { generateYellow } from "./pillStyles";

type MaterialWherePromptModalProps = {
  visible: boolean;
  /** How the material is called in the question, such as "tile". */
  materialTypeLabel: string;
  /**
   * Keeps the material. Dismissing the window by the back button or the backdrop ends here too.
   */
  onOkay: () => void;
  /**
   * The only way out that gives up the material.
   */
  onCancelDeselect: () => void;
};

/**
 * Stays mounted while hidden and is steered by visible alone. It closes nothing itself: both
 * callbacks leave it to the parent to set visible to false.
 */
export function MaterialWherePromptModal({
  visible,
  materialTypeLabel,
  onOkay,
  onCancelDeselect,
}: MaterialWherePromptModalProps) {
  // The event's name is put together from what happened. A tap on the backdrop sends
  // workspace_material_where_prompt_close with the method "backdrop", while the other events carry
  // no method key at all.
  const report = (what: string, method?: string) =>
    trackEvent(`workspace_material_where_prompt_${what}`, {
      material_type: materialTypeLabel,
      ...(method && { method }),
    });
  // An effect event, so that the effect can call report, which is made anew on each render,
  // without depending on it.
  const reportShown = useEffectEvent(() => report("shown"));
  // Reports when the window opens, and again should the label change while it is open. Hiding it
  // reports nothing here.
  useEffect(() => {
    if (visible) reportShown();
  }, [visible, materialTypeLabel]);

  // Returns the handler, so the way of closing is fixed when the window is set up and nothing runs
  // until it is closed. It ends in onOkay rather than onCancelDeselect, so a stray tap outside
  // does not cost the chosen material.
  const closeBy = (method: string) => () => {
    runHaptic();
    report("close", method);
    onOkay();
  };

  return (
    <OverlayWindow
      visible={visible}
      onRequestClose={closeBy("system_back")}
      onPressOutside={closeBy("backdrop")}
      outsideLabel="Dismiss"
      backdropColor="rgba(0, 0, 0, 0.42)"
      backdrop={<BlurView intensity={10} style={StyleSheet.absoluteFill} />}
    >
      <View style={[centred, styles.margins]}>
        <PopIn role="alertdialog" aria-label="Material prompt required" style={styles.card}>
          <Text role="heading" aria-level={2} style={styles.title}>
            Uh oh!
          </Text>
          <Text allowFontScaling maxFontSizeMultiplier={1.45} style={styles.message}>
            {"You haven't told Olvo where to apply your "}
            <Text style={styles.strong}>{materialTypeLabel}</Text>
            {". Tap OK to add a short note, or CANCEL to clear this material."}
          </Text>
          <View style={styles.buttons}>
            <Press
              accessibilityLabel="CANCEL"
              accessibilityHint="Removes the selected material from the library"
              onPress={() => {
                // Sent as an event of its own and not as a close, so giving up the material can be
                // told from merely dismissing the question.
                report("cancel");
                onCancelDeselect();
              }}
              style={[styles.button, styles.cancel]}
            >
              <Text style={styles.label}>CANCEL</Text>
            </Press>
            <Press
              accessibilityLabel="OK"
              accessibilityHint="Returns to the prompt to type where to apply the material"
              onPress={() => {
                // Leads to the same callback as a dismissal; the event's name is what tells a
                // deliberate OK apart.
                report("okay");
                onOkay();
              }}
              style={[styles.button, styles.okay]}
            >
              <Text style={styles.label}>OK</Text>
            </Press>
          </View>
        </PopIn>
      </View>
    </OverlayWindow>
  );
}

/**
 * Both buttons take an equal share of the row. Their 48 is a minimum and the card has no fixed
 * height, so they can grow with larger text; the message alone may go up to 1.45 times its size,
 * from 15 to 21.75.
 */
const styles = createStyles((theme) => ({
  margins: view({ padding: theme.spacing.xl2 }),
  card: view({
    width: "100%",
    maxWidth: 400,
    padding: theme.spacing.xl2,
    gap: theme.spacing.base,
    borderRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.surface,
    boxShadow: "0px 24px 48px -12px rgba(16, 24, 40, 0.28)",
  }),
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.semibold, textAlign: "center" }),
  message: text({ fontSize: 15, lineHeight: 22, color: theme.colors.gray[600], textAlign: "center" }),
  strong: text({ fontFamily: theme.fontFamily.semibold, color: theme.colors.text }),
  buttons: view({ flexDirection: "row", gap: theme.spacing.base, marginTop: theme.spacing.sm }),
  button: view({
    flex: 1,
    minHeight: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.full,
  }),
  cancel: view({
    borderWidth: 1,
    borderColor: theme.colors.gray[300],
    backgroundColor: theme.colors.surface,
  }),
  okay: view({ backgroundColor: generateYellow }),
  label: text({ fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.semibold }),
}));
