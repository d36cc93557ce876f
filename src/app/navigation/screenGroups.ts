// The screens of the root stack, group by group. A row without options takes the stack's defaults: a card without a
// header on white.
import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import type { ComponentType } from "react";
import { lazyComponent } from "@/components/loaders/lazyComponent";
import type { RouteName, TabName } from "@/core/routes";
import { galleryRoutes } from "@/gallery";
import { loadSettings } from "../settingsOverlays";
import { BottomTabNavigator } from "./BottomTabNavigator";
import { StepsNavigator } from "./StepsNavigator";

/**
 * Kept in a constant because two rows below show it, one as a card and one as a modal with modal:
 * true. The second argument of lazyComponent names the module's export, which need not match the
 * route's name.
 */
const AssetsScreen = lazyComponent(() => import("@/screens/creation/chooser/AssetsScreen"), "AssetsScreen");

/** Also holds the home's intro, which has no route: it stands above the stack once the session raises it. */
export const loadOlderHome = () => import("@/screens/earlier/home/olderHome");

/**
 * One row of the root stack. Name carries the exact route name in the type, so a name outside
 * RouteName does not compile; left at its default, the type stands for a row of any route.
 */
export type ScreenEntry<Name extends RouteName = RouteName> = {
  name: Name;
  /**
   * Screens take differing props, so any lets them share one array. In return, the compiler does
   * not compare initialParams with what the component reads.
   */
  component: ComponentType<any>;
  options?: NativeStackNavigationOptions;
  /** Laid beneath the parameters that a caller passes. */
  initialParams?: object;
};

/** The rows keep their names in their type, which tells whether any route has none. */
const group = <Name extends RouteName>(screens: ScreenEntry<Name>[]) => screens;

/**
 * The const assertions on these presets keep values like "modal" as exact literals; widened to
 * string they would not fit the unions in NativeStackNavigationOptions. To vary one for a single
 * row, spread it into a new object.
 */
const modal = { presentation: "modal" } as const;
const fade = { animation: "fade" } as const;
const fromRight = { animation: "slide_from_right" } as const;
const fromBottom = { animation: "slide_from_bottom" } as const;

/**
 * BottomTabNavigator and StepsNavigator are imported outright, so their code arrives with this
 * module; the other rows hand lazyComponent a function that imports theirs. For
 * MobileIntroNavigator the names part: its module exports IntroNavigator.
 */
export const mainScreens = group([
  { name: "BottomTabNavigator", component: BottomTabNavigator },
  {
    name: "OnboardingNavigator",
    component: lazyComponent(() => import("@/screens/onboarding/OnboardingNavigator"), "OnboardingNavigator"),
  },
  {
    name: "MobileIntroNavigator",
    component: lazyComponent(
      () => import("@/screens/onboarding/earlier/earlierOnboarding"),
      "IntroNavigator",
    ),
  },
  { name: "MobileStepsNavigator", component: StepsNavigator },
  {
    name: "BlogDeepLinkLoadingScreen",
    component: lazyComponent(
      () => import("@/screens/blogLink/BlogDeepLinkLoadingScreen"),
      "BlogDeepLinkLoadingScreen",
    ),
  },
]);

/**
 * Rows of two groups draw on this module: the editor and viewer here, the colour and one-shot
 * upload screens among the tools. Whichever loads first brings the code of the others.
 */
const loadEditor = () => import("@/screens/editor/editorScreens");

/**
 * Membership has an effect beyond the stack: useCloseProjectScreens reads the names of this group,
 * galleryRoutes included, and closes those screens when another account takes over. A screen that
 * must outlast such a change belongs in another group; one that must close but sits elsewhere,
 * such as FloorPlanScreen, has to be named in that hook's own list.
 */
