// Which reading of the photo the renders follow: its depth, its straight lines or its soft edges.
import { useState } from "react";
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectCollectionControlImages,
  selectCollectionSelectedControlSource,
} from "@/store/workspace/collectionSelectors";
import { selectWorkspaceImageRatio } from "@/store/workspace/projectSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { ManagerScrollView } from "./ManagerScrollView";
import { saveProjectSettings } from "./saveProjectSettings";
import { StackedCarousel } from "./StackedCarousel";

/**
 * The order here is the order of the cards and the dots, and the carousel reports its position as
 * an index into it. A name serves twice: it is the value saved as selected_control_source, and it
 * begins the key of its image, so "depth" looks up depthImageId. The literal types from "as const"
 * let those keys be checked, so a name cannot be changed on its own.
 */
const layers = [
  {
    name: "depth",
    hint: "Advanced Depth detection will result in more accurate renovations if you would like to keep the original space, and size of your space.",
  },
  {
    name: "mlsd",
    hint: "Structural Lines detection will work best if you want to protect original structure of your space, and keep the layout.",
  },
  {
    name: "hed",
    hint: "Smooth Edge detection can be used if you want to still have original feeling of your space, but with a new look.",
  },
] as const;

/**
 * Sizes of the front card. The carousel adds room beside it for the cards behind.
 */
const WIDE_CARD = { width: 280, height: 210 };
const TALL_CARD = { width: 200, height: 240 };

/**
 * The choice stays local until Save is pressed: swiping changes the hint and the dots, and closing
 * the sheet in another way leaves the stored layer as it was.
 */
export function LayersManager({ onClose }: { onClose: () => void }) {
  const dispatch = useAppDispatch();
  const images = useAppSelector(selectCollectionControlImages);
  const storedSource = useAppSelector(selectCollectionSelectedControlSource);
  // A ratio of exactly 1 counts as not wide and takes the tall card.
  const isWide = useAppSelector(selectWorkspaceImageRatio) > 1;
  // An unknown or missing stored source falls back to the first layer, depth. The state holds an
  // object out of the layers array itself, not a copy, because the dots and indexOf compare by
  // identity.
  const [selected, setSelected] = useState(layers.find(({ name }) => name === storedSource) ?? layers[0]);

  // Called by the carousel with an index already wrapped into the array, from 0 to 2, which is
  // what the non-null assertion relies on. The new selection also changes firstIndex, but the
  // carousel reads that at its first render only, so the two do not drive each other in a circle.
  const select = (index: number) => {
    // Comes before the state change, so that it is in place when the new hint is laid out.
    animateNextLayout();
    setSelected(layers[index]!);
  };
  // Closes at once without waiting for the answer. The thunk lives on after the sheet and reports
  // a failure by itself, with the text given here.
  const save = () => {
    void dispatch(saveProjectSettings({ selected_control_source: selected.name }, "Layer Not Saved"));
    onClose();
  };

  return (
    <ManagerScrollView>
      <Text role="heading" aria-level={2} style={styles.title}>
        Design Layers
      </Text>
      <Text style={styles.intro}>
        AI has extracted control layers for your space, and you can explore them by swiping and select the one
        you would like to prioritize
      </Text>
      <Text style={styles.note}>
        Note: Each layer will have a different effect on the renovations, we suggest you to try them all and
        see which one you like the most.
      </Text>
      <StackedCarousel
        label="Design layer"
        cards={layers.map(({ name }) => (
          <LayerImage key={name} imageId={images[`${name}ImageId`]} />
        ))}
        size={isWide ? WIDE_CARD : TALL_CARD}
        firstIndex={layers.indexOf(selected)}
        onSnapToItem={select}
      />
      <Row gap={8} justify="center">
        {layers.map((layer) => (
          <View key={layer.name} style={[styles.dot, layer === selected && styles.selectedDot]} />
        ))}
      </Row>
      <Text aria-live="polite" style={styles.hint}>
        {selected.hint}
      </Text>
      <Press hitSlop={8} onPress={save} style={styles.save}>
        <Text style={styles.saveLabel}>Save</Text>
        <Icon name="check" size={16} color="white" />
      </Press>
    </ManagerScrollView>
  );
}

/**
 * A layer whose image is missing still gets a card, on the grey ground of its style. Leaving it
 * out would shift the carousel's indices against the layers array.
 */
const LayerImage = ({ imageId = "" }: { imageId?: string }) => (
  <Picture source={imageId} style={styles.layer} />
);

/**
 * The hint's least height of 72 is four lines of 18. A hint that needs a fifth line would make the
 * sheet grow.
 */
const styles = createStyles(({ spacing, borderRadius, colors, fontFamily, textVariants }) => ({
  title: text({ ...textVariants.base, fontFamily: fontFamily.semibold }),
  intro: text({ fontSize: 13, lineHeight: 18 }),
  note: text({ fontSize: 11, lineHeight: 15, color: colors.textSecondary }),
  layer: image({ flex: 1, borderRadius: 10, backgroundColor: colors.gray[100] }),
  dot: view({ width: 6, height: 6, borderRadius: 3, backgroundColor: colors.textTertiary }),
  selectedDot: view({ backgroundColor: colors.selected }),
  // As high as the longest, so that the sheet stands still.
  hint: text({
    width: "80%",
    minHeight: 72,
    alignSelf: "center",
    fontSize: 13,
    lineHeight: 18,
    fontFamily: fontFamily.bold,
    color: "#1E40AF",
    textAlign: "center",
  }),
  save: view({
    width: "25%",
    height: 30,
    marginRight: "10%",
    alignSelf: "flex-end",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xs,
    borderRadius: borderRadius.full,
    backgroundColor: colors.primaryDark,
  }),
  saveLabel: text({ ...textVariants.xs, fontFamily: fontFamily.bold, color: "white" }),
}));
