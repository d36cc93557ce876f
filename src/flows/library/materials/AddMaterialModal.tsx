// Asks for the name and the catalogue of a new material, while the service looks at its picture and proposes both.
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { Button } from "@/components/buttons/Button";
import { useKeyboardHeight } from "@/components/keyboard";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { TextField } from "@/components/fields/TextField";
import type { PickedImage } from "@/core/device/pickImage";
import { useLeaveQuestion } from "@/core/useLeaveQuestion";
import { titleCaseText } from "@/core/utils/text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Pill } from "../Pill";
import { catalogOptionsQuery } from "../useMaterials";
import { askToDiscardMaterial, getDefaultCatalog, type MaterialForm, suggestionOf } from "./materialForm";
import { MaterialPreviewImage } from "./MaterialPreviewImage";
import { analyzeMaterialPicture } from "./materialUpload";
import { OlvoSuggestionCard } from "./OlvoSuggestionCard";

type AddMaterialModalProps = {
  visible: boolean;
  /**
   * Its `uri` tells one material from the next: a different one starts the form afresh.
   */
  pendingUploadAsset?: PickedImage;
  onClose: () => void;
  onSave: (form: MaterialForm) => void;
};

/**
 * Only the fields the user typed, picked or took from the suggestion. Defaults stay out, so that
 * they don't count as something to lose.
 */
type Entered = Partial<MaterialForm>;
type Material = { uri?: string; entered: Entered };

export function AddMaterialModal({ visible, pendingUploadAsset, onClose, onSave }: AddMaterialModalProps) {
  // The last picture stays while the dialog fades out, and what was entered while another screen lies over it.
  const [{ uri, entered }, setMaterial] = useState<Material>({ entered: {} });
  // Set while drawing, so React starts over with the new state before the old name could appear
  // beside the new picture. The comparison ends the loop, as the second pass finds both addresses
  // equal. While the dialog is hidden nothing is replaced.
  if (visible && pendingUploadAsset?.uri !== uri) setMaterial({ uri: pendingUploadAsset?.uri, entered: {} });
  // Merges into what is there: applying a suggestion keeps fields it does not mention, and calling
  // it with undefined changes nothing.
  const enter = (fields?: Entered) =>
    setMaterial((before) => ({ ...before, entered: { ...before.entered, ...fields } }));
  // A name typed and then deleted is an empty string and does not count, so closing asks nothing.
  const isEntered = Object.values(entered).some(Boolean);
  // Asks only while the dialog is visible; what was entered outlives the closing and must not hold
  // up leaving the screen afterwards.
  useLeaveQuestion(visible && isEntered, askToDiscardMaterial);
  // For a tap beside the card and the window's own request to close. Once something is entered,
  // `onClose` is handed to the question instead of being called at once. The Cancel button calls
  // `onClose` directly.
  const dismiss = () => {
    if (isEntered) askToDiscardMaterial(onClose);
    else onClose();
  };
  const keyboard = useKeyboardHeight();
  // Takes the keyboard's height off the room in which the card is placed, so the card moves up as
  // the keyboard rises.
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: keyboard.get() }));

  return (
    <OverlayWindow visible={visible} onRequestClose={dismiss} backdropColor="rgba(31, 41, 55, 0.5)">
      <Animated.View style={[centred, aboveKeyboard]}>
        <View tabIndex={-1} aria-label="Add material dialog" role="group" style={styles.card}>
          <MaterialDetails {...{ uri, entered, enter, onClose, onSave }} />
        </View>
        {/* After the card, so that a browser's focus starts there. */}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Dismiss dialog"
          accessibilityHint="Double tap to close without saving"
          onPress={dismiss}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </OverlayWindow>
  );
}

type MaterialDetailsProps = Pick<AddMaterialModalProps, "onClose" | "onSave"> &
  Material & { enter: (fields?: Entered) => void };

