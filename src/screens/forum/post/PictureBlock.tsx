/*
 * Turns a post's picture list into one pressable thumbnail with a count badge. A press puts the
 * addresses of the whole list into the store for the image viewer; nothing is opened or kept here.
 */
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Text } from "@/components/text/Text";
import type { ForumPicture } from "@/core/api/forumTypes";
import { imageUrlFromUnknown } from "@/core/utils/imageUrl";
import { counted } from "@/core/utils/text";
import { useAppDispatch } from "@/store/hooks";
import { setGlobalImageViewer } from "@/store/session/sessionSlice";
import { createStyles, image, text, view } from "@/theme/createStyles";

/** The first of the pictures; a press shows them all. */
export function PictureBlock({ pictures }: { pictures?: ForumPicture[] }) {
  const dispatch = useAppDispatch();
  // Covers a missing list as well as an empty one, so pictures[0] is there further down. The hook
  // stays above this return because React needs the same hooks in each render.
  if (!pictures?.[0]) return null;
  // Two ids travel for each picture: the address is made from the nested asset.asset_id, while
  // assetId carries the asset_id of the entry itself.
  const urls = pictures.map(({ asset, asset_id }) => ({
    uri: imageUrlFromUnknown(asset.asset_id),
    assetId: asset_id,
  }));
  return (
    <Press
      accessibilityLabel={`View ${counted(pictures.length, "picture")}`}
      activeScale={0.99}
      haptic={false}
      onPress={() => dispatch(setGlobalImageViewer({ visible: true, urls }))}
    >
      <Thumbnail source={pictures[0].asset.asset_id} transition={180} style={styles.picture} />
      {pictures.length > 1 && (
        <Row gap={5} style={styles.badge}>
          <Text style={styles.count}>{pictures.length}</Text>
          <Icon name="images" size={15} color="white" />
        </Row>
      )}
    </Press>
  );
}

/**
 * The badge is laid over the thumbnail's lower right corner, so the block is equally tall with or
 * without it.
 */
const styles = createStyles(({ spacing, fontFamily }) => ({
  picture: image({ width: "100%", height: 256, borderRadius: 12 }),
  badge: view({
    position: "absolute",
    right: spacing.sm,
    bottom: spacing.sm,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 14,
    backgroundColor: "rgba(0, 0, 0, 0.65)",
  }),
  count: text({ fontSize: 13, fontFamily: fontFamily.semibold, color: "white" }),
}));
