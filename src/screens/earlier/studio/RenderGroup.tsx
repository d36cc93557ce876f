// What one render made: its pictures, each with a heart and a menu, over what it was made with.
import { StyleSheet, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { RelativeDateText } from "@/components/text/RelativeDateText";
import { Text } from "@/components/text/Text";
import type { CollectionImage } from "@/core/api/projectTypes";
import { dark } from "@/screens/earlier/classic/shared/dark";
import { selectAnyStyleName } from "@/screens/earlier/classic/shared/selectAnyStyleName";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import type { CollectionOutputGroup } from "@/store/workspace/collectionSelectors";
import { selectWorkspaceOutputImageRatio } from "@/store/workspace/projectSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { openInViewer } from "@/screens/earlier/shared/openInViewer";
import { openImageMenu, setFavorite } from "./imageOperations";

/**
 * Draws one entry of the list. The title is worked out once here and handed to each picture, where
 * it becomes part of the label that a screen reader speaks.
 */
export function RenderGroup({ group }: { group: CollectionOutputGroup }) {
  const { images, styleId, customStyle, colorToneName, roomName, createdAt } = group;
  const styleName = useAppSelector((state) => selectAnyStyleName(state, styleId));
  // The first usable name wins: a custom style if it is a non-empty string, then the name found
  // for styleId, then the word Custom. The typeof test is needed because customStyle may hold
  // something other than a string, which could not be shown as a title.
  const title = (typeof customStyle === "string" && customStyle) || styleName || "Custom";
  // Missing parts are dropped before joining, so no separator is left hanging: a tone "Warm" and a
  // room "Kitchen" give "Warm · Kitchen", the room alone gives "Kitchen", and neither gives an
  // empty string, for which the line is left out below.
  const details = [colorToneName, roomName].filter(Boolean).join(" · ");

  return (
    <View style={styles.cell}>
      <View style={styles.card}>
        {images.map((image, place) => (
          <Result key={place} image={image} title={title} />
        ))}
        <View style={styles.caption}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          {details ? (
            <Text numberOfLines={1} style={styles.details}>
              {details}
            </Text>
          ) : null}
          <RelativeDateText date={createdAt} style={[styles.badge, styles.age]} />
        </View>
      </View>
    </View>
  );
}

/**
 * The buttons are siblings of the large Press and not its children, and come after it, so they lie
 * on top and a press on the heart does not open the viewer as well.
 */
function Result({
  image: { imageId, favorite, upscaled },
  title,
}: {
  image: CollectionImage;
  title: string;
}) {
  const dispatch = useAppDispatch();
  // One ratio from the store serves all results, so the box has its height before the picture has
  // loaded and the cards do not jump.
  const aspectRatio = useAppSelector(selectWorkspaceOutputImageRatio);
  // Shared by the long press and the More button, so both open the same menu. Boolean turns a
  // missing favorite into false, as the menu expects a plain flag.
  const openMenu = () => dispatch(openImageMenu(imageId, Boolean(favorite)));

  // The picture that was pressed is both the result to open and the image to show first. A missing
  // favorite counts as not set, so the heart's first press sends true.
  return (
    <View style={{ aspectRatio }}>
      <Press
        accessibilityLabel={`Open ${title}`}
        activeScale={1}
        onPress={() => dispatch(openInViewer({ resultId: imageId, viewerImageId: imageId }))}
        onLongPress={openMenu}
        style={StyleSheet.absoluteFill}
      >
        <Picture source={imageId} style={StyleSheet.absoluteFill} />
        {upscaled && <Text style={[styles.badge, styles.upscaled]}>HD</Text>}
      </Press>
      <Row gap={8} style={styles.actions}>
        <IconButton
          icon={favorite ? "heart" : "heart-outline"}
          label={favorite ? "Remove from Favorites" : "Add to Favorites"}
          tone="dark"
          size={34}
          color={favorite ? Colors.error[500] : undefined}
          onPress={() => dispatch(setFavorite(imageId, !favorite))}
        />
        <IconButton icon="more" label="More" tone="dark" size={34} onPress={openMenu} />
      </Row>
    </View>
  );
}

/**
 * The age badge hangs from the caption, not from a picture: at top -28 and 18 high it ends 10
 * above the caption, which is 8 above the picture's lower edge after the card's gap of 2. Changing
 * the gap or the badge height moves it away from that place. The hidden overflow of the card clips
 * the pictures to its round corners.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants }) => ({
  cell: view({ padding: spacing.xs }),
  card: view({ gap: 2, overflow: "hidden", borderRadius: borderRadius.xl, backgroundColor: dark.raised }),
  caption: view({ paddingHorizontal: spacing.base, paddingTop: 6, paddingBottom: spacing.sm }),
  title: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: dark.ink }),
  details: text({ ...textVariants.xs, color: dark.softInk }),
  actions: view({ position: "absolute", top: spacing.sm, right: spacing.sm }),
  badge: text({
    position: "absolute",
    height: 18,
    paddingHorizontal: 6,
    overflow: "hidden",
    borderRadius: borderRadius.sm,
    fontSize: 10,
    lineHeight: 18,
    color: dark.ink,
    backgroundColor: dark.veil,
    pointerEvents: "none",
  }),
  // On the last picture, level with its other badge.
  age: text({ top: -28, right: spacing.sm, marginTop: 0 }),
  upscaled: text({ bottom: spacing.sm, left: spacing.sm, fontFamily: fontFamily.bold }),
}));