function MaterialDetails({ uri = "", entered, enter, onClose, onSave }: MaterialDetailsProps) {
  // Empty until the names arrive, and until then no pills are drawn.
  const options = useQuery(catalogOptionsQuery).data ?? [];
  // Cached by the picture's address: drawing the same picture again within five minutes does not
  // repeat the analysis. It is tried once, and after a failure the form works on without a
  // suggestion. With no picture it does not run.
  const analysis = useQuery({
    queryKey: ["library", "analyze", uri],
    queryFn: () => analyzeMaterialPicture(uri),
    enabled: uri !== "",
    staleTime: 300_000,
    retry: false,
  });
  // What was entered is spread last and so wins over the defaults. The default catalogue is worked
  // out at each drawing, so it follows the options when they load, until the user picks one.
  const form = { name: "", catalog: getDefaultCatalog(options), ...entered };
  // Only offered: it reaches the form when the card's `onApply` passes it to `enter`, so a late
  // answer does not overwrite a typed name.
  const suggestion = suggestionOf(analysis.data, options);

  // Taps act at once with the keyboard open, so a pill needs no first tap to put the keyboard
  // away. The buttons stand outside the scrolling part and stay in view when the form is long.
  return (
    <>
      <ScrollView bounces={false} keyboardShouldPersistTaps="always">
        <MaterialPreviewImage uri={uri} isAnalyzing={analysis.isLoading} />
        <View style={styles.form}>
          <Text role="heading" aria-level={2} variant="xl" style={styles.title}>
            Material Details
          </Text>
          <Text accessibilityLabel="Material name" variant="xs" style={styles.label}>
            NAME
          </Text>
          <TextField
            accessibilityLabel="Material name input"
            accessibilityHint="Enter a name for the material"
            placeholder="Material 1"
            returnKeyType="done"
            value={form.name}
            onChangeText={(name) => enter({ name })}
          />
          <OlvoSuggestionCard suggestion={suggestion} onApply={() => enter(suggestion)} />
          <Text accessibilityLabel="Material catalog" variant="xs" style={styles.label}>
            CATALOG
          </Text>
          <Row wrap gap={8} role="radiogroup" aria-label="Material catalog options">
            {options.map((catalog) => (
              <Pill
                key={catalog}
                label={titleCaseText(catalog)}
                accessibilityHint="Double tap to select as material catalog"
                isSelected={catalog === form.catalog}
                onPress={() => enter({ catalog })}
              />
            ))}
          </Row>
        </View>
      </ScrollView>
      <Row gap={12} style={styles.buttons}>
        <Button
          label="Cancel"
          accessibilityHint="Closes the dialog without saving"
          variant="outline"
          onPress={onClose}
          style={styles.button}
        />
        <Button
          label="Save"
          accessibilityLabel="Save material"
          accessibilityHint="Saves the material with the entered name and catalog"
          variant="dark"
          onPress={() => {
            // Hands over the merged form, not `entered`, which lacks the catalogue when the
            // default was left alone. An empty name is passed on as it is.
            onSave(form);
            // Closes straight after, without waiting for the saving to finish.
            onClose();
          }}
          style={styles.button}
        />
      </Row>
    </>
  );
}

/**
 * The dismissing layer comes after the card and fills the window, so the card needs its `zIndex`
 * to stay on top and receive its own taps.
 */
const styles = createStyles(({ colors, spacing, borderRadius, fontFamily }) => ({
  card: view({
    zIndex: 1,
    width: "90%",
    maxHeight: "86%",
    overflow: "hidden",
    borderRadius: borderRadius.xxl,
    backgroundColor: colors.surface,
  }),
  form: view({ paddingHorizontal: spacing.xl, paddingTop: spacing.lg }),
  title: text({ fontFamily: fontFamily.semibold }),
  label: text({
    marginTop: spacing.lg,
    marginBottom: spacing.sm,
    letterSpacing: 0.6,
    fontFamily: fontFamily.semibold,
    color: colors.textSecondary,
  }),
  buttons: view({ padding: spacing.xl }),
  button: view({ flex: 1 }),
}));
