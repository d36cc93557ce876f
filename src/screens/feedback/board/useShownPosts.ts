// The posts that the board shows: the loaded ones or a search's, without those that the user is not to see.
import { useEffect, useMemo, useState } from "react";
import { featureRequestAPI } from "@/core/api/featureRequestAPI";
import type { BoardId, FeatureRequest } from "@/core/api/feedbackTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";

const SEARCH_DELAY_MS = 300;

type Inputs = {
  /** Names the category and the order that the posts were loaded for. */
  choice: string;
  feedbackData: FeatureRequest[];
  searchQuery: string;
  showsRejected: boolean;
  filterByUser: boolean;
  userId: string | undefined;
  watched: ReadonlySet<BoardId>;
};

async function searched({ feedbackData, searchQuery }: Inputs) {
  const query = searchQuery.trim();
  if (!query) return feedbackData;
  try {
    const found = await featureRequestAPI.searchFeatureRequests(query);
    trackEvent("feature_request_searched", {
      query: searchQuery,
      resultsCount: found.length,
      totalRequests: feedbackData.length,
    });
    return found;
  } catch (error) {
    crashReporting.captureException(error);
    return feedbackData.filter(({ title, description, tags, category }) =>
      [title, description, ...tags, ...category].some((text) =>
        text.toLowerCase().includes(query.toLowerCase()),
      ),
    );
  }
}

const isShown = ({ id, status, user_id }: FeatureRequest, inputs: Inputs) =>
  (inputs.showsRejected || status !== "rejected") &&
  (!inputs.filterByUser || user_id === inputs.userId || inputs.watched.has(id));

/** The list is built once its inputs have rested for a moment; until then it `isBehind` them. */
export function useShownPosts(given: Inputs) {
  const { choice, feedbackData, searchQuery, showsRejected, filterByUser, userId, watched } = given;
  const inputs = useMemo(
    () => ({ choice, feedbackData, searchQuery, showsRejected, filterByUser, userId, watched }),
    [choice, feedbackData, searchQuery, showsRejected, filterByUser, userId, watched],
  );
  const [shown, setShown] = useState<{ posts: FeatureRequest[]; inputs?: Inputs }>({ posts: [] });

  useEffect(() => {
    let isNewest = true;
    const timer = setTimeout(async () => {
      const posts = (await searched(inputs)).filter((post) => isShown(post, inputs));
      if (isNewest) setShown({ posts, inputs });
    }, SEARCH_DELAY_MS);
    return () => {
      isNewest = false;
      clearTimeout(timer);
    };
  }, [inputs]);

  // A search is not narrowed to the choice; other posts do not stand under one that they were not loaded for.
  const isOfChoice = shown.inputs?.choice === choice || shown.inputs?.searchQuery.trim();
  return {
    // A new status shows before the list is built anew.
    filteredData: isOfChoice
      ? shown.posts.map((post) => feedbackData.find(({ id }) => id === post.id) ?? post)
      : [],
    isBehind: shown.inputs !== inputs,
  };
}
