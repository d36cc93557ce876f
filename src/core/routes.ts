// The routes' names and parameters. The types know a name in quotes as well as one of `routes`.
import type { Consultation } from "./api/consultationsApi";
import type { CostEstimate } from "./api/costTypes";
import type { ForumPost } from "./api/forumTypes";
import type { Style, ToolId } from "./api/projectTypes";
import type { UserAsset, VirtualStagingProject } from "./api/sessionTypes";
import type { PickedImage } from "./device/pickImage";

export const routes = {
  mobileLoginScreen: "MobileLoginScreen",
  mobileIntroNavigator: "MobileIntroNavigator",
  mobileOnboardingScreen: "MobileOnboardingScreen",
  appIntroScreen: "AppIntroScreen",
  mobileDiveInScreen: "MobileDiveInScreen",
  onboardingNavigator: "OnboardingNavigator",
  blogDeepLinkLoadingScreen: "BlogDeepLinkLoadingScreen",
  bottomTabNavigator: "BottomTabNavigator",
  home: "Home",
  explore: "Explore",
  projects: "Projects",
  renovate: "Home",
  designConsultation: "Olvo",
  mobileWorkspaceScreen: "MobileWorkspaceScreen",
  allToolsScreen: "AllToolsScreen",
  toolIntroScreen: "ToolIntroScreen",
  imageViewerScreen: "ImageViewerScreen",
  imageEditorScreen: "ImageEditorScreen",
  vizoLiveScreen: "VizoLiveScreen",
  inspirationLibraryModalScreen: "InspirationLibraryModalScreen",
  newConsultationScreen: "NewConsultationScreen",
  designConsultationResultsScreen: "DesignConsultationResultsScreen",
  consultationFollowUpScreen: "ConsultationFollowUpScreen",
  continueDesignConsultationsScreen: "ContinueDesignConsultationsScreen",
  viewAllConsultantsScreen: "ViewAllConsultantsScreen",
  mobileStepsNavigator: "MobileStepsNavigator",
  stepTwo: "StepTwo",
  preStepScreen: "PreStepScreen",
  projectCreationScreen: "ProjectCreationScreen",
  assetsScreen: "AssetsScreen",
  assetsScreenModal: "AssetsScreenModal",
  mobileOneShotUploadImageScreen: "MobileOneShotUploadImageScreen",
  mobileOneShotUploadImageScreenModal: "MobileOneShotUploadImageScreenModal",
  afterSaveScreen: "AfterSaveScreen",
  costOverviewScreen: "CostOverviewScreen",
  costEstimateLoadingScreen: "CostEstimateLoadingScreen",
  boardsScreen: "BoardsScreen",
  boardDetailScreen: "BoardDetailScreen",
  boardEditScreen: "BoardEditScreen",
  boardSelectionScreen: "BoardSelectionScreen",
  createBoardScreen: "CreateBoardScreen",
  boardCollaboratorsScreen: "BoardCollaboratorsScreen",
  boardCollaboratorPermissions: "BoardCollaboratorPermissions",
  inviteCollaborators: "InviteCollaborators",
  mobileStylesScreen: "MobileStylesScreen",
  styleLooksScreen: "StyleLooksScreen",
  zedeVivavuScreen: "ZedeVivavuScreen",
  exploreColorScreen: "ExploreColorScreen",
  newVirtualStagingScreen: "NewVirtualStagingScreen",
  newVirtualStagingPromoScreen: "NewVirtualStagingPromoScreen",
  describeScreen: "DescribeScreen",
  describeResultsScreen: "DescribeResultsScreen",
  designerGptScreen: "DesignerGptScreen",
  designerGptChatScreen: "DesignerGptChatScreen",
  visualSearchScreen: "VisualSearchScreen",
  visualSearchPromoModalScreen: "VisualSearchPromoModalScreen",
  mobileBrusherScreen: "MobileBrusherScreen",
  mobileEditMaskScreen: "MobileEditMaskScreen",
  bubbleHistoryScreen: "BubbleHistoryScreen",
  mobileFeedScreen: "MobileFeedScreen",
  mobileFeedImageScreen: "MobileFeedImageScreen",
  olvoTutorialsScreen: "OlvoTutorialsScreen",
  forum: "Forum",
  createPost: "CreatePost",
  postDetail: "PostDetail",
  mobileProfileScreen: "MobileProfileScreen",
  profile: "Profile",
  settingsScreen: "SettingsScreen",
  powerUser: "PowerUser",
  mobileReferralScreen: "MobileReferralScreen",
  referralContactsListScreen: "ReferralContactsListScreen",
  feedbackBoardScreen: "FeedbackBoardScreen",
  feedbackNavigator: "FeedbackNavigator",
  createRequestBasicInfo: "CreateRequestBasicInfo",
  createRequestDescription: "CreateRequestDescription",
  createRequestCategorization: "CreateRequestCategorization",
  createRequestAdditionalDetails: "CreateRequestAdditionalDetails",
  createRequestReviewSubmit: "CreateRequestReviewSubmit",
  featureRequestDetailScreen: "FeatureRequestDetailScreen",
  workspaceHelpScreen: "WorkspaceHelpScreen",
  mobileSurveyScreen: "MobileSurveyScreen",
  whatsNewScreen: "WhatsNewScreen",
  whatsNextSurveyScreen: "WhatsNextSurveyScreen",
  yearInRecapScreen: "YearInRecapScreen",
  mobileLegalWebViewScreen: "MobileLegalWebViewScreen",
  postEmailLinkScreen: "PostEmailLinkScreen",
} as const satisfies Record<string, RouteName | InnerScreen | ReservedName>;

