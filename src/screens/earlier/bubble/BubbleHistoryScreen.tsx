// The project's renovations, one row for each request. Choosing one brings back its pictures and its bubbles.
import { FlashList } from "@shopify/flash-list";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { RelativeDateText } from "@/components/text/RelativeDateText";
import { Text } from "@/components/text/Text";
import type { ProjectOutput } from "@/core/api/projectTypes";
import { blurHash } from "@/core/constants";
import { useOwnScreen } from "@/core/navigation";
import {
  replaceBubbles,
  setRenovationGridCurrentOutput,
  setSelectedRenovationGroupId,
} from "@/store/bubble/bubbleActions";
import {
  selectSelectedRenovationGroupId,
  selectWorkspaceOutputImagesGrouped,
} from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { colors } from "@/theme/colors";
import { createStyles, image, text, view } from "@/theme/createStyles";

/**
 * The title comes from the first output alone. Bubbles with the status "empty" or without content
 * are dropped, and of the rest the label wins over the content: a style made by `styleBubble`
 * shows its name and not its picture, while a typed prompt, which has no label, shows its own
 * text. A style labelled "Modern" and the prompt "cozy" give "Modern, cozy". The fallback hangs on
 * `||` because a list with nothing left joins to an empty string, which `??` would let through.
 */
const getTextFromBubbles = ([first]: ProjectOutput[]) =>
  first?.bubbles
    ?.filter(({ status, content }) => status !== "empty" && content)
    .map(({ label, content }) => label || content)
    .join(", ") || "No style selected";

export function BubbleHistoryScreen() {
  const { close } = useOwnScreen();
  // Only the groups themselves are kept, in the order of the object's keys; a row finds its id
  // again in its first output. Each group must hold at least one output, since `keyExtractor`
  // reads the first one without a check.
  const groups = Object.values(useAppSelector(selectWorkspaceOutputImagesGrouped));
  return (
    // On Android a modal screen reaches up under the status bar.
    <Screen style={styles.screen}>
      <Row style={styles.header}>
        <View style={styles.side} />
        <Text role="heading" aria-level={1} style={styles.heading}>
          History
        </Text>
        <View style={styles.side}>
          <IconButton
            icon="close"
            label="Close"
            size={28}
            iconSize={20}
            color="#2188FF"
            onPress={close}
            style={styles.close}
          />
        </View>
      </Row>
      <FlashList
        data={groups}
        keyExtractor={([first]) => first!.output_id}
        renderItem={({ item }) => <GroupRow outputs={item} />}
        ListHeaderComponent={<View style={styles.cardTop} />}
        ListFooterComponent={<View style={styles.cardBottom} />}
        contentContainerStyle={styles.list}
        showsVerticalScrollIndicator={false}
      />
    </Screen>
  );
}

/**
 * The first output stands for the whole group: it gives the id, the title, the date, the large
 * picture and what is restored. The others add only to the count and to the small pictures, of
 * which there are at most two. A group of five shows the number 5, one large picture and two small
 * ones.
 */
function GroupRow({ outputs }: { outputs: ProjectOutput[] }) {
  const dispatch = useAppDispatch();
  const { close } = useOwnScreen();
  const [first, ...further] = outputs;
  const groupId = first?.transformation_id ?? "";
  // Each row compares the selected id for itself, so the list needs no extra data to move the
  // mark. The check mark is drawn in every row and only its opacity changes, which keeps the texts
  // and pictures in place when the selection moves.
  const isSelected = useAppSelector(selectSelectedRenovationGroupId) === groupId;
  const title = getTextFromBubbles(outputs);

  // Picture, group and bubbles are all set from the same group before the screen closes, so the
  // workspace does not show one renovation's picture beside another's settings. The bubbles are
  // handed over as a full replacement: an output without any passes an empty list and does not
  // leave the former choices standing.
  function restore() {
    dispatch(setRenovationGridCurrentOutput(first?.asset.asset_id ?? ""));
    dispatch(setSelectedRenovationGroupId(groupId));
    dispatch(replaceBubbles(first?.bubbles ?? []));
    close();
  }

  // `as const` keeps the size as a literal type, where a plain object would widen it to `string`.
  // The large and small pictures spread the same settings, so a change here reaches both.
  const preview = { size: "smallpreview", blurhash: blurHash, transition: 120 } as const;
  return (
    <View style={styles.cardPart}>
      <Press accessibilityLabel={title} aria-selected={isSelected} onPress={restore} style={styles.row}>
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <Text style={styles.count}>{outputs.length}</Text>
          <RelativeDateText date={first?.updated_at ?? ""} style={styles.age} />
        </View>
        <Row gap={4} align="flex-start" justify="flex-end" style={styles.previews}>
          <Thumbnail {...preview} source={first?.asset.asset_id} style={styles.large} />
          {further.length > 0 && (
            <View style={styles.smallOnes}>
              {further.slice(0, 2).map(({ output_id, asset }) => (
                <Thumbnail key={output_id} {...preview} source={asset.asset_id} style={styles.small} />
              ))}
            </View>
          )}
        </Row>
        <Icon name="checkmark-circle-outline" color="black" style={{ opacity: isSelected ? 1 : 0 }} />
      </Press>
      <View style={styles.separator} />
    </View>
  );
}

/**
 * The white card is put together from list parts, as no single view surrounds the rows: the list
 * header draws the upper corners, each row a plain white strip, and the footer the lower corners.
 * The side padding of `list` holds for all three. In `previews`, 98 is the large picture, the gap
 * and a small one (64 + 4 + 30), and two small ones with their gap (30 + 4 + 30) are as high as
 * the large one. Both `side` views take equal room, which centres the heading though only one
 * holds a button.
 */
const styles = createStyles(({ fontFamily }) => ({
  screen: view({ backgroundColor: "#F2F2F6" }),
  header: view({ padding: 12 }),
  side: view({ flex: 1, alignItems: "flex-end" }),
  heading: text({ flex: 1, fontSize: 16, fontFamily: fontFamily.semibold, textAlign: "center" }),
  close: view({ backgroundColor: "#D1D5DB" }),
  list: view({ paddingTop: 12, paddingHorizontal: 24, paddingBottom: 24 }),
  cardTop: view({ height: 16, borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: "white" }),
  cardPart: view({ paddingHorizontal: 16, backgroundColor: "white" }),
  cardBottom: view({
    height: 16,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: "white",
  }),
  row: view({ flexDirection: "row", alignItems: "center", gap: 8, padding: 8 }),
  texts: view({ flex: 2, paddingVertical: 4 }),
  title: text({ fontSize: 12, lineHeight: 16, fontFamily: fontFamily.medium, color: "black" }),
  count: text({ fontSize: 12, lineHeight: 18, color: colors.gray600 }),
  age: text({ marginTop: 0, textAlign: "left" }),
  previews: view({ flex: 1, minWidth: 98, height: 64 }),
  large: image({ width: 64, height: 64, borderRadius: 8 }),
  smallOnes: view({ gap: 4 }),
  small: image({ width: 30, height: 30, borderRadius: 8 }),
  separator: view({ height: 1, marginHorizontal: 24, backgroundColor: "#E5E7EB" }),
}));
