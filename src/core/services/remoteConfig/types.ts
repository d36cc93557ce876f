// The remote flags and the central configuration document, as the app reads them, and where the flags come from.

export type RemoteConfigService = {
  /** Asks the service, unless its last answer is younger than `minimumFetchInterval`. Both are in milliseconds. */
  fetch(settings: { minimumFetchInterval: number; fetchTimeout: number }): Promise<void>;
  /** Makes the last answer the one that counts, and gives its values. */
  activate(): Promise<Record<string, string>>;
};

/** The first-run questionnaire's document: screens by key, in the order of `flow`. */
export type OnboardingSteps = { flow: string[]; screens: Record<string, OnboardingStep> };

export type OnboardingStepOption = { label: string; value: string; svgXml?: string; imgUrl?: string };

export type OnboardingStep = {
  title?: string;
  description?: string;
  type?: string;
  tracking_id: string;
  options?: OnboardingStepOption[] | OnboardingStepOption[][];
  [part: string]: unknown;
};

export type HomeIntroModalConfig = {
  enabled: boolean;
  toolId: string;
  title: string;
  subTitle: string;
  assetUrl?: string;
};

export type ErrorFallbackConfig = {
  screenTitle?: string;
  screenMessage?: string;
  resetButtonLabel?: string;
  secondaryButtonLabel?: string;
  secondaryButtonAction?: string;
  alertTitle?: string;
  alertMessage?: string;
  alertButtonLabel?: string;
};

/** A key that the service delivers replaces that key's whole value. */
export type RemoteConfig = {
  isLoginForced?: boolean;
  isPaintToolsEnabled?: boolean;
  maxFeedbackCountSession?: number;
  switchKitPlacement?: boolean;
  enableDuziza?: boolean;
  is3dPropsEnabled?: boolean;
  homeIntroModal?: HomeIntroModalConfig;
  showTrendingHome?: boolean;
  /** Steers the earlier intro. `vizoLive` also offers the live camera among the tools. */
  onboarding?: {
    type?: string;
    enableIntro?: boolean;
    enableSurvey?: boolean;
    enableVideos?: boolean;
    enableNewVideos?: boolean;
    vizoLive?: boolean;
  };
  enableStories?: boolean;
  enableRenovationLevels?: boolean;
  enableLiveChat?: boolean;
  enableCreativeUpscaler?: boolean;
  enableCommunity?: boolean;
  enableLoginSheet?: boolean;
  enableSlayer?: boolean;
  homeSwimlane?: string;
  enableBubbles?: boolean;
  enableColorTone?: boolean;
  enableBoardCollaborator?: boolean;
  enableFooterOutputImages?: boolean;
  enableAppStoreReview?: boolean;
  onboardingSteps?: OnboardingSteps;
  enablePhotoEdit?: boolean;
  enableMasonryFeed?: boolean;
  enableUpscaledRenovation?: boolean;
  enableDynamicRatingCard?: boolean;
  enableNewHomeScreen?: boolean;
  enableNewCanvasScreen?: boolean;
  enableYearInRecap?: boolean;
  enableUltraQuality?: boolean;
  enableCostEstimate?: boolean;
  enablePhotos?: boolean;
  enableNewExperienceModal?: boolean;
  enableSmartSwimlane?: boolean;
  errorFallbackConfig?: ErrorFallbackConfig;
};

/** The second flag map, delivered by the server at start-up. */
export type AppMetadata = Record<string, unknown> & {
  enableGridHomeView?: boolean;
  onboardingFlowType?: string;
  enable_onboarding_steps?: boolean;
  disable_bubbles?: boolean;
  enable_auto_reno?: boolean;
  enable_spot_design_popup?: boolean;
  enable_smart_popups?: boolean;
  disable_videos_onboarding?: boolean;
  use_stars_rating?: boolean;
};

export type OlvoTutorialItem = {
  id: string;
  title: string;
  description?: { short?: string };
  thumbnailUrl: string;
  videoUrl: string;
};

export type OlvoTutorialsHomeConfig = { sectionTitle: string; items: OlvoTutorialItem[] };

export type OlvoTutorialsSection =
  | { type: "featuredVideo"; item: OlvoTutorialItem }
  | { type: "horizontalSwimlane" | "videoList"; title?: string; items: OlvoTutorialItem[] };

export type OlvoTutorialsPageConfig = { screenTitle: string; sections: OlvoTutorialsSection[] };

export type CentralRemoteConfig = {
  schemaVersion: number;
  updatedAt: string;
  tutorials: { home: OlvoTutorialsHomeConfig; page: OlvoTutorialsPageConfig };
};
