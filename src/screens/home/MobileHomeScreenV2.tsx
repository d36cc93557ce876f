import { useDeferredValue } from "react";
import { ScrollView } from "react-native";
import { useTabBarSpace } from "@/components/layout/tabBarSpace";
import { InspirationFeed } from "@/flows/feed/InspirationFeed";
import { useFeedPaging } from "@/flows/feed/useFeedPaging";
import { OlvoTutorialsSwimlane } from "@/flows/tutorials/OlvoTutorialsSwimlane";
import { useAppSelector } from "@/store/hooks";
import { selectOlvoTutorialsHomeConfig } from "@/store/session/remoteConfigSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { ConsultationStatusBanner } from "./components/ConsultationStatusBanner";
import { ContinuePreviousProject } from "./components/ContinuePreviousProject";
import { GetHelp } from "./components/GetHelp";
import { MoreWithOlvo } from "./components/MoreWithOlvo";
import { NewCanvasPromoModal } from "./components/NewCanvasPromoModal";
import { RenovateCTA } from "./components/RenovateCTA";
import { useFreshProjectsOnReturn } from "./hooks/useFreshProjectsOnReturn";
import { MobileHomeActionManager } from "@/flows/home/MobileHomeActionManager";

export function MobileHomeScreenV2() {
  const tutorials = useAppSelector(selectOlvoTutorialsHomeConfig);
  const onScroll = useFeedPaging();
  const tabBarSpace = useTabBarSpace();
  // What lies below the first screenful is drawn once that shows.
  const isWhole = useDeferredValue(true, false);
  useFreshProjectsOnReturn();

  return (
    <>
      <ScrollView
        aria-label="Home screen"
        overScrollMode="never"
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={onScroll}
        contentContainerStyle={[styles.content, { paddingBottom: tabBarSpace + 24 }]}
      >
        <ConsultationStatusBanner />
        <RenovateCTA />
        <ContinuePreviousProject />
        {tutorials.items.length > 0 && <OlvoTutorialsSwimlane config={tutorials} />}
        <MoreWithOlvo />
        {isWhole && <GetHelp />}
        {isWhole && <InspirationFeed />}
      </ScrollView>
      <MobileHomeActionManager canPromptLogin />
      <NewCanvasPromoModal />
    </>
  );
}

const styles = createStyles((theme) => ({
  content: view({ gap: theme.spacing.xl2, paddingTop: theme.spacing.sm }),
}));
