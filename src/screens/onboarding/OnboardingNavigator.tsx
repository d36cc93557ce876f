// The first-run stack. It resumes at the device's checkpoint, and the flow type "jump" leaves its first page out.
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { type ReactNode, useState } from "react";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { getOnboardingCheckpoint } from "@/core/device/flags";
import { resetTo } from "@/core/navigation";
import { onboardingPictures } from "@/core/onboardingArt";
import { useOnMount } from "@/core/useOnMount";
import { useAppSelector } from "@/store/hooks";
import { selectOnboardingFlowType } from "@/store/session/remoteConfigSelectors";
import { selectIsBlogDeepLinkActive } from "@/store/session/sessionSelectors";
import { theme } from "@/theme/tokens";
import { preloadPictures } from "./controls/Image";
import { IntroHeader } from "./controls/IntroHeader";
import type { OnboardingScreenProps, ScreenKey } from "./flow";
import { useLocalizedOnboardingConfig } from "./onboardingConfig";
import { IntroScreen } from "./pages/IntroScreen";
import { OlvoInfoScreen } from "./pages/OlvoInfoScreen";
import { OnboardingCompleteScreen } from "./pages/OnboardingCompleteScreen";
import { PlanStatusScreen } from "./pages/PlanStatusScreen";
import { RequestRatingScreen } from "./pages/RequestRatingScreen";
import { SaveProgressScreen } from "./pages/SaveProgressScreen";
import { VisualGraphScreen } from "./pages/VisualGraphScreen";
import {
  AboutYouScreen,
  MainGoalScreen,
  SpaceTypeScreen,
  StyleInMindScreen,
  WhatSpaceScreen,
} from "./questions/OnboardingScreen";

/**
 * Ties route names to `ScreenKey`, so a misspelt name fails type checking.
 */
const Stack = createNativeStackNavigator<Record<ScreenKey, OnboardingScreenProps["route"]["params"]>>();

/**
 * The Record type demands a component for each `ScreenKey`: a key added to the flow's type doesn't
 * compile until it has a page here.
 */
const screens: Record<ScreenKey, (props: OnboardingScreenProps) => ReactNode> = {
  Intro: IntroScreen,
  SpaceType: SpaceTypeScreen,
  WhatSpace: WhatSpaceScreen,
  MainGoal: MainGoalScreen,
  StyleInMind: StyleInMindScreen,
  AboutYou: AboutYouScreen,
  OlvoInfo: OlvoInfoScreen,
  VisualGraph: VisualGraphScreen,
  PlanStatus: PlanStatusScreen,
  SaveProgress: SaveProgressScreen,
  OnboardingComplete: OnboardingCompleteScreen,
  RequestRating: RequestRatingScreen,
};

/** The plan shows its header itself, once it is done. */
const headless: ScreenKey[] = ["Intro", "PlanStatus"];

/**
 * Reads the checkpoint before it mounts the stack, because React Navigation takes
 * `initialRouteName` into account only when the navigator first mounts. A checkpoint that came
 * later would not move the user.
 */
export function OnboardingNavigator() {
  // Undefined until the device has answered.
  const [checkpoint, setCheckpoint] = useState<string | null>();
  useOnMount(() => {
    // A failed read becomes null, not undefined: undefined would keep the screen blank, while null
    // lets the stack open at its first page.
    getOnboardingCheckpoint().then(setCheckpoint, () => setCheckpoint(null));
    preloadPictures(Object.values(onboardingPictures));
  });
  return checkpoint === undefined ? null : <OnboardingStack checkpoint={checkpoint} />;
}

function OnboardingStack({ checkpoint }: { checkpoint: string | null }) {
  const { flow } = useLocalizedOnboardingConfig();
  const flowType = useAppSelector(selectOnboardingFlowType);
  const isBlogLinkWaiting = useAppSelector(selectIsBlogDeepLinkActive);
  const { bottom } = useSafeAreaInsets();
  // Under "jump", a flow of Intro, SpaceType and WhatSpace becomes SpaceType and WhatSpace. The
  // header counts this shortened list, so its total falls from 3 to 2.
  const shownFlow = flow.filter((key) => flowType !== "jump" || key !== "Intro");
  // A checkpoint that is null, or that names a page outside the shown flow, such as "Intro" under
  // "jump", falls back to the first shown page.
  const firstScreen = shownFlow.find((key) => key === checkpoint) ?? shownFlow[0];

  // A link that came while this stack was loading waits for the first page's Continue, and there may be no such page.
  useOnMount(() => {
    // With Intro first, nothing happens here and the link keeps waiting. Otherwise the reset takes
    // the user out of the onboarding to the link's loading screen.
    if (isBlogLinkWaiting && firstScreen !== "Intro") resetTo({ name: "BlogDeepLinkLoadingScreen" });
  });

  return (
    <Stack.Navigator
      initialRouteName={firstScreen}
      screenOptions={{
        animation: "none",
        headerShadowVisible: false,
        contentStyle: {
          backgroundColor: theme.colors.background,
          paddingHorizontal: theme.spacing.lg,
          paddingBottom: theme.spacing.lg + bottom,
        },
      }}
    >
      {shownFlow.map((key, currIndex) => (
        <Stack.Screen
          key={key}
          name={key}
          component={screens[key]}
          options={{
            headerShown: !headless.includes(key),
            // `currIndex` counts from 0 in the shown flow, so its first page has an empty bar, and
            // a user who resumes at the third of five pages sees 2 / 5. The pages in `headless`
            // never draw this header.
            header: ({ navigation }) => (
              <IntroHeader
                stageStatus={{ currIndex, totalStages: shownFlow.length }}
                navigation={navigation}
              />
            ),
          }}
        />
      ))}
    </Stack.Navigator>
  );
}
