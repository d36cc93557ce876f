// For each screen, a text or a label that it shows when it works: of what it has loaded, where it loads something. The
// browser and the phone's test open them in this order, by the gallery's doors of the same names.
import type { ScreenName } from "@/gallery/routes/everyRoute";

/** Without the right to the device's photos, a phone asks for it in their place. */
const pictureChooser = /^(Picture 1|Allow access to photos)$/;

const signs: Record<ScreenName, RegExp> = {
  // The guest signs in here: some of the others need a named account.
  MobileLoginScreen: /^Continue with Google$/,
  PostEmailLinkScreen: /^Enter your name$/,

  Home: /^Living Room\. Updated/,
  Projects: /^Kitchen, 3 results$/,
  Olvo: /^Amara Okafor$/,
  AllToolsScreen: /^All Tools$/,
  MobileFeedImageScreen: /^Compare before and after$/,

  Intro: /^starts here$/,
  SpaceType: /^Townhouse$/,
  WhatSpace: /^What Space\?$/,
  MainGoal: /^Simple Fixes$/,
  StyleInMind: /^I'll pick a style later$/,
  AboutYou: /^Realtor$/,
  OlvoInfo: /^Re-imagine any space$/,
  VisualGraph: /^You're one step closer/,
  PlanStatus: /^Your plan will include:$/,
  SaveProgress: /^Save your progress$/,
  OnboardingComplete: /^Let's get started!$/,
  RequestRating: /^So far so good\?$/,
  MobileDiveInScreen: /^Dive right in!$/,
  MobileSurveyScreen: /^Take a short quiz/,
  MobileOnboardingScreen: /^Use unique and custom styles/,
  OnboardingV2: /^Step 1 of 4$/,

  AssetsScreen: pictureChooser,
  AssetsScreenModal: pictureChooser,
  PreStepScreen: /^Select Mode$/,
  StepOne: /^Select from photos$/,
  StepTwo: /^Your photo$/,

  MobileWorkspaceScreen: /^Current image: Original/,
  AfterSaveScreen: /^Saved to camera roll$/,
  CostOverviewScreen: /^Edit price of Sofa/,
  InspirationLibraryModalScreen: /^Warm Modern$/,
  VizoLiveScreen: /^Record an instruction$/,
  ZedeVivavuScreen: /^Describe what the area should become$/,
  ImageEditorScreen: /^Select a tool$/,
  ImageViewerScreen: /^Light Oak$/,
  ExploreColorScreen: /, SW \d+$/,
  MobileOneShotUploadImageScreen: /^Tap to Upload a low resolution image/,
  MobileOneShotUploadImageScreenModal: /^Picture to enhance$/,

  BubbleHistoryScreen: /^Spectrum, Japandi$/,
  MobileBrusherScreen: /^Drawing tools$/,
  MobileFeedWorkspaceScreen: /^Rendering in Style: Modern/,
  MobileStylesScreen: /^Clean lines, open space/,
  MobileWorkspaceScreenV3: /^Edit Result$/,
  WorkspaceHelpScreen: /^Choose a style, and see your own room/,
  StyleLooksScreen: /^Interior looks$/,

  DesignerGptScreen: /^Making a small room feel larger/,
  DesignerGptChatScreen: /^Any tips for a small room\?$/,
  DescribeScreen: /^A calm Japandi bedroom/,
  DescribeResultsScreen: /^Result 2$/,
  FloorPlanScreen: /^Create Floor Plan$/,
  NewVirtualStagingPromoScreen: /^The staged room$/,
  NewVirtualStagingScreen: /^Virtually Stage$/,
  ToolIntroScreen: /^Try out floors in many styles/,
  VisualSearchPromoModalScreen: /^Visual Product Search$/,
  VisualSearchScreen: /^Search object 2$/,

  BoardsScreen: /^Living Room, 4 ideas$/,
  BoardDetailScreen: /^Idea 3$/,
  BoardEditScreen: /^Delete Board$/,
  BoardCollaboratorsScreen: /\(You\)$/,
  BoardCollaboratorPermissions: /^View Ideas$/,
  InviteCollaborators: /^Copy link$/,
  BoardSelectionScreen: /^Bedroom Ideas$/,
  CreateBoardScreen: /^Make this board secret$/,
  Forum: /^Our living room before/,
  CreatePost: /^Post anonymously$/,
  PostDetail: /^Japandi\. The darker wood/,
  YearInRecapScreen: /^Recap$/,

  SettingsScreen: /^Business Inquiry$/,
  MobileProfileScreen: /^Delete Account$/,
  MobileReferralScreen: /referralCode=\w+$/,
  ReferralContactsListScreen: /^Invite Friends$/,
  NotificationsScreen: /^Mark all as read$/,
  PowerUser: /^Enable Bubbles$/,

  FeedbackBoardScreen: /^Kitchen window disappears/,
  FeatureRequestDetailScreen: /^Thank you, we see it too/,
  CreateRequestBasicInfo: /^Create New Post$/,
  CreateRequestDescription: /^Add Screenshots \(Optional\)$/,
  CreateRequestReviewSubmit: /^Review your post$/,
  FeedbackAssetScreen: /^Image 2$/,
  MobileLegalWebViewScreen: /^You can reach us at/,
  WhatsNewScreen: /^Like, \d+ likes$/,
  WhatsNextSurveyScreen: /^What should we build next\?$/,
  OlvoTutorialsScreen: /^Watch Tutorial$/,

  NewConsultationScreen: /^Amara Okafor$/,
  DesignConsultationResultsScreen: /^What you told me$/,
  ConsultationFollowUpScreen: /^Anything specific\?$/,
  ContinueDesignConsultationsScreen: /^Kitchen Refresh$/,
  ViewAllConsultantsScreen: /^Amara Okafor$/,

  BlogDeepLinkLoadingScreen: /^A Calmer Living Room$/,
};

export const routeSigns = Object.entries(signs) as [ScreenName, RegExp][];

/** The landing of a blog link shows only while its picture is uploaded. */
export const slowUpload = { path: "v2/collection", delayMs: 2000 };
