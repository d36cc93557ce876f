/*
 * Shows the tutorials page as the remote config in the store describes it, section by section in
 * the given order. Section picks the component for a section's type and adds a source name to each
 * press; open then reports the press and starts the player. The header and the player element come
 * after the scroll view, so they are drawn over the page.
 */
import { useFocusEffect, useNavigation } from "@react-navigation/native";
import { useCallback, useEffect } from "react";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import type { OlvoTutorialItem, OlvoTutorialsSection } from "@/core/services/remoteConfig/types";
import { useTutorialPlayer } from "@/flows/tutorials/useTutorialPlayer";
import { useAppSelector } from "@/store/hooks";
import { selectOlvoTutorialsPageConfig } from "@/store/session/remoteConfigSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { FeaturedVideo } from "./components/FeaturedVideo";
import { HEADER_HEIGHT, OlvoTutorialsHeader } from "./components/OlvoTutorialsHeader";
import { HorizontalSwimlane, VideoList } from "./components/TutorialLists";

/**
 * Goes to the player and also into the click event as swimlane_id. It is the same for all
 * sections, which are told apart by source.
 */
const surface = "olvo_tutorials_screen";
const screen = { screen: "olvo_tutorials" };

export function OlvoTutorialsScreen() {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const { sections } = useAppSelector(selectOlvoTutorialsPageConfig);
  const { play, player } = useTutorialPlayer(surface);

  // useFocusEffect runs its callback again whenever the function changes. The empty dependency
  // list keeps it the same, so the view counts once per focus, coming back to the screen included,
  // and not once per render.
  useFocusEffect(useCallback(() => trackEvent("olvo_tutorials_screen_viewed", screen), []));
  // beforeRemove fires when the screen is about to leave the stack, by the header's button or
  // another way back, but not when a screen opens on top. addListener returns its own unsubscribe
  // function, which serves as the effect's cleanup.
  useEffect(
    () => navigation.addListener("beforeRemove", () => trackEvent("olvo_tutorials_back_clicked", screen)),
    [navigation],
  );

  function open(item: OlvoTutorialItem, source: string) {
    trackEvent("swimlane_clicked", { swimlane_id: surface, tutorial_id: item.id, source });
    play(item, source);
  }

  // Only a featured picture may lie under the header.
  const paddingTop = sections[0]?.type === "featuredVideo" ? 0 : insets.top + HEADER_HEIGHT;
  // With a top inset of 47 and a header of 56, a page that starts with a list begins at 103. An
  // empty page gets the same padding. The index is part of the key because a type may occur more
  // than once.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={[styles.content, { paddingTop, paddingBottom: insets.bottom + 24 }]}>
        {sections.map((section, index) => (
          <Section key={`${section.type}-${index}`} section={section} onOpen={open} />
        ))}
      </ScrollView>
      <OlvoTutorialsHeader />
      {player}
    </View>
  );
}

type SectionProps = {
  section: OlvoTutorialsSection;
  onOpen: (item: OlvoTutorialItem, source: string) => void;
};

/**
 * The switch narrows the union, so each case can spread the fields of its own kind. The source
 * strings end up in the click event, so renaming one splits its statistics.
 */
function Section({ section, onOpen }: SectionProps) {
  switch (section.type) {
    case "featuredVideo":
      return <FeaturedVideo {...section.item} onPress={() => onOpen(section.item, "featured_video")} />;
    case "horizontalSwimlane":
      return <HorizontalSwimlane {...section} onPress={(item) => onOpen(item, "horizontal_swimlane")} />;
    case "videoList":
      return <VideoList {...section} onPress={(item) => onOpen(item, "video_list")} />;
    default:
      // A kind that only a newer app knows.
      return null;
  }
}

const styles = createStyles((theme) => ({
  screen: view({ flex: 1 }),
  content: view({ gap: theme.spacing.xl2 }),
}));
