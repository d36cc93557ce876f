// One chip for each control of the sheet, saying what is chosen there.
import { ScrollView, StyleSheet, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { renovationLevelsBubbleUI } from "@/core/renovationLevels";
import { setBubbleControl, setExpandSettings } from "@/store/bubble/bubbleActions";
import { selectBubbles, selectRenLevelId, selectSelectedPalette } from "@/store/bubble/bubbleSelectors";
import { fetchAndUpdateProjectObjects } from "@/store/bubble/bubbleThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectEnableColorTone } from "@/store/session/remoteConfigSelectors";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { chosenStyles } from "../bubbleRules";

/**
 * The id is the name of the control that the chip opens, so it must match what setBubbleControl
 * expects. The message is the current choice or a prompt to make one, and a picture, when given,
 * takes the icon's place.
 */
type Chip = { id: string; label: string; icon: IconName; message: string; picture?: string };

/**
 * Builds the chips afresh from the store on each render, so a chip's message follows the choice
 * without any copy of it being kept. The order of the array is the order on screen.
 */
function useChips() {
  const bubbles = useAppSelector(selectBubbles);
  const levelId = useAppSelector(selectRenLevelId);
  const palette = useAppSelector(selectSelectedPalette);
  const offersTones = useAppSelector(selectEnableColorTone);
  // The reference picture is read from its bubble, not from the chosen style id, so the chip shows
  // a picture only once the bubble exists.
  const reference = bubbles.find(({ bubbleType }) => bubbleType === "reference_image");
  const styleNames = chosenStyles(bubbles).map(({ label }) => label);
  const level = renovationLevelsBubbleUI.find(({ id }) => id === levelId);

  // Fallbacks use || where an empty text must count as no choice. Two chosen styles named Loft and
  // Boho give "Loft, Boho", while none gives an empty join and therefore "Choose". The level has
  // no prompt: its message is empty if the stored id matches no known level.
  const chips: Chip[] = [
    { id: "preserve", label: "Preserve", icon: "ban-outline", message: "Set" },
    {
      id: "referenceImage",
      label: "Style Transfer",
      icon: "image",
      message: reference ? "Change " : "Upload",
      picture: reference?.content,
    },
    {
      id: "colorPicker",
      label: "Color Tone",
      icon: "color-palette-outline",
      message: palette?.name || "Pick",
    },
    { id: "styles", label: "Templates", icon: "brush-outline", message: styleNames.join(", ") || "Choose" },
    { id: "renovationLevel", label: "Spectrum", icon: "speedometer-outline", message: level?.name ?? "" },
  ];
  // Colour tones are switched by remote config. With the switch off only that chip is dropped, so
  // five chips become four and the others keep their order.
  return chips.filter(({ id }) => offersTones || id !== "colorPicker");
}

export function SettingChips() {
  const dispatch = useAppDispatch();
  const chips = useChips();

  // Opening "preserve" also starts a fetch of the project's objects, which that control's choice
  // is made from. It is not awaited, so the sheet opens at once and the objects may arrive later.
  function open(id: string) {
    if (id === "preserve") void dispatch(fetchAndUpdateProjectObjects());
    dispatch(setBubbleControl(id));
  }

  // The keyboard button clears the expand flag, which brings back the entry row of the footer.
  // Chips are keyed by label, so the labels must stay distinct.
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      <IconButton
        icon="keyboard"
        label="Describe it in words"
        tone="soft"
        size={50}
        iconSize={24}
        onPress={() => dispatch(setExpandSettings(false))}
      />
      {chips.map(({ id, label, icon, message, picture }) => (
        <Press
          key={label}
          accessibilityLabel={`${label}: ${message}`}
          onPress={() => open(id)}
          style={styles.chip}
        >
          <View style={styles.icon}>
            {picture ? (
              <Picture source={picture} style={StyleSheet.absoluteFill} />
            ) : (
              <Icon name={icon} size={20} />
            )}
          </View>
          <View>
            <Text style={styles.label}>{label}</Text>
            <Text numberOfLines={1} style={styles.message}>
              {message}
            </Text>
          </View>
        </Press>
      ))}
    </ScrollView>
  );
}

/**
 * The icon's 40 and the padding of 5 above and below give a chip 50 high, the same as the keyboard
 * button and the footer's settings box. A long message is cut to one line within 100.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  row: view({ gap: spacing.sm, paddingHorizontal: spacing.base }),
  chip: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.sm,
    padding: 5,
    paddingRight: spacing.lg,
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray100,
  }),
  icon: view({
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray200,
  }),
  label: text({ fontSize: 11, lineHeight: 14, color: colors.gray600 }),
  message: text({ maxWidth: 100, fontSize: 13, lineHeight: 17, fontFamily: fontFamily.bold }),
}));
