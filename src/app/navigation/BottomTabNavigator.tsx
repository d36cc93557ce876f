/*
 * Sets up the three main tabs, with the app's own floating bar in place of the library's. Home is
 * imported directly, while the other screens go through `lazyComponent`. Each screen's content is
 * wrapped in `WhileFocused`, and so is the header that Home and Olvo share.
 */
import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { lazyComponent } from "@/components/loaders/lazyComponent";
import type { RouteParams } from "@/core/routes";
import { MobileHomeScreenV2 } from "@/screens/home/MobileHomeScreenV2";
import { AnimatedTabBar } from "./AnimatedTabBar";
import { MainTabHeader } from "./MainTabHeader";
import { WhileFocused } from "./WhileFocused";

const Tabs = createBottomTabNavigator<RouteParams>();

const MobileMyProjectsScreen = lazyComponent(
  () => import("@/screens/projects/MobileMyProjectsScreen"),
  "MobileMyProjectsScreen",
);
const BoardsScreen = lazyComponent(() => import("@/screens/boards/boardScreens"), "BoardsScreen");
/**
 * Defined once at module level: a component created anew in each render would be a new type to
 * React, and the tab would lose its state.
 */
const ProjectsTab = () => <MobileMyProjectsScreen boards={<BoardsScreen fromTab />} />;
const DesignConsultationScreen = lazyComponent(
  () => import("@/screens/consultations/consultationScreens"),
  "DesignConsultationScreen",
);

/**
 * Shared by two tabs. `MainTabHeader` finds out by itself which of them it stands on.
 */
const ownHeader = {
  header: () => (
    <WhileFocused>
      <MainTabHeader />
    </WhileFocused>
  ),
};

/**
 * The order of the screens must match the `tabs` list in `AnimatedTabBar`, which places its
 * highlight by index.
 */
export function BottomTabNavigator() {
  const { top } = useSafeAreaInsets();
  return (
    <Tabs.Navigator
      initialRouteName="Home"
      tabBar={(props) => <AnimatedTabBar {...props} />}
      screenLayout={({ children }) => <WhileFocused style={{ flex: 1 }}>{children}</WhileFocused>}
      screenOptions={{ sceneStyle: { backgroundColor: "#FFFFFF" } }}
    >
      <Tabs.Screen name="Home" component={MobileHomeScreenV2} options={ownHeader} />
      <Tabs.Screen
        name="Projects"
        component={ProjectsTab}
        // Without a header of its own it starts below the status bar.
        options={{ headerShown: false, sceneStyle: { paddingTop: top, backgroundColor: "#FFFFFF" } }}
      />
      <Tabs.Screen
        name="Olvo"
        component={DesignConsultationScreen}
        options={{ ...ownHeader, title: "Design Consultation" }}
      />
    </Tabs.Navigator>
  );
}
