import { Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { useAppSelector } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import { selectWorkspaceOutput } from "@/store/workspace/collectionSelectors";
import { selectInputImageId, type WorkspaceOutputImage } from "@/store/workspace/projectSelectors";
import { selectColorToneNameById } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { dark } from "../shared/dark";
import { selectAnyStyleName } from "../shared/selectAnyStyleName";

type MobileWorkspaceImageProps = {
  img: WorkspaceOutputImage;
  index: number;
  imageWidth: number;
  imageHeight: number;
  isLongPressed: boolean;
  /** With the index when the page is held, and without one when the touch ends or is cancelled. */
  onLongPress: (index?: number) => void;
  onPress: () => void;
};

function selectLabel(state: RootState, { styleId, transformationId }: WorkspaceOutputImage) {
  // Only the project's older record knows the colour tone of a render.
  const toneId = selectWorkspaceOutput(state)?.[transformationId]?.variables?.colorToneId;
  const names = [selectAnyStyleName(state, styleId) || "Unknown", selectColorToneNameById(state, toneId)];
  return names.filter(Boolean).join(" | ");
}

/** One page of the strip: a result, and over it the photo for as long as it is held. */
export function MobileWorkspaceImage({
  img,
  index,
  imageWidth,
  imageHeight,
  isLongPressed,
  onLongPress,
  onPress,
}: MobileWorkspaceImageProps) {
  const { width } = useWindowDimensions();
  const photoId = useAppSelector(selectInputImageId);
  const label = useAppSelector((state) => selectLabel(state, img));

  return (
    <Pressable
      role="button"
      accessibilityLabel={`Result ${index + 1}: ${label}`}
      onPress={onPress}
      onLongPress={() => onLongPress(index)}
      onPressOut={() => onLongPress()}
      style={[styles.page, { width }]}
    >
      <View style={[styles.ground, { width: imageWidth, height: imageHeight }]}>
        <Picture source={img.imageId} size="original" style={StyleSheet.absoluteFill} />
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        <AnimatedPresence visible={isLongPressed} initial={{ opacity: 0 }} style={styles.cover}>
          <Picture source={photoId} alt="Original room" placeholder={null} style={StyleSheet.absoluteFill} />
        </AnimatedPresence>
      </View>
    </Pressable>
  );
}

const styles = createStyles(({ spacing, borderRadius, colors, textVariants }) => ({
  page: view({ alignItems: "center" }),
  // The touch stays the page's own, whatever comes and goes under the finger.
  ground: view({ backgroundColor: colors.gray[200], pointerEvents: "none" }),
  cover: view(StyleSheet.absoluteFill),
  label: text({
    ...textVariants.xs,
    position: "absolute",
    right: 0,
    bottom: 0,
    maxWidth: "100%",
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderTopLeftRadius: borderRadius.base,
    color: dark.ink,
    backgroundColor: dark.veil,
  }),
}));
