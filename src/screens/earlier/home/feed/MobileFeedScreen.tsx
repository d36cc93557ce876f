/*
 * Shows the feed as a full-screen list of cards that can be pulled to refresh and loads further as
 * the user scrolls. The items and the loading flag live in the store, while the choice of layout
 * is local and starts again at one column on each mount. The switch in the header changes how each
 * card arranges its pictures, not the number of cards in a row.
 */
import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { View } from "react-native";
import { LayoutSwitchIcon } from "@/components/buttons/LayoutSwitchIcon";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { getFeedListThunk } from "@/store/session/appThunks";
import { selectFeedList, selectFeedLoading } from "@/store/session/sessionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { MobileFeedItem } from "./MobileFeedItem";
import { usePagePerGrowth } from "./usePagePerGrowth";

export function MobileFeedScreen() {
  const dispatch = useAppDispatch();
  const list = useAppSelector(selectFeedList);
  const isLoading = useAppSelector(selectFeedLoading);
  const [singleColumn, setSingleColumn] = useState(true);

  // The animation is requested before the state changes, so that it applies to the layout this
  // change brings about.
  function switchLayout() {
    animateNextLayout();
    setSingleColumn(!singleColumn);
  }

  // `extraData` is needed because the list doesn't redraw its rows for a changed `renderItem`
  // alone; without it, visible cards would keep the old layout. The paging hook is called inside
  // the JSX, which works only as long as this return stays unconditional.
  return (
    <Screen>
      <View style={styles.header}>
        <Text role="heading" aria-level={1} style={styles.title}>
          Inspiration Feed
        </Text>
        <LayoutSwitchIcon singleColumn={singleColumn} color="black" onPress={switchLayout} />
      </View>
      <FlashList
        data={list}
        extraData={singleColumn}
        keyExtractor={({ renovationId }) => renovationId}
        renderItem={({ item }) => <MobileFeedItem item={item} singleColumn={singleColumn} />}
        refreshing={isLoading}
        onRefresh={() => void dispatch(getFeedListThunk())}
        {...usePagePerGrowth()}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
}

/**
 * The list's side padding is set on its content, so the scrolling area itself still reaches both
 * screen edges.
 */
const styles = createStyles(({ spacing, fontFamily, textVariants }) => ({
  header: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.sm,
  }),
  title: text({ ...textVariants.lg, fontFamily: fontFamily.bold }),
  list: view({ paddingHorizontal: spacing.sm }),
}));