export const workspaceScreens = group([
  {
    name: "AfterSaveScreen",
    component: lazyComponent(() => import("@/screens/afterSave/AfterSaveScreen"), "AfterSaveScreen"),
    options: fromBottom,
  },
  { name: "AssetsScreen", component: AssetsScreen },
  {
    name: "AssetsScreenModal",
    component: AssetsScreen,
    options: modal,
    initialParams: { modal: true },
  },
  {
    name: "BubbleHistoryScreen",
    component: lazyComponent(
      () => import("@/screens/earlier/bubble/BubbleHistoryScreen"),
      "BubbleHistoryScreen",
    ),
    options: modal,
  },
  {
    name: "CostOverviewScreen",
    component: lazyComponent(() => import("@/screens/cost/CostOverview"), "CostOverview"),
    options: fromRight,
  },
  {
    name: "MobileBrusherScreen",
    component: lazyComponent(() => import("@/screens/earlier/preserve/EditMaskScreen"), "EditMaskScreen"),
    options: { presentation: "fullScreenModal", gestureEnabled: false, fullScreenGestureEnabled: false },
  },
  { name: "ImageEditorScreen", component: lazyComponent(loadEditor, "ImageEditor"), options: fade },
  { name: "ImageViewerScreen", component: lazyComponent(loadEditor, "ImageViewerScreen"), options: fade },
  {
    name: "MobileFeedWorkspaceScreen",
    component: lazyComponent(
      () => import("@/screens/earlier/classic/classicScreens"),
      "MobileFeedWorkspaceScreen",
    ),
  },
  {
    name: "MobileStylesScreen",
    component: lazyComponent(
      () => import("@/screens/earlier/styles/MobileStylesModalScreen"),
      "MobileStylesModalScreen",
    ),
    options: modal,
  },
  {
    name: "VizoLiveScreen",
    component: lazyComponent(() => import("@/screens/vizoLive/VizoLiveScreen"), "VizoLiveScreen"),
  },
  {
    name: "MobileWorkspaceScreen",
    component: lazyComponent(() => import("@/screens/canvas/WorkspaceDuziza"), "WorkspaceDuziza"),
  },
  {
    name: "WorkspaceHelpScreen",
    component: lazyComponent(
      () => import("@/screens/earlier/help/WorkspaceHelpScreen"),
      "WorkspaceHelpScreen",
    ),
  },
  {
    name: "MobileWorkspaceScreenV3",
    component: lazyComponent(() => import("@/screens/earlier/third/WorkspaceV3"), "WorkspaceV3"),
  },
  {
    name: "InspirationLibraryModalScreen",
    component: lazyComponent(
      () => import("@/screens/library/InspirationLibraryModalScreen"),
      "InspirationLibraryModalScreen",
    ),
  },
  ...galleryRoutes,
]);

const loadStaging = () => import("@/screens/virtualStaging/stagingScreens");

const loadChat = () => import("@/screens/chat/chatScreens");
/**
 * Of the two screens from this module, useCloseProjectScreens closes DescribeResultsScreen and
 * leaves DescribeScreen: closing goes by route name, not by module.
 */
const loadDescribe = () => import("@/screens/describe/describeScreens");

/**
 * One upload screen has two routes here, and a caller picks its manner by picking the route.
 * MobileOneShotUploadImageScreen spreads fromBottom after its presentation, giving "card" with
 * "slide_from_bottom", a card that rises from below; the route ending in Modal is presented as a
 * modal.
 */
export const toolScreens = group([
  { name: "DesignerGptScreen", component: lazyComponent(loadChat, "DesignerGptScreen") },
  { name: "DescribeResultsScreen", component: lazyComponent(loadDescribe, "DescribeResultsScreen") },
  { name: "DescribeScreen", component: lazyComponent(loadDescribe, "DescribeScreen") },
  { name: "DesignerGptChatScreen", component: lazyComponent(loadChat, "DesignerGptChatScreen") },
  { name: "ExploreColorScreen", component: lazyComponent(loadEditor, "ExploreColorScreen"), options: modal },
  {
    name: "FloorPlanScreen",
    component: lazyComponent(() => import("@/screens/floorPlan/FloorPlanScreen"), "FloorPlanScreen"),
  },
  {
    name: "NewVirtualStagingPromoScreen",
    component: lazyComponent(loadStaging, "NewVirtualStagingPromoScreen"),
  },
  { name: "NewVirtualStagingScreen", component: lazyComponent(loadStaging, "NewVirtualStagingScreen") },
  {
    name: "MobileOneShotUploadImageScreen",
    component: lazyComponent(loadEditor, "OneShotUploadImageScreen"),
    options: { presentation: "card", ...fromBottom },
  },
  {
    name: "MobileOneShotUploadImageScreenModal",
    component: lazyComponent(loadEditor, "OneShotUploadImageScreen"),
    options: modal,
  },
  {
    name: "ZedeVivavuScreen",
    component: lazyComponent(() => import("@/screens/zedeVivavu/ZedeVivavuScreen"), "ZedeVivavuScreen"),
    options: fade,
  },
  { name: "StyleLooksScreen", component: lazyComponent(loadOlderHome, "StyleLooksScreen") },
  {
    name: "ToolIntroScreen",
    component: lazyComponent(() => import("@/screens/creation/intro/ToolIntroScreen"), "ToolIntroScreen"),
  },
  {
    name: "VisualSearchPromoModalScreen",
    component: lazyComponent(
      () => import("@/screens/creation/intro/VisualSearchPromoModalScreen"),
      "VisualSearchPromoModalScreen",
    ),
  },
  {
    name: "VisualSearchScreen",
    component: lazyComponent(
      () => import("@/screens/visualSearch/MobilePoductSearchModal"),
      "MobilePoductSearchModal",
    ),
  },
]);

