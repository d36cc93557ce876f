/*
 * Puts together the older home: a fixed top part, then one vertical scroller that holds the design
 * section, the other sections and the feed. The store decides which design section is used. The
 * feed is laid out inside this scroller and has none of its own, so the paging props have to sit
 * here.
 */
import { useScrollToTop } from "@react-navigation/native";
import { useRef } from "react";
import { Platform, ScrollView } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Screen } from "@/components/layout/Screen";
import { MobileHomeActionManager } from "@/flows/home/MobileHomeActionManager";
import { useAppSelector } from "@/store/hooks";
import { selectEnableGridHomeView } from "@/store/session/remoteConfigSelectors";
import { MobileFeedV2 } from "./feed/MobileFeedV2";
import { usePagePerGrowth } from "./feed/usePagePerGrowth";
import { HelpButton } from "./HelpButton";
import { MobileHomeInfoBanner } from "./MobileHomeInfoBanner";
import { GridDesignSection } from "./sections/GridDesignSection";
import { MobileHomeSections } from "./sections/MobileHomeSections";
import { NewModeSection } from "./sections/NewModeSection";

/**
 * The throttle is in milliseconds, so Android gets scroll events about half as often as other
 * platforms. These values depend on the platform alone and are worked out once.
 */
const scrolling =
  Platform.OS === "android"
    ? {
        scrollEventThrottle: 32,
        removeClippedSubviews: true,
        nestedScrollEnabled: true,
        showsVerticalScrollIndicator: false,
      }
    : { scrollEventThrottle: 16 };

export function MobileHomeScreen() {
  const isGrid = useAppSelector(selectEnableGridHomeView);
  const { bottom } = useSafeAreaInsets();
  // Spread after `scrolling` below, so a prop that both define would take its value from here.
  const paging = usePagePerGrowth();
  const scroller = useRef<ScrollView>(null);
  // Pressing the tab that is already active scrolls this view back to its top.
  useScrollToTop(scroller);

  // The help button and the banner stand outside the scroller and stay in place while the content
  // moves. The screen insets only its top edge, so the bottom inset is added inside the content
  // and the last tiles can scroll clear of it.
  return (
    <Screen edges={["top"]}>
      <HelpButton />
      <MobileHomeInfoBanner />
      <MobileHomeActionManager canPromptLogin />
      <ScrollView
        ref={scroller}
        testID="home-screen"
        {...scrolling}
        {...paging}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        {isGrid ? <GridDesignSection /> : <NewModeSection />}
        <MobileHomeSections />
        <MobileFeedV2 />
      </ScrollView>
    </Screen>
  );
}
