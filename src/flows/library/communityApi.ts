// Renovations that users have posted, page by page.
import { service } from "@/core/api/clients";
import { admits, keepGood, oneOf, sentLength } from "@/core/api/shape";

export type CommunityPost = {
  id: string;
  title?: string;
  images?: string[];
  tags?: string[];
  materials?: string[];
  location?: string;
  roomType?: string;
  projectType?: string;
};

export type CommunityPostPage = {
  posts: CommunityPost[];
  total?: number;
  page: number;
  limit: number;
  has_next: boolean;
  has_prev?: boolean;
};

type PostQuery = {
  page?: number;
  limit?: number;
  categories?: string[];
  subcategories?: string[];
  tags?: string[];
  colorTags?: string[];
};

type PostsAnswer = (Partial<CommunityPostPage> & { data?: unknown }) | undefined;

/** The service has answered with a bare list, with `posts`, with `data`, and with a record of posts. */
function postsOf(body: PostsAnswer): CommunityPost[] {
  const list = [body, body?.posts, body?.data].find(Array.isArray);
  if (list) return list;
  const values: unknown[] = Object.values(body ?? {});
  return values[0] && typeof values[0] === "object" ? (values as CommunityPost[]) : [];
}

const joined = (list?: string[]) => list?.join(",") || undefined;

export async function fetchCommunityPosts({
  page = 1,
  limit = 20,
  ...lists
}: PostQuery = {}): Promise<CommunityPostPage> {
  const { data: body } = await service.get<PostsAnswer>("/community/posts", {
    params: {
      page,
      limit,
      categories: joined(lists.categories),
      subcategories: joined(lists.subcategories),
      tags: joined(lists.tags),
      color_tags: joined(lists.colorTags),
    },
    expect: (answer) =>
      admits(answer, oneOf("list", "record")) && admits(postsOf(answer as PostsAnswer), keepGood("record")),
  });
  const posts = postsOf(body);
  return {
    posts,
    total: body?.total,
    page: body?.page ?? page,
    limit: body?.limit ?? limit,
    // Where the service does not say, a full page is taken to have another behind it.
    has_next: body?.has_next ?? sentLength(posts) === (body?.limit ?? limit),
    has_prev: body?.has_prev,
  };
}

export const nextPageOf = ({ page, has_next }: CommunityPostPage) => (has_next ? page + 1 : undefined);