/**
 * Behind all the board rows of the next group. Except for BoardsScreen they are also named in
 * useCloseProjectScreens, so a new screen that shows an account's board needs its name added there
 * too.
 */
const loadBoards = () => import("@/screens/boards/boardScreens");
const loadForum = () => import("@/screens/forum/forumScreens");

/**
 * CreatePost merges two settings: a slide from the bottom and a duration of 230 milliseconds. The
 * spread makes a new object, so the other rows that use fromBottom keep their usual duration.
 */
export const socialScreens = group([
  {
    name: "BoardCollaboratorPermissions",
    component: lazyComponent(loadBoards, "BoardCollaboratorPermissions"),
  },
  { name: "BoardCollaboratorsScreen", component: lazyComponent(loadBoards, "BoardCollaboratorsScreen") },
  { name: "BoardDetailScreen", component: lazyComponent(loadBoards, "BoardDetailScreen") },
  { name: "BoardEditScreen", component: lazyComponent(loadBoards, "BoardEditScreen"), options: fromBottom },
  {
    name: "BoardSelectionScreen",
    component: lazyComponent(loadBoards, "BoardSelectionScreen"),
    options: fromBottom,
  },
  {
    name: "BoardsScreen",
    component: lazyComponent(loadBoards, "BoardsScreen"),
  },
  {
    name: "CreateBoardScreen",
    component: lazyComponent(loadBoards, "CreateBoardScreen"),
    options: fromRight,
  },
  {
    name: "CreatePost",
    component: lazyComponent(loadForum, "CreatePost"),
    options: { ...fromBottom, animationDuration: 230 },
  },
  { name: "Forum", component: lazyComponent(loadForum, "Forum") },
  { name: "InviteCollaborators", component: lazyComponent(loadBoards, "InviteCollaborators") },
  { name: "PostDetail", component: lazyComponent(loadForum, "PostDetail") },
  {
    name: "YearInRecapScreen",
    component: lazyComponent(() => import("@/screens/recap/recapScreens"), "YearInRecapScreen"),
  },
]);

const loadReferrals = () => import("@/screens/referrals/referralScreens");

/**
 * SettingsScreen and PowerUser load through the same function as the feedback sheet and the
 * support window in settingsOverlays. An overlay raised earlier has already brought their code,
 * and a change to that module's exports touches both places.
 */
export const profileScreens = group([
  {
    name: "MobileProfileScreen",
    component: lazyComponent(() => import("@/screens/profile/MobileProfileScreen"), "MobileProfileScreen"),
  },
  { name: "MobileReferralScreen", component: lazyComponent(loadReferrals, "ReferralScreen"), options: modal },
  {
    name: "SettingsScreen",
    component: lazyComponent(loadSettings, "SettingsScreen"),
  },
  {
    name: "NotificationsScreen",
    component: lazyComponent(
      () => import("@/screens/notifications/NotificationsScreen"),
      "NotificationsScreen",
    ),
    options: fromRight,
  },
  { name: "PowerUser", component: lazyComponent(loadSettings, "PowerUser") },
  {
    name: "ReferralContactsListScreen",
    component: lazyComponent(loadReferrals, "ReferralContactsListScreen"),
    options: modal,
  },
]);

const loadFeedback = () => import("@/screens/feedback/feedbackScreens");

/** The error screen has it too. */
export const FeedbackNavigator = lazyComponent(loadFeedback, "FeedbackNavigator");

