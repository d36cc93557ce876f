/*
 * Shows the feed of the forum: a header, the card for writing, the posts, and the introduction
 * laid over them. The rows and the state of the current load live in useForumPosts; this screen
 * starts loads and turns their state into indicators. The first page is loaded anew on focus, on
 * news of an own post, on a pull and on a retry, and reaching the end of the list asks for the
 * next page.
 */
import { useFocusEffect, useNavigation } from "@react-navigation/native";
import { FlashList } from "@shopify/flash-list";
import { useEffect } from "react";
import { ActivityIndicator, Platform, View } from "react-native";
import { iconAssets } from "@/assets/icons";
import { IconButton } from "@/components/buttons/IconButton";
import { ListCell } from "@/components/layout/listCell";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Picture } from "@/components/pictures/Picture";
import { NotLoaded } from "@/components/states/NotLoaded";
import { Text } from "@/components/text/Text";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { onOwnPost } from "../post/news";
import { postStyles } from "../post/postStyles";
import { ComposeCard } from "./ComposeCard";
import { ForumIntro } from "./ForumIntro";
import { Post } from "./Post";
import { useForumPosts } from "./useForumPosts";

export function Forum() {
  const navigation = useNavigation();
  const { posts, load, reload, loadMore } = useForumPosts();
  // The effect runs again whenever its function changes while the screen is in focus. It relies on
  // reload keeping its identity between renders; a new function each time would start load after
  // load.
  useFocusEffect(reload);
  // What onOwnPost returns is handed to the effect as its clean-up, hence the arrow without
  // braces.
  useEffect(() => onOwnPost(reload), [reload]);
  // A running first page gives true and shows as the pull indicator. A running later page gives
  // false and shows as the spinner in the footer. After a failure both are off, and the message
  // stands where the rows are lacking: above the list for the first page, below it for a later
  // one.
  const isReloading = Boolean(load?.isFirstPage && !load.hasFailed);
  // A browser draws no pull indicator.
  const showsSpinner = load && !load.hasFailed && (!load.isFirstPage || Platform.OS === "web");

  // Posts with and without pictures are told apart by getItemType, so the list reuses a cell for a
  // post of the same kind. Opening a post passes the whole item, which lets the next screen draw
  // it without waiting.
  return (
    <Screen>
      <View style={postStyles.column}>
        <Row justify="space-between" style={styles.header}>
          <IconButton icon="chevron-left" label="Back" iconSize={24} onPress={navigation.goBack} />
          <Row gap={8}>
            <Picture source={iconAssets.NewIcon} style={styles.logo} />
            <Text role="heading" aria-level={1} style={styles.title}>
              Plinthora Community
            </Text>
          </Row>
          <View style={styles.balance} />
        </Row>
        <FlashList
          data={posts}
          keyExtractor={({ post_id }) => post_id}
          getItemType={({ assets }) => (assets?.length ? "picture" : "text")}
          CellRendererComponent={ListCell}
          scrollEventThrottle={32}
          maintainVisibleContentPosition={{ disabled: true }}
          refreshing={isReloading}
          onRefresh={reload}
          onEndReached={loadMore}
          renderItem={({ item }) => (
            <Post post={item} onPostPress={() => navigate(routes.postDetail, { post: item })} />
          )}
          ListHeaderComponent={
            <>
              <ComposeCard />
              <Text role="heading" aria-level={2} style={[styles.title, styles.section]}>
                New Posts
              </Text>
              {load?.hasFailed && load.isFirstPage && (
                <NotLoaded title="The posts could not be loaded" onRetry={reload} />
              )}
            </>
          }
          ListFooterComponent={
            <View style={styles.footer}>
              {showsSpinner && <ActivityIndicator accessibilityLabel="Loading" color={Colors.secondary} />}
              {load?.hasFailed && !load.isFirstPage && (
                <NotLoaded title="More posts could not be loaded" onRetry={loadMore} />
              )}
            </View>
          }
        />
      </View>
      <ForumIntro />
    </Screen>
  );
}

/**
 * The empty balance view stands opposite the back button, so that the title sits near the middle
 * of the row. The footer keeps a height of 72 even when empty, so the spinner can come and go
 * without moving the end of the list.
 */
const styles = createStyles(({ spacing, fontFamily }) => ({
  header: view({ height: 56, paddingHorizontal: spacing.sm }),
  logo: image({ width: 30, height: 30, borderRadius: 8 }),
  title: text({ fontSize: 17, lineHeight: 24, fontFamily: fontFamily.semibold }),
  balance: view({ width: 40 }),
  section: text({ paddingHorizontal: spacing.lg, paddingTop: spacing.base }),
  footer: view({ minHeight: 72, justifyContent: "center" }),
}));
