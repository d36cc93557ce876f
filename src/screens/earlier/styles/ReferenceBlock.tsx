// Asks for the picture whose style is to be transferred, and shows it once it is picked.
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { ChosenAsset } from "@/core/routes";
import { imageUrlFromUnknown } from "@/core/utils/imageUrl";
import { createStyles, image, text, view } from "@/theme/createStyles";

/** Nothing for a choice that holds no picture. */
export const previewOf = ({ remoteUri, userAsset, localAsset }: ChosenAsset) =>
  remoteUri ?? (userAsset ? imageUrlFromUnknown(userAsset.asset_id, "mediumpreview") : localAsset?.uri);

/**
 * The block holds no state of its own. Its host keeps the pick, changes it in answer to the two
 * callbacks and passes it back in.
 */
type ReferenceBlockProps = {
  /**
   * The preview comes from the first source present: remoteUri, then the user asset by its
   * asset_id, then the local file.
   */
  pick: ChosenAsset | undefined;
  /** Further points under the first, while nothing is picked. */
  advice?: string[];
  /**
   * Puts the main button into its loading state and takes the remove button away, so that a
   * picture cannot be dropped while it is being worked on.
   */
  isBusy?: boolean;
  /**
   * Called for the first picture and for a change alike; the old pick stays until the host
   * replaces it.
   */
  onChoose: () => void;
  /**
   * Can only be called while a picture is shown and the block is not busy.
   */
  onDrop: () => void;
};

export function ReferenceBlock({ pick, advice = [], isBusy, onChoose, onDrop }: ReferenceBlockProps) {
  // A pick replaces the whole list with one sentence. Without one, the fixed point comes first and
  // the advice follows, so two pieces of advice make three bulleted lines in a single text.
  const points = pick
    ? ["The provided reference image will be used to create a new style!"]
    : ["Transfer the style of an any image to your renovations.", ...advice];
  return (
    <Row gap={16} align="flex-start">
      <View style={styles.block}>
        <Text role="heading" aria-level={2} style={styles.title}>
          Style Transfer
        </Text>
        <Text style={styles.points}>{points.map((point) => `‣ ${point}`).join("\n")}</Text>
        <Button
          label={pick ? "Change Image" : "Add Reference Image"}
          icon="image"
          variant="yellow"
          loading={isBusy}
          onPress={onChoose}
          style={styles.button}
        />
        <Text style={styles.note}>
          Note: Your reference image will only be used for your renovations when it is selected.
        </Text>
      </View>
      {pick && (
        <View style={styles.previewPlace}>
          <Picture source={previewOf(pick)} alt="Reference image" style={styles.preview} />
          {!isBusy && (
            <IconButton
              icon="close"
              label="Remove reference image"
              size={26}
              iconSize={16}
              color="white"
              onPress={onDrop}
              style={styles.drop}
            />
          )}
        </View>
      )}
    </Row>
  );
}

/**
 * The text column takes the width that the 130 wide preview leaves, or the full row without a
 * pick. The remove button sticks out of the corner by 8, so the rounding belongs to the picture
 * itself: clipping its wrapper would cut the button off.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants, colors }) => ({
  block: view({ flex: 1, gap: spacing.sm }),
  title: text({ ...textVariants.lg, fontFamily: fontFamily.bold }),
  points: text({ fontSize: 13, lineHeight: 19, color: colors.gray[700] }),
  button: view({
    height: 44,
    marginVertical: spacing.xs,
    paddingHorizontal: spacing.base,
    backgroundColor: colors.warning[400],
  }),
  note: text({ fontSize: 11, lineHeight: 15, color: colors.textSecondary }),
  previewPlace: view({ marginTop: spacing.sm }),
  preview: image({ width: 130, height: 130, borderRadius: borderRadius.xl }),
  drop: view({ position: "absolute", top: -8, right: -8, backgroundColor: colors.error[600] }),
}));
