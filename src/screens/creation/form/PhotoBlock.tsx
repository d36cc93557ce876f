/*
 * Shows either the chosen photo or a tile that asks for one, depending on whether photo is set.
 * With a photo, the space type select sits above it and, if the caller passed onBrushPress, a row
 * below leads to shading. Nothing is stored here: presses go straight to the callbacks, and the
 * result returns as a new photo or hasMask.
 */
import { ScrollView, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";
import { aspectRatioOf, type FormProps } from "./formProps";
import { SpaceTypeSelect } from "./SpaceTypeSelect";

type PhotoBlockProps = Pick<FormProps, "photo" | "askForImage"> & {
  /**
   * Changes wording only: the hint and the button speak of shading again once a mask exists. The
   * mask itself stays with the caller.
   */
  hasMask: boolean;
  /** Without it shading is not offered. */
  onBrushPress?: () => void;
};

/** The photo with its kind of space and the way to the shade tool, or the wish for a photo. */
export function PhotoBlock({ photo, askForImage, hasMask, onBrushPress }: PhotoBlockProps) {
  // A photo of 3000 by 4000 gives 0.75, which is below 1, so its column is narrowed to 70% to keep
  // a tall picture from filling the screen. One of 4000 by 3000 gives about 1.33 and takes the
  // full width. A photo without known sizes counts as 1, a square, and is not narrowed.
  const aspectRatio = aspectRatioOf(photo);
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {photo ? (
        <View style={aspectRatio < 1 && styles.narrow}>
          <SpaceTypeSelect />
          <Picture
            source={photo.uri}
            accessibilityLabel="Your photo"
            style={[styles.photo, { aspectRatio }]}
          />
          {onBrushPress && (
            <Row gap={12} style={styles.shade}>
              <Text style={styles.hint}>
                {hasMask
                  ? "Click to shade the image again"
                  : "(Optional) Use the shade tool to preseve parts of the image you don't want the AI model to change."}
              </Text>
              <Button
                label={hasMask ? "Update" : "Shade"}
                accessibilityHint="Double tap to shade what is to stay as it is"
                icon="brush-outline"
                variant="soft"
                size="sm"
                onPress={onBrushPress}
              />
            </Row>
          )}
        </View>
      ) : (
        <Press
          accessibilityLabel="Upload Image"
          accessibilityHint="Double tap to choose from your photos"
          onPress={askForImage}
          style={styles.tile}
        >
          <Icon name="cloud-upload-outline" size={32} color={theme.colors.secondary} />
          <Text style={styles.tileTitle}>Upload Image</Text>
          <Text style={styles.tileText}>Click to Upload an image to get started</Text>
        </Press>
      )}
    </ScrollView>
  );
}

/**
 * The photo has a width but no height here: its height follows from the aspectRatio set inline. In
 * a column 300 wide, a ratio of 0.75 makes it 400 high.
 */
const styles = createStyles(({ spacing, borderRadius, colors, textVariants, fontFamily }) => ({
  content: view({ paddingHorizontal: spacing.lg }),
  narrow: view({ width: "70%", alignSelf: "center" }),
  photo: image({ width: "100%", marginTop: 10, borderRadius: borderRadius.xl }),
  shade: view({ marginTop: spacing.base }),
  hint: text({ ...textVariants.xs, flex: 1, color: colors.gray[600] }),
  tile: view({
    height: 200,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xs,
    borderWidth: 1,
    borderStyle: "dashed",
    borderColor: colors.gray[400],
    borderRadius: borderRadius.xl,
    backgroundColor: colors.gray[50],
  }),
  tileTitle: text({ ...textVariants.base, fontFamily: fontFamily.semibold }),
  tileText: text({ ...textVariants.sm, color: colors.textSecondary }),
}));
