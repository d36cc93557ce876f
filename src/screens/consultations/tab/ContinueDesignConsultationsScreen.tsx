/*
 * Lists the consultations page by page, fetching the next page as the user nears the end and the
 * list again on a pull. A first load without data replaces the whole screen with a retry, while a
 * failed further page only changes the footer and leaves the loaded cards in place. Pages are
 * merged by id before they reach the list.
 */
import { ActivityIndicator, FlatList, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Loading } from "@/components/loaders/Loading";
import { NotLoaded } from "@/components/states/NotLoaded";
import { useNow } from "@/core/useNow";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { spacing } from "@/theme/tokens";
import { useDesignConsultation } from "../data/useDesignConsultation";
import { look } from "../shared/look";
import { ConsultationCard } from "./ConsultationCard";
import { EmptyConsultationsList } from "./EmptyConsultationsList";

const failure = { retryLabel: "Retry", spokenRetry: "Retry loading consultations" };

/**
 * One `now` serves all rows, so their ages agree with each other.
 */
export function ContinueDesignConsultationsScreen() {
  const { bottom } = useSafeAreaInsets();
  const now = useNow();
  const { data, isFetched, isRefetching, refetch, hasNextPage, fetchNextPage, ...nextPage } =
    useDesignConsultation({ enableInfiniteListQuery: true }).consultationsInfiniteQuery;
  const { isFetchingNextPage, isFetchNextPageError } = nextPage;

  if (!isFetched)
    return (
      <View accessible role="group" aria-label="Loading consultations" style={look.fill}>
        <Loading />
      </View>
    );
  // Tests for data and not for an error, so a failed refresh does not take away a list that is
  // already there.
  if (!data)
    return (
      <NotLoaded
        {...failure}
        title="Could not load consultations."
        onRetry={() => refetch()}
        style={look.fill}
      />
    );

  // One that changed between two requests moves the others on, and a page then repeats the last of the page before.
  const byId = new Map(data.pages.flatMap((page) => page.consultations.map((one) => [one.id, one] as const)));
  // Reaching the end loads more only if there is a next page, none is on its way and the last
  // attempt did not fail. Without that last condition, each scroll to the end would repeat a
  // failing request; after a failure only the footer's retry asks for the page again. In the merge
  // above, pages [a, b] and [b, c] give a, b, c: a repeated id keeps its first place but takes the
  // later copy, which keeps the row keys unique.
  return (
    <FlatList
      role="list"
      aria-label="All your in-progress design consultations. Swipe to scroll the list."
      accessibilityHint="Scrolls to view more consultations. Loads more when you reach the end."
      data={[...byId.values()]}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <View role="listitem" style={styles.row}>
          <ConsultationCard consultation={item} now={now} />
        </View>
      )}
      ListEmptyComponent={
        <View role="listitem" style={styles.empty}>
          <EmptyConsultationsList />
        </View>
      }
      ListFooterComponent={
        isFetchingNextPage ? (
          <ActivityIndicator
            role="progressbar"
            aria-label="Loading more consultations"
            aria-live="polite"
            color={Colors.primary}
          />
        ) : isFetchNextPageError ? (
          <NotLoaded
            {...failure}
            title="Could not load more consultations."
            onRetry={() => fetchNextPage()}
          />
        ) : null
      }
      onEndReachedThreshold={0.35}
      onEndReached={() => hasNextPage && !isFetchingNextPage && !isFetchNextPageError && void fetchNextPage()}
      refreshing={isRefetching}
      onRefresh={() => void refetch()}
      initialNumToRender={10}
      maxToRenderPerBatch={8}
      windowSize={9}
      removeClippedSubviews
      style={styles.list}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl8 }]}
    />
  );
}

/**
 * `flexGrow` stretches short content to the height of the list, which gives the empty notice room
 * to be centred.
 */
const styles = createStyles(({ colors }) => ({
  list: view({ backgroundColor: colors.gray[50] }),
  content: view({ flexGrow: 1, padding: spacing.lg }),
  row: view({ paddingBottom: spacing.base }),
  empty: view({ flex: 1, justifyContent: "center" }),
}));
