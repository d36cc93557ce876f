// Records that the main service exchanges about the user and the app as a whole. An answer may carry more.
import type { RenovationType } from "./projectTypes";

/** The start-up payload. `gifs` maps a tool id to its intro animation: remote in the answer, local once cached. */
export type AppAssets = {
  visualSearchGif?: string;
  gifs: Record<string, string>;
  infoBanner?: InfoBanner;
  workspaceToast?: WorkspaceToast;
  availableAppVersion?: AvailableAppVersion;
  system?: SystemStatus;
  toolTipMessages?: Record<string, ToolTipMessage>;
  stickers?: unknown[];
};

export type InfoBanner = {
  /** Shows at once, whatever the device dismissed earlier and however old the account is. */
  showEveryone?: boolean;
  version?: number;
  title: string;
  description: string;
  action?: string;
  promptTitle?: string;
  promptDescription?: string;
};

export type AvailableAppVersion = {
  android?: string;
  androidForceUpdate?: boolean;
  /** Counts only while `androidForceUpdate` is absent. */
  forceUpdate?: boolean;
};

export type SystemStatus = {
  /** While true, generation and chat are refused. */
  degraded?: boolean;
  title?: string;
  message?: string;
  actionButtonText?: string;
  enableBackupPipeline?: boolean;
};

export type WorkspaceToast = { enabled: boolean; title: string; description: string };

export type ToolTipMessage = { title: string; description: string };

/** An example photo, with the styles that are suggested for it. */
export type OnboardingSample = { id: string; type?: RenovationType; styles?: string[] };

export type OnboardingAssets = {
  mainTitle?: string;
  mainDescription?: string;
  images?: OnboardingSample[];
};

export type DbUser = {
  name?: string;
  profile_picture?: string;
  phone_number?: string;
  /** "admin" moderates the forum. */
  community_role?: string;
};

export type UserUpdateRequest = {
  displayName?: string;
  phoneNumber?: string;
  removeProfilePicture?: boolean;
  base64Image?: string;
};

/** One of the user's pictures: an upload or a recent renovation. `asset_id` is the stored image. */
export type UserAsset = { id: string; asset_id: string; width: number; height: number };

export type DesignerChat = {
  chat_id: string;
  last_message?: string;
  last_message_timestamp?: string;
  preview_images?: string[];
};

export type FeedItem = {
  id: string;
  collectionId: string;
  renovationId: string;
  inputImageId: string;
  outputImageIds: string[];
  width: number;
  height: number;
  mode: string;
  options?: { roomId?: string; styleId?: string; colorToneId?: string };
};

/** `version` tells which product a note belongs to: notes of this app start with "mobile", in any letter case. */
export type ReleaseNote = {
  id: string;
  version: string;
  blocks: { type: "text" | "image"; content?: string; images?: string[] }[];
  date: string;
  liked_by_user: boolean;
  likes_count: number;
};

export type Survey = {
  id: string;
  question: string;
  /** The option "other" takes free text. */
  options: { id: string; value: string; emoji?: string; placeholder?: string }[];
};

export type YearRecap = {
  project_count: number;
  render_count: number;
  cost_estimates: number;
  renovation_grid: { image_url: string }[];
  achievement_message: string;
  show_2025_year_recap?: boolean;
};

export type ReferralPageContent = Record<
  | "pageTitle"
  | "pageSubtitle"
  | `${"first" | "second" | "third"}Step${"Title" | "Description"}`
  | "shareMessage",
  string
>;

export type ReferralDetails = { referralCode: string; content: ReferralPageContent };

export type ReferralResult = { success: boolean; message: string };

export type BadgeColor = { bg: string; color: string };

/** One entry of the feature-request board's category list. */
export type FeedbackCategory = {
  value: string;
  label: string;
  color: BadgeColor;
  icon?: string;
  iconColor?: string;
  is_active: boolean;
  sort_order: number;
};

export type FeedbackStatus = Pick<FeedbackCategory, "value" | "label" | "color" | "is_active" | "sort_order">;

export type VirtualStagingProject = {
  project_id: string;
  updated_at: string;
  input_asset: { asset_id: string; width: number; height: number };
  outputs: { output_id: string; created_at: string; asset: { asset_id: string } }[];
};
