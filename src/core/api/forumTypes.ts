export type ForumAuthor = { name?: string; profile_picture?: string; community_role?: string };

/** The inner id is the stored picture's; the outer one goes to the image viewer. */
export type ForumPicture = { asset_id: string; asset: { asset_id: string } };

export type ForumLike = { user_id: string; like_id: string };

export type ForumComment = {
  comment_id: string;
  content: string;
  created_at?: string;
  user?: ForumAuthor;
  assets?: ForumPicture[];
};

export type ForumPost = {
  forum_id: string;
  post_id: string;
  content: string;
  created_at?: string;
  is_anonymous?: boolean;
  user?: ForumAuthor;
  assets?: ForumPicture[];
  likes?: ForumLike[];
  comments?: ForumComment[];
};

export type ForumPage = { forum_id: string; posts: ForumPost[] };
