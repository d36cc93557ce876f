/*
 * Shows the chosen style as a chip with its picture, its name and a button to deselect it. The
 * parent owns the choice, while the chip keeps a copy of the last style it was given. Visibility
 * follows the prop and the content follows the copy, so the two differ only while the chip is
 * leaving.
 */
import { useState } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Style } from "@/core/api/projectTypes";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { DEFAULT_ICON_COLOR } from "./footerColors";

type SelectedStylePreviewProps = { selectedStyle?: Style; onDeselect: () => void };

export function SelectedStylePreview({ selectedStyle, onDeselect }: SelectedStylePreviewProps) {
  // The chip fades out with the style that it had.
  const [shown, setShown] = useState(selectedStyle);
  // Setting state while rendering makes React render again at once, before the old style is
  // painted. The comparison ends that loop. When the style goes from A to undefined, nothing is
  // set and the chip still reads A.
  if (selectedStyle && selectedStyle !== shown) setShown(selectedStyle);
  // An empty name falls through to style_name as well, which ?? would not do.
  const name = shown?.name || shown?.style_name;

  // The outer view stays mounted without a style, so in the parent's space-between row the buttons
  // keep to the right.
  return (
    <View style={styles.place}>
      <AnimatedPresence visible={Boolean(selectedStyle?.id)} initial={{ opacity: 0 }} style={styles.chip}>
        <Picture source={shown?.previewImage} size="smallpreview" style={styles.preview} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <IconButton
          icon="x"
          label={`Deselect ${name}`}
          size={24}
          iconSize={16}
          color={DEFAULT_ICON_COLOR}
          onPress={onDeselect}
        />
      </AnimatedPresence>
    </View>
  );
}

const styles = createStyles(({ borderRadius, colors, fontFamily, textVariants }) => ({
  place: view({ maxWidth: "45%", flexShrink: 1 }),
  chip: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 40,
    paddingHorizontal: 5,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: borderRadius.full,
    backgroundColor: "white",
  }),
  preview: image({ width: 28, height: 28, borderRadius: 14 }),
  name: text({ ...textVariants.xs, flexShrink: 1, fontFamily: fontFamily.semibold }),
}));
