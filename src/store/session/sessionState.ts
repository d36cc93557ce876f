// What the app knows about this run and its user outside the workspaces.
import type { Collection, ColorTone, Project } from "@/core/api/projectTypes";
import type {
  AppAssets,
  DbUser,
  DesignerChat,
  FeedItem,
  FeedbackCategory,
  FeedbackStatus,
  OnboardingAssets,
  Survey,
  UserAsset,
  VirtualStagingProject,
  YearRecap,
} from "@/core/api/sessionTypes";
import type { AppMetadata, CentralRemoteConfig, RemoteConfig } from "@/core/services/remoteConfig/types";
import { remoteConfigDefaults } from "./remoteConfigDefaults";

/** The signed-in account; `email` and `displayName` are empty texts when it has none. */
export type SessionUser = {
  id: string;
  email: string;
  displayName: string;
  isAnonymous: boolean;
  /** The server's record, absent until it has been fetched. */
  dbData?: DbUser;
};

export type LikedContent = { content_id: string };

/** A release note as the what's-new screen shows it. */
export type ReleasePost = {
  id: string;
  /** Likes and unlikes go by this id. */
  _release_id: string;
  content: string;
  mediaUrl?: string;
  media_type?: "image" | "gif" | "video";
  _all_images: string[];
  app_version: string;
  created_at: string;
  liked: boolean;
  _count: { likes: number };
};

export type BlogDeepLink = {
  isActive: boolean;
  imageUrl: string | null;
  /** A prompt for the assistant. */
  tellOlvo: string | null;
  ref: string | null;
  article: string | null;
};

export type GlobalImageViewer = { visible: boolean; urls: { uri: string; assetId: string }[] };

export type SessionState = {
  user?: SessionUser;
  collections?: Collection[];
  collectionsLoading: boolean;
  projects?: Project[];
  customColorTones: ColorTone[];
  virtualStagingProjects: VirtualStagingProject[];
  /** Only while the first list is on its way. */
  projectsLoading: boolean;
  chats?: DesignerChat[];
  feed: { loading: boolean; list: FeedItem[]; limit: number; likedContents: LikedContent[] };
  appMetadata?: AppMetadata;
  assets: AppAssets & {
    onboardingAssets?: OnboardingAssets;
    surveys?: Survey[];
    whatsNextSurveys?: Survey[];
  };
  releasePosts: ReleasePost[];
  feedbackBottomSheet: { visible: boolean };
  userAssets: { loading: boolean; assets: UserAsset[]; recentRenovationAssets: UserAsset[] };
  remoteConfig: RemoteConfig;
  remoteConfigLoaded: boolean;
  centralRemoteConfig: CentralRemoteConfig | null;
  /** Absent until the device has answered; the start-up gate waits for that. */
  isOnboardingComplete?: boolean;
  isInitialScreenPresented: boolean;
  isInitialUserSet: boolean;
  showHomeIntroModal: boolean;
  showCollaborateSheet: boolean;
  showLoginSheet: boolean;
  enableOldRenovationExperience: boolean;
  didOverwriteDisableBubblesFlag: boolean;
  globalImageViewer: GlobalImageViewer;
  deepLink: { loading: boolean };
  blogDeepLink: BlogDeepLink;
  /** Moderation of the feature-request board. */
  adminMode: { isAdmin: boolean; isAdminModeEnabled: boolean };
  feedbackCategories: { loading: boolean; categories: FeedbackCategory[]; lastFetched: number | null };
  feedbackStatuses: { loading: boolean; statuses: FeedbackStatus[]; lastFetched: number | null };
  yearRecap: { loading: boolean; data?: YearRecap; hasDismissedModal: boolean };
  /** The operations whose latest attempt failed, by their type: what they load is missing, and not empty. */
  failed: Record<string, true>;
};

export const inactiveBlogDeepLink: BlogDeepLink = {
  isActive: false,
  imageUrl: null,
  tellOlvo: null,
  ref: null,
  article: null,
};

export const initialSessionState: SessionState = {
  collectionsLoading: false,
  customColorTones: [],
  virtualStagingProjects: [],
  projectsLoading: false,
  feed: { loading: false, list: [], limit: 9, likedContents: [] },
  assets: { gifs: {}, availableAppVersion: {}, system: { degraded: false }, stickers: [] },
  releasePosts: [],
  feedbackBottomSheet: { visible: false },
  userAssets: { loading: false, assets: [], recentRenovationAssets: [] },
  remoteConfig: remoteConfigDefaults,
  remoteConfigLoaded: false,
  centralRemoteConfig: null,
  isInitialScreenPresented: false,
  isInitialUserSet: false,
  showHomeIntroModal: false,
  showCollaborateSheet: false,
  showLoginSheet: false,
  enableOldRenovationExperience: false,
  didOverwriteDisableBubblesFlag: false,
  globalImageViewer: { visible: false, urls: [] },
  deepLink: { loading: false },
  blogDeepLink: inactiveBlogDeepLink,
  adminMode: { isAdmin: false, isAdminModeEnabled: false },
  feedbackCategories: { loading: false, categories: [], lastFetched: null },
  feedbackStatuses: { loading: false, statuses: [], lastFetched: null },
  yearRecap: { loading: false, hasDismissedModal: false },
  failed: {},
};
