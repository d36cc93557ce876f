/*
 * Puts the feedback board together: header, search and filter controls, category tabs, the post
 * list with its floating create button, and two overlays for sorting and choosing a category.
 * Almost all state and handlers come from useFeedbackBoard and are handed down as props, so the
 * tabs and the category sheet show the same filterCategory and call the same handler. Scroll
 * events from the list drive the button's width, and useOpeningSheet ties the category sheet to
 * the screen's focus.
 */
import { useEffect, useRef } from "react";
import { View } from "react-native";
import { Screen } from "@/components/layout/Screen";
import { NotLoaded } from "@/components/states/NotLoaded";
import type { SheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, view } from "@/theme/createStyles";
import { FilterModal } from "../shared/FilterModal";
import { LoadingView } from "../shared/LoadingView";
import { useCategories } from "../shared/useCategories";
import { getSubmitButtonText, SORT_OPTIONS } from "./boardOptions";
import { CategorySelectionBottomSheet } from "./CategorySelectionBottomSheet";
import { CategoryTabs } from "./CategoryTabs";
import { EmptyListComponent } from "./EmptyListComponent";
import { FeedbackBoardHeader } from "./FeedbackBoardHeader";
import { FeedbackList } from "./FeedbackList";
import { FilterControls, UserFilterHint } from "./FilterControls";
import { SubmitRequestButton, useCollapsingWidth } from "./SubmitRequestButton";
import { type BoardScreenProps, useFeedbackBoard } from "./useFeedbackBoard";

const SHEET_DELAY_MS = 500;

export function FeedbackBoardScreen({ navigation, route }: BoardScreenProps) {
  const board = useFeedbackBoard(navigation, route);
  const { sortBy, filterCategory, filterByUser, searchQuery } = board;
  const categories = useCategories().getCategoryOptions();
  // The list's onScroll writes the shared value and the button's animated styles read it, so
  // scrolling can resize the button without rendering this screen.
  const { buttonWidth, onScroll } = useCollapsingWidth();
  const sheet = useOpeningSheet(navigation);

  // The list's choice joins the route's timestamp with the filters; with no timestamp and nothing
  // typed it may read ",new,all,false,", and a change in any part sends the list back to the top.
  // For an empty list, loading is tested before failure and failure before the empty message, so
  // an error is not shown as a board without posts. The pull spinner is held back while loading,
  // when LoadingView may be on show. The list gets isAdminModeEnabled as its isAdmin, so an admin
  // sees the moderation controls only with the mode on.
  return (
    <Screen style={styles.page}>
      <View style={styles.margins}>
        <FeedbackBoardHeader
          onClose={board.handleClose}
          isAdmin={board.isAdmin}
          isAdminModeEnabled={board.isAdminModeEnabled}
          onAdminModeToggle={board.handleAdminModeToggle}
        />
        <FilterControls
          searchQuery={searchQuery}
          onSearchQueryChange={board.setSearchQuery}
          onClearSearch={board.clearSearch}
          sortBy={sortBy}
          onSortPress={board.handleSortPress}
          filterByUser={filterByUser}
          onFilterByUserPress={board.handleFilterByUserPress}
        />
      </View>
      <CategoryTabs
        categories={categories}
        selectedCategory={filterCategory}
        onCategorySelect={board.handleFilterSelect}
      />
      {filterByUser && <UserFilterHint />}
      <View style={styles.page}>
        <FeedbackList
          data={board.filteredData}
          choice={[route.params?.timestamp, sortBy, filterCategory, filterByUser, searchQuery].join()}
          refreshing={board.refreshing && !board.loading}
          onRefresh={board.onRefresh}
          handleVote={board.handleVote}
          handleStatusChange={board.handleStatusChange}
          handleDelete={board.handleDelete}
          handleFeaturePress={board.handleFeaturePress}
          isAdmin={board.isAdminModeEnabled}
          onScroll={onScroll}
          empty={
            board.loading ? (
              <LoadingView />
            ) : board.hasFailed ? (
              <NotLoaded
                title="The posts could not be loaded"
                onRetry={board.onRefresh}
                style={styles.fill}
              />
            ) : (
              <EmptyListComponent {...{ searchQuery, filterCategory }} isLoading={board.searching} />
            )
          }
        />
        <SubmitRequestButton
          onPress={board.handleCreateRequest}
          buttonWidth={buttonWidth}
          buttonText={getSubmitButtonText(filterCategory, categories)}
        />
      </View>
      <FilterModal
        isOpen={board.showSortModal}
        onClose={board.handleSortModalClose}
        title="Sort by"
        options={SORT_OPTIONS}
        selectedValue={sortBy}
        onSelect={board.handleSortSelect}
      />
      <CategorySelectionBottomSheet
        ref={sheet}
        onCategorySelect={board.handleFilterSelect}
        selectedCategory={filterCategory}
        filterByUser={filterByUser}
        onToggleUserFilter={board.handleFilterByUserPress}
      />
    </Screen>
  );
}

/** Opens the category sheet shortly after the board. A sheet lies above every screen, so it goes with the focus. */
function useOpeningSheet(navigation: BoardScreenProps["navigation"]) {
  const sheet = useRef<SheetHandle>(null);
  useEffect(() => {
    const timer = setTimeout(() => {
      // Losing focus does not stop the timer, only the cleanup does, so the focus is checked here;
      // otherwise the sheet could open over another screen.
      if (!navigation.isFocused()) return;
      sheet.current?.present();
      trackEvent("feat_req_board_cat_sheet_opened", { source: "initial_load" });
    }, SHEET_DELAY_MS);
    const stopListening = navigation.addListener("blur", () => sheet.current?.dismiss());
    // Both must go on unmount: the timer would still fire for a screen that is gone, and the
    // listener would stay registered.
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [navigation]);
  return sheet;
}

const styles = createStyles(({ spacing, colors }) => ({
  fill: view({ flex: 1 }),
  page: view({ flex: 1, backgroundColor: colors.background }),
  margins: view({ paddingHorizontal: spacing.xl2, paddingTop: spacing.base, gap: spacing.base }),
}));
