// How each route is opened, with what it needs. A route without a row does not compile.
import { CommonActions } from "@react-navigation/native";
import { navigate, navigationRef, openTab } from "@/core/navigation";
import type { RouteName, RouteParams } from "@/core/routes";
import { imageUrl } from "@/core/utils/imageUrl";
import { required } from "@/core/utils/required";
import type { FlowRoutes } from "@/screens/feedback/create/feedbackSteps";
import type { IntroRoutes } from "@/screens/onboarding/earlier/intro/introRoutes";
import type { ScreenKey } from "@/screens/onboarding/flow";
import { getYearRecapDataThunk } from "@/store/session/accountThunks";
import { setWorkspaceStepsAsset } from "@/store/workspace/workspaceActions";
import type { Door, Entry } from "../door";
import * as openings from "./openings";

/** The stacks and the tabs' navigator show nothing but their screens. */
type Navigator = Extract<RouteName, `${string}Navigator`>;
/**
 * Taken from the navigator's own `screen` parameter, so a step added there becomes a required row
 * here. NonNullable is needed because the parameters may be undefined.
 */
type Step = NonNullable<RouteParams["MobileStepsNavigator"]>["screen"];

/**
 * Takes the navigators and the gallery's own stage out of the root names, and adds the screens
 * that live inside nested navigators. Navigators are told by the ending of their name alone, so a
 * screen called "...Navigator" would drop out of the table without an error.
 */
export type ScreenName =
  Exclude<RouteName, Navigator | "GalleryStage"> | ScreenKey | Step | keyof IntroRoutes | keyof FlowRoutes;

/**
 * `open` gets the row's name as well, so one Way can serve many rows. A missing `from` means
 * "home" to `prepareEntry`.
 */
type Way = Pick<Door, "from"> & { open: (entry: Entry, name: ScreenName) => unknown };

/**
 * Takes any string, since some names passed here belong to nested navigators. The compiler
 * therefore checks neither the name nor the parameters.
 */
const show = (name: string, params?: object) => navigationRef.dispatch(CommonActions.navigate(name, params));

const plain: Way = { open: (_, name) => show(name) };
/**
 * With this `from`, `prepareEntry` puts the project into the bubble and the workspace before the
 * screen opens.
 */
const onProject: Way = { ...plain, from: "project" };
/**
 * The row `Intro`, for one, navigates to "OnboardingNavigator" with `{ screen: "Intro" }`.
 */
const inside = (navigator: Navigator): Way => ({ open: (_, screen) => show(navigator, { screen }) });

/**
 * Wraps a Way with a step that runs first. The spread keeps the `from` of the wrapped one, and
 * only `open` is replaced.
 */
const after = (prepare: (entry: Entry) => unknown, way = plain): Way => ({
  ...way,
  async open(entry, name) {
    // Awaited, so that the store is filled before the screen mounts and reads it. If the step
    // rejects, the screen is not opened.
    await prepare(entry);
    return way.open(entry, name);
  },
});

// By `import()`, as the list loads them: what two pieces of the browser build share, every user downloads.
const features = {
  // Written out one by one because the bundler has to see each path as a literal; a path put
  // together from the key could not be resolved.
  boards: () => import("../doors/boards"),
  classic: () => import("../doors/classic"),
  creation: () => import("../doors/creation"),
  editor: () => import("../doors/editor"),
  guided: () => import("../doors/guided"),
  panel: () => import("../doors/panel"),
  panels: () => import("../doors/panels"),
};

/** As a feature's own door opens it, though with no canvas beneath. */
const by = (feature: keyof typeof features, doorName: string): Way => ({
  from: "project",
  // Takes no name: the door alone decides where to go. Only its `open` is used, so its own `past`
  // and `from` have no effect here, and every such row starts from "project".
  async open(entry) {
    // Matched by the exact name, and only when the route is opened. Renaming a door breaks its row
    // at run time, not when compiling.
    const door = (await features[feature]()).doors.find(({ name }) => name === doorName);
    // The function is called apart from its door, so a door's `open` can't rely on `this`.
    return required(door?.open, `"${feature}" has no door "${doorName}"`)(entry);
  },
});

/**
 * Stands in for the photo that a user would have taken, by storing the project's input picture. It
 * reads `project`, whose getter throws if the account has none, so the steps need one although
 * they start from home. `Number` turns the formatted sizes into numbers; a size that is undefined
 * would become NaN.
 */
const takePhoto = ({ dispatch, project }: Entry) =>
  dispatch(
    setWorkspaceStepsAsset({
      uri: imageUrl(project.input.user_asset.asset_id),
      width: Number(project.input.formatted_width),
      height: Number(project.input.formatted_height),
      base64: "",
      fileName: "room.jpg",
    }),
  );

const onboarding = inside("OnboardingNavigator");
const intro = inside("MobileIntroNavigator");
const newPost = inside("FeedbackNavigator");
/**
 * For `StepTwo` the photo is stored first, then "MobileStepsNavigator" opens with `{ screen:
 * "StepTwo" }`. `StepOne` does not use this and goes through a door instead.
 */
