/*
 * Lets the user collect photos for one section of the wizard. The parent owns the list of photo
 * addresses and gets a whole new list on each change; kept here is only whether the section is
 * open. A required section starts open and has no control to close it, while an optional one folds
 * with an animation. The photo row stays mounted when folded, so it has to be disabled and hidden
 * from screen readers.
 */
import { useEffect, useRef, useState } from "react";
import { ScrollView, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useDerivedValue, withTiming } from "react-native-reanimated";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { selectPhotoFromGallery } from "@/core/device/pickImage";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { WIDTH } from "@/theme/viewport";
import { look, primaryTint } from "../shared/look";
import { trackWizard } from "../shared/tracking";

/** A suggestion: more are taken. */
const SUGGESTED_PHOTOS = 5;
/**
 * Both the height that the fold opens to and the limit for a tile. A window 400 wide gives tiles
 * of 100; one 1200 wide stops at 160, which leaves 40 for the row's padding. Content taller than
 * this would be cut off.
 */
const OPEN_HEIGHT = 200;
/** A quarter of a phone; in a wider window no more than the open row shows. */
const TILE = Math.min(WIDTH / 4, OPEN_HEIGHT - 40);

/**
 * `photoSection` is the name that the events use for the section; it is not shown.
 */
type PhotosProps = { assets: string[]; onChangeAssets: (assets: string[]) => void; photoSection: string };
type AssetsSectionProps = PhotosProps & { title: string; subtitle: string; isRequired?: boolean };

export function AssetsSection({ title, subtitle, isRequired = false, ...photos }: AssetsSectionProps) {
  // `isRequired` counts only for the first render; a later change of it does not open or close the
  // section.
  const [expanded, setExpanded] = useState(isRequired);
  // Runs from 0 to 1 in 200 ms, and back from wherever it stands if toggled midway.
  const openness = useDerivedValue(() =>
    withTiming(expanded ? 1 : 0, { duration: 200, easing: Easing.inOut(Easing.quad) }),
  );
  // Halfway, at 0.5, the row is half transparent and at most 100 high. The limit is on
  // `maxHeight`, so a lower row keeps its own height.
  const fold = useAnimatedStyle(() => ({ opacity: openness.get(), maxHeight: openness.get() * OPEN_HEIGHT }));

  function toggle() {
    // `expanded` keeps its old value until the next render, so the event below has to negate it as
    // well to report the new state.
    setExpanded(!expanded);
    trackWizard("design_consultation_new_section_toggle", {
      section: photos.photoSection,
      expanded: !expanded,
    });
  }

  const need = isRequired ? "Required" : "Optional";
  // The header is read as one sentence, such as "Title. Optional. Subtitle", with the need that is
  // otherwise shown only as a pill.
  const spoken = `${title}. ${need}. ${subtitle}`;
  const header = (
    <>
      <Row gap={8}>
        <Text style={[look.name, styles.title]}>{title}</Text>
        <View style={[look.pill, isRequired ? styles.required : styles.optional]}>
          <Text style={[look.small, isRequired && styles.requiredText]}>{need}</Text>
        </View>
        {!isRequired && (
          <Icon
            name={expanded ? "chevron-up" : "chevron-down"}
            size={18}
            color={Colors.textSecondary}
            style={styles.chevron}
          />
        )}
      </Row>
      <Text style={look.body}>{subtitle}</Text>
    </>
  );
  // The same header is plain text when required and a button when optional, so that no press is
  // announced where there is nothing to toggle.
  return (
    <View>
      {isRequired ? (
        <View accessible role="group" aria-label={spoken} style={styles.header}>
          {header}
        </View>
      ) : (
        <Press
          accessibilityLabel={spoken}
          accessibilityHint="Double tap to expand or collapse."
          accessibilityState={{ expanded }}
          activeScale={1}
          onPress={toggle}
          style={styles.header}
        >
          {header}
        </Press>
      )}
      <Animated.View aria-hidden={!expanded} style={[styles.fold, fold]}>
        <PhotoRow {...photos} disabled={!expanded} />
      </Animated.View>
    </View>
  );
}

function PhotoRow({
  assets,
  onChangeAssets,
  photoSection: section,
  disabled,
}: PhotosProps & { disabled: boolean }) {
  // The list may change while a large photo is being read.
  const latest = useRef(assets);
  // Runs after each render that brought a new list, so `add` finds the current photos even if it
  // was started from an earlier render.
  useEffect(() => {
    latest.current = assets;
  }, [assets]);

  async function add() {
    // A failing picker is treated like one closed without a choice: nothing changes and no event
    // is sent.
    const photo = await selectPhotoFromGallery().catch(() => undefined);
    if (!photo) return;
    // Reads the list only after the wait. If [a, b] was shown when the picker opened and a is
    // removed meanwhile, the result is [b, new]; `assets` from this closure would bring a back.
    const longer = [...latest.current, photo.uri];
    onChangeAssets(longer);
    trackWizard("design_consultation_new_photo_add", { section, count_after: longer.length });
  }

  function remove(uri: string) {
    // Uses the rendered list directly, as there is no wait in between during which it could
    // change.
    onChangeAssets(assets.filter((other) => other !== uri));
    trackWizard("design_consultation_new_photo_remove", { section, count_after: assets.length - 1 });
  }

  // Names the next photo to add: none gives "Image 1/5", three give "Image 4/5". From four on it
  // stays at "Image 5/5", though the button goes on adding.
  const counter = `Image ${Math.min(assets.length + 1, SUGGESTED_PHOTOS)}/${SUGGESTED_PHOTOS}`;
  // The index is part of each key because the same address may be in the list twice, and keys must
  // differ.
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      <Press
        accessibilityLabel={counter}
        accessibilityHint="Opens photo picker to add an image."
        disabled={disabled}
        onPress={() => void add()}
        style={[styles.tile, look.middle, styles.add]}
      >
        <Icon name="plus" size={24} color={Colors.primary} />
        <Text style={look.small}>{counter}</Text>
      </Press>
      {assets.map((uri, index) => (
        <View key={`${index} ${uri}`}>
          <Picture source={uri} alt="" style={styles.tile} />
          <Press
            accessibilityLabel="Remove photo"
            hitSlop={HIT_SLOPS.medium}
            disabled={disabled}
            onPress={() => remove(uri)}
            style={[look.middle, styles.remove]}
          >
            <Icon name="x" size={14} color={Colors.background} />
          </Press>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The negative margin of `fold` and the equal padding of `row` cancel out, so the first tile lines
 * up with the header.
 */
const styles = createStyles(({ spacing, colors, borderRadius, fontFamily }) => ({
  header: view({ gap: spacing.xs }),
  title: text({ flexShrink: 1 }),
  required: view({ backgroundColor: primaryTint }),
  requiredText: text({ color: colors.primary, fontFamily: fontFamily.medium }),
  optional: view({ paddingVertical: 3, borderWidth: 1, borderColor: colors.gray[300] }),
  chevron: text({ marginLeft: "auto" }),
  // The row scrolls to the screen's edges.
  fold: view({ overflow: "hidden", marginHorizontal: -spacing.lg }),
  row: view({
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.base,
    paddingBottom: spacing.xs,
  }),
  tile: image({ width: TILE, height: TILE, borderRadius: borderRadius.lg }),
  add: view({
    gap: spacing.xs,
    borderWidth: 1,
    borderStyle: "dashed",
    borderColor: colors.gray[400],
    backgroundColor: colors.gray[50],
  }),
  remove: view({
    position: "absolute",
    top: spacing.xs,
    right: spacing.xs,
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: colors.overlay,
  }),
}));
