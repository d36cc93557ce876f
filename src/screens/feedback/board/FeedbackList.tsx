import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { type ReactNode, useEffect, useRef } from "react";
import { RefreshControl, type ScrollViewProps, View } from "react-native";
import type { BoardId } from "@/core/api/feedbackTypes";
import { colors } from "@/theme/colors";
import { createStyles, view } from "@/theme/createStyles";
import type { VotedPost } from "../shared/votes";
import { FeedbackItem } from "./FeedbackItem";

type FeedbackListProps = {
  data: VotedPost[];
  /** Names what the user asked to see: another choice starts at the top, a reload keeps its place. */
  choice: string;
  refreshing: boolean;
  onRefresh: () => void;
  handleVote: (post: VotedPost) => void;
  handleStatusChange: (id: BoardId, status: string) => void;
  handleDelete: (id: BoardId) => void;
  handleFeaturePress: (id: BoardId) => void;
  isAdmin: boolean;
  onScroll: ScrollViewProps["onScroll"];
  /** Shown in the list's space while it has no posts. */
  empty: ReactNode;
};

/** Keeps the last card clear of the create button. */
const BUTTON_ROOM = 90;

const ItemSeparator = () => <View style={styles.gap} />;

export function FeedbackList({ data, choice, isAdmin, empty, ...props }: FeedbackListProps) {
  const { handleVote, handleStatusChange, handleDelete, handleFeaturePress } = props;
  const list = useRef<FlashListRef<VotedPost>>(null);
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [choice]);

  return (
    <>
      <FlashList
        ref={list}
        data={data}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <FeedbackItem
            post={item}
            isAdmin={isAdmin}
            onVote={handleVote}
            onStatusChange={handleStatusChange}
            onDelete={handleDelete}
            onPress={handleFeaturePress}
          />
        )}
        ItemSeparatorComponent={ItemSeparator}
        // A new post at the top is to be seen, not to be scrolled past.
        maintainVisibleContentPosition={{ disabled: true }}
        refreshControl={
          <RefreshControl
            refreshing={props.refreshing}
            onRefresh={props.onRefresh}
            colors={[colors.primary]}
          />
        }
        onScroll={props.onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      />
      {data.length === 0 && <View style={styles.empty}>{empty}</View>}
    </>
  );
}

const styles = createStyles(({ spacing }) => ({
  content: view({ paddingHorizontal: spacing.xl2, paddingTop: spacing.xs2, paddingBottom: BUTTON_ROOM }),
  gap: view({ height: spacing.base }),
  // The list under it can still be pulled.
  empty: view({
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    bottom: BUTTON_ROOM,
    pointerEvents: "box-none",
  }),
}));