/** A picture that the user chose, handed to whoever asked for it: one stored earlier, one of the device, or a web address. */
export type ChosenAsset = { userAsset?: UserAsset; localAsset?: PickedImage; remoteUri?: string };

/** What a picture can be chosen for; "copilotChat" is the chat that asked for it. */
export type PictureTarget = ToolId | "copilotChat";

export type AssetsScreenParams = {
  /** What the picture is for; it wins over `toolId`. */
  mode?: PictureTarget;
  toolId?: ToolId;
  /** A source to open at once. */
  defaultAction?: "camera" | "photos" | "files";
  /** Where the new project opens in place of the canvas. */
  finalDestination?: "VizoLiveScreen";
  preSelectedStyleId?: string;
  instructionText?: string;
  /** A function does not survive a reload of the page: its absence must be handled. */
  onAssetSelected?: (asset: ChosenAsset) => void;
  modal?: boolean;
};

export type CanvasParams = {
  isReturning?: boolean;
  fullSheet?: boolean;
  maskEdited?: boolean;
  /** The creation steps say how the project began; they start its first render themselves. */
  isProjectCreation?: boolean;
  customStyle?: string;
  autoStyle?: boolean;
};

export type SignInParams = {
  /** "Workspace" when the user signs in to save the open project. */
  from?: string;
  isRenovated?: boolean;
  /** Runs in place of the usual way on. It does not survive a reload of the page. */
  callback?: () => void;
  /** Whether the screen can be left. */
  modal?: boolean;
};

export type CostOverviewParams = {
  /** A saved estimate opens as already saved. */
  source: "new_estimate" | "saved_estimate";
  costEstimate: CostEstimate;
  projectId?: string;
  toolUsed?: string;
  locationEnabled: boolean;
  /** The two pictures that were compared. */
  beforeImageUrl: string;
  afterImageUrl: string;
  savedImageId: string;
  savedImageUrl?: string;
  /** A saved estimate knows the earlier picture by its address alone. */
  originalImageId: string | null;
  originalBeforeImageUrl: string;
  finalWidth?: number | null;
  finalHeight?: number | null;
};

/** Shown by a stack of its own, inside a route. */
type InnerScreen =
  | NonNullable<RouteParams["MobileIntroNavigator" | "MobileStepsNavigator"]>["screen"]
  | "CreateRequestBasicInfo"
  | "CreateRequestDescription"
  | "CreateRequestReviewSubmit";

/** No screen has these names. */
type ReservedName =
  | "AppIntroScreen"
  | "CostEstimateLoadingScreen"
  | "CreateRequestAdditionalDetails"
  | "CreateRequestCategorization"
  | "Explore"
  | "MobileEditMaskScreen"
  | "MobileFeedScreen"
  | "Profile"
  | "ProjectCreationScreen";

type NoParams = undefined;
type Nested<Screens> = { screen: Screens; params?: object } | undefined;

export type TabName = "Home" | "Projects" | "Olvo";

