/*
 * Checks how community posts are read and narrowed. The first table feeds differently shaped
 * answers through the real fetch function, and the second runs the narrowing on two fixed posts.
 */
import "@/store/store";
import { askForFault, signInAnew } from "@test/account";
import { fetchCommunityPosts, nextPageOf } from "../communityApi";
import { narrowRecords, type RecordSearch } from "./imageRecords";

const posts = [
  { id: "home", title: "Our Kitchen", roomType: "Kitchen", tags: ["Residential"], materials: ["Oak"] },
  { id: "cafe", title: "Café", roomType: "Kitchen", tags: ["Commercial"] },
];

beforeAll(signInAnew);

// Page 3 is asked for with a limit of 2, so a further page is 4. The unreadable post is dropped
// from the result but still counts towards a full page.
test.each([
  ["a bare list", posts, posts, 4],
  ["a last page", { posts, has_next: false }, posts, undefined],
  ["a short page with more to come", { data: [posts[0]], has_next: true }, [posts[0]], 4],
  ["a record of posts", { a: posts[0], b: posts[1] }, posts, 4],
  ["a full page with an unreadable post", [posts[0], null], [posts[0]], 4],
  ["nothing but a total", { total: 0 }, [], undefined],
])("posts and the next page are read from %s", async (_, body, expected, next) => {
  await askForFault({ path: "community/posts", status: 200, body });
  const page = await fetchCommunityPosts({ page: 3, limit: 2 });
  expect([page.posts, nextPageOf(page)]).toEqual([expected, next]);
});

// Both posts have the room type "Kitchen", yet the first search finds only "home", since by
// default names and titles are searched.
test.each<[RecordSearch, string[]]>([
  [{ searchTerm: " KITCHEN " }, ["home"]],
  [{ searchTerm: "commer", searchFields: ["tags"] }, ["cafe"]],
  [{ filters: { categories: ["kitchen", "bathroom"], tags: ["residential"] } }, ["home"]],
  [{ filters: { categories: [], materials: ["oak"] } }, ["home"]],
  [{ filters: { subcategories: ["modern"] } }, []],
])("%j leaves %j", (search, ids) => {
  expect(narrowRecords(posts, search).map(({ id }) => id)).toEqual(ids);
});
