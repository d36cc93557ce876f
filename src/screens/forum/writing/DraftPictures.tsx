/*
 * Lays the chosen pictures of a draft out in a strip that scrolls sideways, each with a button to
 * remove it. It keeps no state: a press hands the picture to the draft's removePicture, and the
 * shorter list comes back through the draft prop.
 */
import { ScrollView, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Picture } from "@/components/pictures/Picture";
import type { ChosenAsset } from "@/core/routes";
import { createStyles, image, view } from "@/theme/createStyles";
import { sourceOf, type WritingDraft } from "./useWriting";

export function DraftPictures({ draft: { pictures, isSending, removePicture } }: { draft: WritingDraft }) {
  // Without this, the strip's vertical padding would leave a gap in the page while nothing is
  // chosen.
  if (pictures.length === 0) return null;
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.pictures}
    >
      {pictures.map((picture, index) => (
        // The same picture may be there twice.
        <ImageWithX key={index} picture={picture} disabled={isSending} onCancel={removePicture} />
      ))}
    </ScrollView>
  );
}

type ImageWithXProps = {
  picture: ChosenAsset;
  disabled: boolean;
  /**
   * Takes the picture and not its index, because the draft removes by source: a picture chosen
   * twice goes with one press.
   */
  onCancel: (picture: ChosenAsset) => void;
};

const ImageWithX = ({ picture, disabled, onCancel }: ImageWithXProps) => (
  <View>
    <Picture source={sourceOf(picture)} size="mediumpreview" style={styles.picture} />
    <IconButton
      icon="x"
      label="Remove picture"
      tone="dark"
      size={26}
      disabled={disabled}
      onPress={() => onCancel(picture)}
      style={styles.remove}
    />
  </View>
);

/**
 * A ScrollView grows by default; flexGrow 0 holds the strip to the height of its pictures and
 * leaves the spare room to the text field, and flexShrink 0 keeps it from being squeezed.
 */
const styles = createStyles(({ spacing }) => ({
  strip: view({ flexGrow: 0, flexShrink: 0 }),
  pictures: view({ gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm }),
  picture: image({ width: 100, height: 100, borderRadius: 12 }),
  remove: view({ position: "absolute", top: spacing.xs, right: spacing.xs }),
}));
