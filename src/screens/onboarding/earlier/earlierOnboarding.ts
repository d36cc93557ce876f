// What loads as one piece when any part of the earlier onboarding opens.
export { MobileOnboardingScreen } from "./guided/MobileOnboardingScreen";
export { AppIntroScreen } from "./intro/AppIntroScreen";
export { IntroNavigator } from "./intro/IntroNavigator";
export { MobileIntroScreen } from "./intro/MobileIntroScreen";