/** The parameters of every route that a navigator registers. */
export type RouteParams = {
  BottomTabNavigator: { screen: TabName; params?: RouteParams[TabName] } | undefined;
  Home: { from?: string } | undefined;
  Projects: { from?: string; isRenovated?: boolean; shown?: "boards" } | undefined;
  Olvo: NoParams;

  OnboardingNavigator: NoParams;
  MobileIntroNavigator: Nested<
    "MobileDiveInScreen" | "MobileSurveyScreen" | "MobileOnboardingScreen" | "OnboardingV2" | "VizoLiveScreen"
  >;
  MobileStepsNavigator: Nested<"StepOne" | "StepTwo" | "PreStepScreen">;
  BlogDeepLinkLoadingScreen: { url?: string; styleId?: string } | undefined;

  AfterSaveScreen: {
    savedImageId?: string;
    originalImageId?: string;
    originalBeforeImageUrl?: string;
    savedImageUrl?: string;
    /** None for what was made on the canvas. */
    toolUsed?: ToolId;
  };
  AssetsScreen: AssetsScreenParams | undefined;
  AssetsScreenModal: AssetsScreenParams | undefined;
  BubbleHistoryScreen: NoParams;
  CostOverviewScreen: CostOverviewParams;
  MobileBrusherScreen: { isNonBubble?: boolean } | undefined;
  /** In the browser build only: where the gallery shows a screen that has no route. */
  GalleryStage: object | undefined;
  ImageEditorScreen: NoParams;
  ImageViewerScreen: NoParams;
  MobileFeedWorkspaceScreen: object | undefined;
  MobileStylesScreen: NoParams;
  VizoLiveScreen: { assetId?: string; source?: string; key?: string } | undefined;
  MobileWorkspaceScreen: CanvasParams | undefined;
  WorkspaceHelpScreen: NoParams;
  MobileWorkspaceScreenV3: object | undefined;
  InspirationLibraryModalScreen:
    { onAssetSelected?: (asset: ChosenAsset) => void; initialTab?: "community" } | undefined;

  DesignerGptScreen: { createNewChat?: boolean } | undefined;
  DescribeResultsScreen: NoParams;
  DescribeScreen: NoParams;
  DesignerGptChatScreen: NoParams;
  ExploreColorScreen: NoParams;
  FloorPlanScreen: NoParams;
  NewVirtualStagingPromoScreen: NoParams;
  NewVirtualStagingScreen: { virtualStagingProject: VirtualStagingProject; isReturning?: boolean };
  MobileOneShotUploadImageScreen: { imageId?: string; width?: number; height?: number } | undefined;
  MobileOneShotUploadImageScreenModal: { imageId?: string; width?: number; height?: number } | undefined;
  ZedeVivavuScreen: { from?: string } | undefined;
  StyleLooksScreen: { data: Style[]; title?: string; uploadInstructions?: string };
  ToolIntroScreen: {
    toolId: ToolId;
    title?: string;
    description?: string;
    /** An address, or with `isAssetVideo` one of the app's own videos. */
    assetUrl?: string | number;
    isAssetVideo?: boolean;
  };
  VisualSearchPromoModalScreen: { imageRequired?: boolean } | undefined;
  VisualSearchScreen: { tempAspectRatio?: number; tempImageUri?: string } | undefined;

  BoardCollaboratorPermissions: NoParams;
  BoardCollaboratorsScreen: NoParams;
  BoardDetailScreen: NoParams;
  BoardEditScreen: NoParams;
  BoardSelectionScreen: NoParams;
  BoardsScreen: NoParams;
  CreateBoardScreen: { name?: string } | undefined;
  CreatePost: { enableAddPhoto?: boolean; enableAnonymousPost?: boolean } | undefined;
  Forum: NoParams;
  InviteCollaborators: NoParams;
  PostDetail: { post: ForumPost };
  YearInRecapScreen: NoParams;

  MobileProfileScreen: NoParams;
  MobileReferralScreen: NoParams;
  SettingsScreen: NoParams;
  NotificationsScreen: NoParams;
  PowerUser: NoParams;
  ReferralContactsListScreen: { referralLink?: string; shareMessage?: string } | undefined;

  FeatureRequestDetailScreen: { id: string | number };
  FeedbackBoardScreen: { refresh?: boolean; timestamp?: number; source?: string } | undefined;
  FeedbackNavigator: { selectedCategory?: string; isFromErrorFallback?: boolean } | undefined;
  MobileLegalWebViewScreen: { title: string };
  WhatsNewScreen: NoParams;
  WhatsNextSurveyScreen: NoParams;
  OlvoTutorialsScreen: NoParams;

  MobileLoginScreen: SignInParams | undefined;
  PostEmailLinkScreen: NoParams;

  AllToolsScreen: { title?: string; disabledTools?: string[] } | undefined;
  MobileFeedImageScreen: { imageAssetId: string; inputImageId?: string; aspectRatio?: number };

  NewConsultationScreen: { consultantId?: string; source?: string } | undefined;
  DesignConsultationResultsScreen: {
    consultationId: string;
    entryPoint?: string;
    forceRepoll?: boolean;
    refreshToken?: number | string;
    expectedRevisionWhenReady?: number;
  };
  ConsultationFollowUpScreen: { consultationId?: string; consultation?: Consultation };
  ContinueDesignConsultationsScreen: NoParams;
  ViewAllConsultantsScreen: NoParams;
};

export type RouteName = keyof RouteParams;