const step = after(takePhoto, inside("MobileStepsNavigator"));
/**
 * These screens open without parameters, so which board they show has to be settled by
 * `selectBoard` beforehand.
 */
const onBoard = after(openings.selectBoard);

/**
 * Names that are not a ScreenName are refused as well. `MobileWorkspaceScreen` has an empty `open`
 * because `prepareEntry` has already gone there for "canvas". The year recap unwraps its thunk, so
 * a failed load rejects and the screen stays closed, where the bare dispatch would resolve and let
 * it open without data.
 */
export const everyRoute: Record<ScreenName, Way> = {
  MobileLoginScreen: plain,
  PostEmailLinkScreen: plain,

  Home: { open: () => openTab("Home") },
  Projects: { open: () => openTab("Projects") },
  Olvo: { open: () => openTab("Olvo") },
  AllToolsScreen: plain,
  MobileFeedImageScreen: { open: openings.openFeedImage },

  Intro: onboarding,
  SpaceType: onboarding,
  WhatSpace: onboarding,
  MainGoal: onboarding,
  StyleInMind: onboarding,
  AboutYou: onboarding,
  OlvoInfo: onboarding,
  VisualGraph: onboarding,
  PlanStatus: onboarding,
  SaveProgress: onboarding,
  OnboardingComplete: onboarding,
  RequestRating: onboarding,
  MobileDiveInScreen: intro,
  MobileSurveyScreen: intro,
  MobileOnboardingScreen: intro,
  OnboardingV2: intro,

  AssetsScreen: plain,
  AssetsScreenModal: plain,
  PreStepScreen: step,
  StepOne: by("creation", "Photo step"),
  StepTwo: step,

  MobileWorkspaceScreen: { from: "canvas", open: () => undefined },
  AfterSaveScreen: { from: "project", open: openings.openAfterSave },
  CostOverviewScreen: { from: "project", open: openings.openEstimate },
  InspirationLibraryModalScreen: onProject,
  VizoLiveScreen: by("guided", "Vizo Live, on a project"),
  ZedeVivavuScreen: by("guided", "Zede Vivavu, on a project"),
  ImageEditorScreen: by("editor", "Image editor"),
  ImageViewerScreen: by("panel", "Flooring, to apply or cancel"),
  ExploreColorScreen: { open: openings.openPaints },
  MobileOneShotUploadImageScreen: by("editor", "Enhance a photo"),
  MobileOneShotUploadImageScreenModal: by("editor", "Enhance a stored picture"),

  BubbleHistoryScreen: onProject,
  MobileBrusherScreen: by("panels", "Mask editing"),
  MobileFeedWorkspaceScreen: by("classic", "Feed workspace"),
  MobileStylesScreen: onProject,
  MobileWorkspaceScreenV3: onProject,
  WorkspaceHelpScreen: onProject,
  StyleLooksScreen: { open: openings.openLooks },

  DesignerGptScreen: plain,
  DesignerGptChatScreen: { open: openings.openChat },
  DescribeScreen: { open: openings.openDescribe },
  DescribeResultsScreen: { open: openings.openDescribedRooms },
  FloorPlanScreen: plain,
  NewVirtualStagingPromoScreen: plain,
  NewVirtualStagingScreen: { open: openings.openStaging },
  ToolIntroScreen: { open: openings.openToolIntro },
  VisualSearchPromoModalScreen: plain,
  VisualSearchScreen: { open: openings.openProductSearch },

  BoardsScreen: plain,
  BoardDetailScreen: onBoard,
  BoardEditScreen: onBoard,
  BoardCollaboratorsScreen: onBoard,
  BoardCollaboratorPermissions: onBoard,
  InviteCollaborators: onBoard,
  BoardSelectionScreen: by("boards", "Save a bedroom to a board"),
  CreateBoardScreen: plain,
  Forum: plain,
  CreatePost: plain,
  PostDetail: { open: openings.openPost },
  YearInRecapScreen: after(({ dispatch }) => dispatch(getYearRecapDataThunk()).unwrap()),

  SettingsScreen: plain,
  MobileProfileScreen: plain,
  MobileReferralScreen: plain,
  ReferralContactsListScreen: plain,
  NotificationsScreen: plain,
  PowerUser: plain,

  FeedbackBoardScreen: plain,
  FeatureRequestDetailScreen: { open: openings.openRequest },
  CreateRequestBasicInfo: newPost,
  CreateRequestDescription: newPost,
  CreateRequestReviewSubmit: newPost,
  FeedbackAssetScreen: newPost,
  MobileLegalWebViewScreen: { open: () => navigate("MobileLegalWebViewScreen", { title: "Contact Us" }) },
  WhatsNewScreen: plain,
  WhatsNextSurveyScreen: plain,
  OlvoTutorialsScreen: plain,

  NewConsultationScreen: plain,
  DesignConsultationResultsScreen: { open: openings.openConsultation },
  ConsultationFollowUpScreen: { open: openings.openFollowUp },
  ContinueDesignConsultationsScreen: plain,
  ViewAllConsultantsScreen: plain,

  // It goes on to the canvas of a new project by itself.
  BlogDeepLinkLoadingScreen: { open: openings.openBlogLink },
};
