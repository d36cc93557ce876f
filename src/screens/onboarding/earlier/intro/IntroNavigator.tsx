// The earlier first-run intro, steered by the remote setting `onboarding`.
import { StackActions } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { useOnMount } from "@/core/useOnMount";
import { useAppSelector } from "@/store/hooks";
import { selectOnboardingConfig } from "@/store/session/remoteConfigSelectors";
import type { IntroRoutes, IntroScreenProps } from "./introRoutes";
import { MobileDiveInScreen } from "./MobileDiveInScreen";
import { MobileSliderOnboarding } from "./MobileSliderOnboarding";
import { OnboardingV2 } from "./OnboardingV2";
import { SurveyScreen } from "./SurveyScreen";

/**
 * Created once, outside the component: a new navigator on each render would remount its screens
 * and lose their state.
 */
const Stack = createNativeStackNavigator<IntroRoutes>();

export function IntroNavigator() {
  // Without a config all three flags are undefined, and the stack opens on
  // `MobileOnboardingScreen` with `MobileSliderOnboarding`.
  const { enableIntro, enableSurvey, enableNewVideos } = useAppSelector(selectOnboardingConfig) ?? {};
  // The first screen when the dive-in page is off. With `enableIntro` off and `enableSurvey` on,
  // for example, the stack starts at the survey. The navigator reads its initial route when it
  // mounts, so a later change of the flags doesn't move the user.
  const afterDiveIn = enableSurvey ? "MobileSurveyScreen" : "MobileOnboardingScreen";
  return (
    <Stack.Navigator
      initialRouteName={enableIntro ? "MobileDiveInScreen" : afterDiveIn}
      screenOptions={{
        headerShown: false,
        animation: "slide_from_right",
        contentStyle: { backgroundColor: "#FFFFFF" },
      }}
    >
      <Stack.Screen name="MobileDiveInScreen" component={MobileDiveInScreen} />
      <Stack.Screen name="MobileSurveyScreen" component={SurveyScreen} />
      <Stack.Screen
        name="MobileOnboardingScreen"
        component={enableNewVideos ? OnboardingV2 : MobileSliderOnboarding}
      />
      <Stack.Screen name="OnboardingV2" component={OnboardingV2} />
      <Stack.Screen name="VizoLiveScreen" component={ToLiveCamera} />
    </Stack.Navigator>
  );
}

/** The live camera belongs to the root stack, where it takes this stack's place. */
function ToLiveCamera({ navigation, route }: IntroScreenProps<"VizoLiveScreen">) {
  // Dispatched to the parent, because a replace on this stack's own `navigation` would only swap
  // the screen inside the intro. The route's params go along unchanged.
  useOnMount(() => navigation.getParent()?.dispatch(StackActions.replace("VizoLiveScreen", route.params)));
  return null;
}
