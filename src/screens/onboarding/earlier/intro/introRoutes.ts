/*
 * Types the intro stack's routes and their screens' props; only the live camera takes params,
 * shared with the app-wide routes.
 */
import type { NativeStackScreenProps } from "@react-navigation/native-stack";
import type { RouteParams } from "@/core/routes";

export type IntroRoutes = {
  MobileDiveInScreen: undefined;
  MobileSurveyScreen: undefined;
  MobileOnboardingScreen: undefined;
  OnboardingV2: undefined;
  VizoLiveScreen: RouteParams["VizoLiveScreen"];
};

export type IntroScreenProps<Name extends keyof IntroRoutes> = NativeStackScreenProps<IntroRoutes, Name>;
