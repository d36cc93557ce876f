import { fetchCommunityPosts, nextPageOf } from "../communityApi";
import { type ImageChoice, InfiniteImageGrid } from "./InfiniteImageGrid";

/** The Inspirations tab: what other users have posted. */
export const CommunitySection = (choice: ImageChoice) => (
  <InfiniteImageGrid
    {...choice}
    queryKey={["community-posts"]}
    queryFn={(page) => fetchCommunityPosts({ page, limit: 20 })}
    getNextPageParam={nextPageOf}
    searchFields={["title", "tags", "location", "roomType", "projectType"]}
    emptyText={choice.searchTerm ? "No posts found matching your search" : "No community posts available"}
    errorText="Failed to load community posts"
  />
);