export const supportScreens = group([
  {
    name: "FeatureRequestDetailScreen",
    component: lazyComponent(loadFeedback, "FeatureRequestDetailScreen"),
    options: fromRight,
  },
  {
    name: "FeedbackBoardScreen",
    component: lazyComponent(loadFeedback, "FeedbackBoardScreen"),
    options: fade,
  },
  { name: "FeedbackNavigator", component: FeedbackNavigator, options: fromBottom },
  {
    name: "MobileLegalWebViewScreen",
    component: lazyComponent(loadSettings, "LegalWebViewScreen"),
    options: modal,
  },
  {
    name: "WhatsNewScreen",
    component: lazyComponent(() => import("@/screens/releases/WhatsNew"), "WhatsNew"),
    options: fade,
  },
  {
    name: "WhatsNextSurveyScreen",
    component: lazyComponent(
      () => import("@/screens/releases/WhatsNextSurveyScreen"),
      "WhatsNextSurveyScreen",
    ),
    options: { presentation: "fullScreenModal" },
  },
  {
    name: "OlvoTutorialsScreen",
    component: lazyComponent(() => import("@/screens/tutorials/OlvoTutorialsScreen"), "OlvoTutorialsScreen"),
  },
]);

/**
 * MobileLoginScreen receives modal: true unless the caller passes its own value. That parameter
 * speaks to the component alone: the row has no options, so the stack still presents it by its
 * defaults.
 */
export const authScreens = group([
  {
    name: "MobileLoginScreen",
    component: lazyComponent(() => import("@/screens/signIn/MobileLoginScreen"), "MobileLoginScreen"),
    initialParams: { modal: true },
  },
  {
    name: "PostEmailLinkScreen",
    component: lazyComponent(() => import("@/screens/signIn/PostEmailLinkScreen"), "PostEmailLinkScreen"),
  },
]);

export const homeScreens = group([
  {
    name: "AllToolsScreen",
    component: lazyComponent(() => import("@/screens/home/AllToolsScreen"), "AllToolsScreen"),
  },
  {
    name: "MobileFeedImageScreen",
    component: lazyComponent(
      () => import("@/screens/feedImage/MobileFeedImageScreen"),
      "MobileFeedImageScreen",
    ),
    options: fade,
  },
]);

const loadConsultations = () => import("@/screens/consultations/consultationScreens");

/**
 * The last two rows turn on the stack's own header, which the defaults leave out, and give it a
 * fixed title. Without headerShown the title would not be seen.
 */
export const designConsultationScreens = group([
  { name: "NewConsultationScreen", component: lazyComponent(loadConsultations, "NewConsultationScreen") },
  {
    name: "DesignConsultationResultsScreen",
    component: lazyComponent(loadConsultations, "DesignConsultationResultsScreen"),
  },
  {
    name: "ConsultationFollowUpScreen",
    component: lazyComponent(loadConsultations, "ConsultationFollowUpScreen"),
  },
  {
    name: "ContinueDesignConsultationsScreen",
    component: lazyComponent(loadConsultations, "ContinueDesignConsultationsScreen"),
    options: { headerShown: true, title: "Continue Design Consultations" },
  },
  {
    name: "ViewAllConsultantsScreen",
    component: lazyComponent(loadConsultations, "ViewAllConsultantsScreen"),
    options: { headerShown: true, title: "All Your Designers" },
  },
]);

/**
 * Passing the joined rows through group again lets the compiler infer Name as the union of all
 * their names. Annotated as a plain ScreenEntry[], each name would widen to RouteName, and the
 * check below would find nothing missing whatever was left out.
 */
const rows = group([
  ...mainScreens,
  ...workspaceScreens,
  ...toolScreens,
  ...socialScreens,
  ...profileScreens,
  ...supportScreens,
  ...authScreens,
  ...homeScreens,
  ...designConsultationScreens,
]);
/**
 * What remains of the route names once the tabs, which need no row here, and the names in rows are
 * taken away. With a row for each, this is never, and the Record asks nothing of the array. Were
 * the Forum row deleted, it would be "Forum", screenGroups would have to own a property of that
 * name, and the assignment would fail. A name listed twice does not show up here.
 */
type Missing = Exclude<RouteName, TabName | (typeof rows)[number]["name"]>;

/** In the order in which the root stack registers them. A route without a row does not compile. */
export const screenGroups: ScreenEntry[] & Record<Missing, ScreenEntry> = rows;
