/*
 * Shows the picture, title and prompt that a blog link brought, with a progress bar, while
 * useBlogLinkProject uploads the picture. The link is read from the store once, at the first
 * render, and both the page and the upload work from that copy. The bar and the upload meet in
 * finish: useProgress makes it, and the hook calls it with what to do next once the upload has
 * succeeded. A failed upload, or a link with no picture, leaves without it, so the bar does not
 * fill.
 */
import { useCallback, useEffect, useState } from "react";
import { Dimensions, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { springOf } from "@/animations/springOf";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { useAppSelector } from "@/store/hooks";
import { selectBlogDeepLink } from "@/store/session/sessionSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { useBlogLinkProject } from "./useBlogLinkProject";

/**
 * Measured once, when the module loads. A window 390 wide gives 342, and a picture 256.5 high.
 */
const pictureWidth = Dimensions.get("window").width - 48;

/** Where a link from an article lands while its picture becomes a project. */
export function BlogDeepLinkLoadingScreen() {
  const stored = useAppSelector(selectBlogDeepLink);
  // The link is cleared before the screen leaves: it keeps showing the one it came with.
  const [link] = useState(stored);
  const { top, bottom } = useSafeAreaInsets();
  const { finish, barStyle } = useProgress();
  useBlogLinkProject(link, finish);

  return (
    <View style={[styles.page, { paddingTop: top + 40, paddingBottom: bottom + 20 }]}>
      <Animated.View style={[styles.content, useEntrance()]}>
        {link.imageUrl && (
          <Picture source={decoded(link.imageUrl)} contentFit="cover" style={styles.picture} />
        )}
        <Text style={styles.label}>FROM BLOG</Text>
        <Text role="heading" style={styles.title}>
          {titleOf(link.article)}
        </Text>
        {link.tellOlvo && <Text numberOfLines={2} style={styles.prompt}>{`“${link.tellOlvo}”`}</Text>}
        <View style={styles.track} role="progressbar">
          <Animated.View style={[styles.bar, barStyle]} />
        </View>
        <Text style={styles.status}>Setting up your design...</Text>
      </Animated.View>
    </View>
  );
}

/**
 * "small-living-room" becomes "Small Living Room". A null, missing or empty article gets the fixed
 * title.
 */
export const titleOf = (article?: string | null) =>
  article
    ? article.replaceAll("-", " ").replace(/\b\w/g, (letter) => letter.toUpperCase())
    : "Preparing your room";

function decoded(address: string) {
  try {
    return decodeURIComponent(address);
  } catch {
    // decodeURIComponent throws on a malformed escape, such as a lone "%"; the address is then
    // used as it came, and the screen still renders.
    return address;
  }
}

/**
 * A hook called from inside the JSX, which holds only because that element is rendered
 * unconditionally: under a condition it would break the order of hooks.
 */
function useEntrance() {
  const opacity = useSharedValue(0);
  const scale = useSharedValue(0.95);
  useEffect(() => {
    opacity.set(withTiming(1, { duration: 600 }));
    scale.set(withSpring(1, springOf(50, 8)));
  }, [opacity, scale]);
  return useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ scale: scale.get() }] }));
}

/** Creeps to 80 percent and waits there for the upload. */
function useProgress() {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(0.8, { duration: 8000 }));
  }, [progress]);
  const finish = useCallback(
    (then: () => void) => {
      // Replaces the creep from wherever it stands, so an early upload does not wait out the 8
      // seconds.
      progress.set(withTiming(1, { duration: 300 }));
      // Matches the 300 ms above, so `then` runs as the bar fills. The timer is not cancelled on
      // unmount; openWorkspace checks isOpen before it navigates.
      setTimeout(then, 300);
    },
    [progress],
  );
  return { finish, barStyle: useAnimatedStyle(() => ({ width: `${progress.get() * 100}%` })) };
}

const styles = createStyles(({ spacing, colors, fontFamily, textVariants, displayVariants }) => ({
  page: view({ flex: 1, justifyContent: "center", backgroundColor: "#FFFFFF" }),
  content: view({ alignItems: "center", paddingHorizontal: spacing.xl2, gap: spacing.base }),
  picture: image({
    width: pictureWidth,
    height: pictureWidth * 0.75,
    marginBottom: spacing.base,
    borderRadius: spacing.xl,
  }),
  label: text({
    ...textVariants.xs,
    letterSpacing: 1.2,
    fontFamily: fontFamily.semibold,
    color: colors.secondary,
  }),
  title: text({ ...displayVariants.sm, fontFamily: fontFamily.bold, textAlign: "center" }),
  prompt: text({ ...textVariants.base, fontStyle: "italic", color: colors.gray[600], textAlign: "center" }),
  track: view({
    width: "100%",
    height: 4,
    marginTop: spacing.xl,
    borderRadius: 2,
    backgroundColor: colors.gray[200],
    overflow: "hidden",
  }),
  bar: view({ height: "100%", backgroundColor: colors.secondary }),
  status: text({ ...textVariants.sm, color: colors.gray[600] }),
}));
