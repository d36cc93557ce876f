/*
 * Draws one release post: its date and version, its markdown text, its pictures or video, and a
 * like button. Media is chosen from two places in the post, a list of images and a single address
 * with a type. The like state and the count come from a hook that gets the same post, so the
 * button only shows and toggles them.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import { MarkdownView } from "@/components/text/MarkdownView";
import { Text } from "@/components/text/Text";
import { formatDate } from "@/core/utils/formatDate";
import { parseUtc } from "@/core/utils/parseUtc";
import { counted } from "@/core/utils/text";
import type { ReleasePost } from "@/store/session/sessionState";
import { colors } from "@/theme/colors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { ReleaseVideo } from "./ReleaseVideo";
import { useReleaseLike } from "./useReleaseLike";

/**
 * The image list wins; the single address is used only when the list is empty and its type is
 * image or gif. A video gives an empty array here and is drawn by ReleaseVideo instead. The alt
 * text doubles as the React key, hence the index in it.
 */
function picturesOf({ _all_images, mediaUrl, media_type }: ReleasePost) {
  if (_all_images.length > 0) return _all_images.map((source, index) => ({ source, alt: `media-${index}` }));
  const isPicture = media_type === "image" || media_type === "gif";
  return mediaUrl && isPicture ? [{ source: mediaUrl, alt: "media" }] : [];
}

/**
 * now is split off so that what remains is a plain post to hand on.
 */
export function ReleasePostComponent({ now, ...post }: ReleasePost & { now: number }) {
  const { content, created_at, app_version, mediaUrl, media_type } = post;
  const { isLiked, likes, toggle } = useReleaseLike(post);
  // A leading "mobile" is dropped in any case: "Mobile 2.4.0" shows as "Version 2.4.0", and
  // "2.4.0" shows the same. An empty date is filtered out before the join, so no bullet stands
  // alone in front.
  const meta = [formatDate(parseUtc(created_at), now), `Version ${app_version.replace(/^mobile\s+/i, "")}`];

  return (
    <View style={styles.post}>
      <View>
        <Text style={styles.meta}>{meta.filter(Boolean).join(" • ")}</Text>
        <MarkdownView text={content} styles={markdown} allowPictures />
      </View>
      {picturesOf(post).map((picture) => (
        <Picture key={picture.alt} {...picture} style={styles.picture} />
      ))}
      {mediaUrl && media_type === "video" ? <ReleaseVideo source={mediaUrl} /> : null}
      <Press
        accessibilityLabel={`${isLiked ? "Unlike" : "Like"}, ${counted(likes, "like")}`}
        hitSlop={8}
        onPress={toggle}
        style={styles.like}
      >
        <View style={[styles.thumb, { backgroundColor: isLiked ? "blue" : "#7DF9FF" }]}>
          <Text variant="base">👍</Text>
        </View>
        <Text style={styles.likes}>{likes}</Text>
      </Press>
    </View>
  );
}

const markdown = createStyles(() => ({
  h1: text({ fontSize: 20, lineHeight: 27 }),
  marker: text({ fontSize: 16, fontWeight: "700", marginLeft: 8 }),
  link: text({ color: colors.primary }),
  code: text({ backgroundColor: colors.gray100 }),
  codespan: text({ backgroundColor: colors.gray100 }),
}));

const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily }) => ({
  post: view({
    gap: spacing.base,
    paddingVertical: spacing.xl,
    borderBottomWidth: 1,
    borderBottomColor: "#E5E7EB",
  }),
  meta: text({ ...textVariants.xs, color: colors.gray600 }),
  picture: image({ width: "100%", aspectRatio: 1.3, borderRadius: 16 }),
  like: view({ flexDirection: "row", alignItems: "center", alignSelf: "flex-start", gap: spacing.sm }),
  thumb: view({ paddingHorizontal: 14, paddingVertical: spacing.xs, borderRadius: borderRadius.full }),
  likes: text({ ...textVariants.base, color: colors.primary, fontFamily: fontFamily.bold }),
}));
