// The board's state and what its controls do. It lives as long as the screen; admin mode is the session's.
import type { NativeStackScreenProps } from "@react-navigation/native-stack";
import { useEffect, useState } from "react";
import type { BoardId } from "@/core/api/feedbackTypes";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectIsFeedbackAdmin,
  selectIsFeedbackAdminModeEnabled,
  selectUser,
} from "@/store/session/sessionSelectors";
import { setAdminModeEnabled } from "@/store/session/sessionSlice";
import { admitMember, isMember } from "../shared/membership";
import { useBoardData } from "./useBoardData";
import { useShownPosts } from "./useShownPosts";

export type BoardScreenProps = NativeStackScreenProps<RouteParams, "FeedbackBoardScreen">;

/**
 * Joins three layers: useBoardData loads the posts, useShownPosts picks those to show, and the
 * votes are laid over the result at the end. A vote therefore shows without waiting for the list
 * to be rebuilt.
 */
export function useFeedbackBoard(
  navigation: BoardScreenProps["navigation"],
  route: BoardScreenProps["route"],
) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUser);
  const isAdmin = useAppSelector(selectIsFeedbackAdmin);
  const isAdminModeEnabled = useAppSelector(selectIsFeedbackAdminModeEnabled);
  // The function itself is passed, so React calls it for the first render only and the opening
  // time stays fixed.
  const [openedAt] = useState(Date.now);
  const [sortBy, setSortBy] = useState("new");
  const [filterCategory, setFilterCategory] = useState("all");
  const [searchQuery, setSearchQuery] = useState("");
  const [filterByUser, setFilterByUser] = useState(false);
  const [showSortModal, setShowSortModal] = useState(false);

  // What is named here stays out of `data`, which is spread into the result below. The raw
  // `loading` in particular must not get there, because the screen receives a narrower one.
  const { choice, loading, watched, withVote, ...data } = useBoardData(filterCategory, sortBy);
  const { filteredData, isBehind } = useShownPosts({
    choice,
    feedbackData: data.feedbackData,
    searchQuery,
    showsRejected: isAdminModeEnabled,
    filterByUser,
    userId: user?.id,
    watched,
  });
  // An empty list is only called empty once nothing more is to come for it.
  const isUndecided = filteredData.length === 0 && (loading || isBehind);
  // Spaces alone are no search, which matches how useShownPosts trims the query.
  const isSearch = searchQuery.trim() !== "";

  // "View Posts" is to show the new one, whatever the board was looking for before.
  const { refresh: asksForRefresh, timestamp } = route.params ?? {};
  // State is set during rendering, so React renders again before anything of the old search is
  // shown. Storing the timestamp first ends the repetition, and the timestamp the screen opened
  // with resets nothing.
  const [askedAt, setAskedAt] = useState(timestamp);
  if (askedAt !== timestamp) {
    setAskedAt(timestamp);
    setSearchQuery("");
    setSortBy("new");
  }

  // Coming into view reloads the board in any case.
  useEffect(() => {
    // setParams merges, so the timestamp survives and the reset above does not run a second time.
    if (asksForRefresh) navigation.setParams({ refresh: false });
  }, [asksForRefresh, navigation]);

  /** After the press has been drawn, and once only: the first of two presses takes the focus away. */
  const leave = (go: () => void) => void requestAnimationFrame(() => navigation.isFocused() && go());

  return {
    ...data,
    filteredData: filteredData.map(withVote),
    loading: isUndecided && !isSearch,
    searching: isUndecided && isSearch,
    sortBy,
    filterCategory,
    searchQuery,
    filterByUser,
    showSortModal,
    isAdmin,
    isAdminModeEnabled,
    setSearchQuery,
    clearSearch: () => void requestAnimationFrame(() => setSearchQuery("")),
    handleAdminModeToggle: (isOn: boolean) =>
      void requestAnimationFrame(() => dispatch(setAdminModeEnabled(isOn))),
    handleSortPress: () => void requestAnimationFrame(() => setShowSortModal(true)),
    handleSortModalClose: () => setShowSortModal(false),
    // `sortBy` still holds the value of the render that was pressed, so it is the previous order
    // even after the setter has been called.
    handleSortSelect: (chosen: string) => {
      setSortBy(chosen);
      trackEvent("feat_req_board_sort_changed", { sortBy: chosen, previousSort: sortBy });
    },
    // Another category is loaded by the effect in useBoardData. Pressing the same one changes no
    // state, so after a failure the reload has to be started here; otherwise the press does
    // nothing but send the event.
    handleFilterSelect: (category: string) => {
      if (category === filterCategory && data.hasFailed) data.onRefresh();
      setFilterCategory(category);
      trackEvent("feat_req_board_category_changed", {
        category,
        previousCategory: filterCategory,
        source: "tabs",
      });
    },
    handleFilterByUserPress: () =>
      void requestAnimationFrame(() => {
        // Both lines read the same render's value, so the event reports the state that is being
        // set.
        setFilterByUser(!filterByUser);
        trackEvent("feat_req_board_user_filter_toggled", { enabled: !filterByUser });
      }),
    handleFeaturePress: (id: BoardId) =>
      leave(() => {
        trackEvent("feat_req_board_request_opened", { requestId: id, source: "feedback_board" });
        navigation.navigate("FeatureRequestDetailScreen", { id });
      }),
    handleCreateRequest: () =>
      leave(() => {
        // Sent before admitMember decides, so attempts that are turned away are counted too.
        trackEvent("feat_req_board_create_clicked", {
          selectedCategory: filterCategory,
          isAuthenticated: isMember(user),
        });
        // "all" is a filter and not a category that a post can have, so the flow opens without
        // one.
        const selectedCategory = filterCategory === "all" ? undefined : filterCategory;
        if (admitMember(user, "create")) navigation.navigate("FeedbackNavigator", { selectedCategory });
      }),
    handleClose: () =>
      leave(() => {
        // Whole seconds, rounded down: 12,900 ms gives 12. The count is the length of the list,
        // whether or not it was scrolled through.
        trackEvent("feat_req_board_closed", {
          timeOnScreen: Math.floor((Date.now() - openedAt) / 1000),
          viewedCount: filteredData.length,
        });
        navigation.goBack();
      }),
  };
}
