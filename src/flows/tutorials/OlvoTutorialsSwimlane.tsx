/*
 * Draws a titled lane of tutorial cards from the config it is given and plays a pressed tutorial
 * on the same screen. The header leads on to the screen with all tutorials, while a card hands its
 * item to `play`, and the hook's `player` element is drawn beside the lane to show it. The view
 * and both kinds of press are tracked under one lane id.
 */
import { useEffect } from "react";
import { View } from "react-native";
import { CardLane } from "@/components/layout/CardLane";
import { SectionHeader } from "@/components/headers/SectionHeader";
import { useSwimlaneCardWidth } from "@/components/layout/useSwimlaneCardWidth";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import type { OlvoTutorialsHomeConfig } from "@/core/services/remoteConfig/types";
import { counted } from "@/core/utils/text";
import { OlvoTutorialThumbnailCard } from "./OlvoTutorialThumbnailCard";
import { useTutorialPlayer } from "./useTutorialPlayer";

/**
 * Spread or passed into each event below, so that all three report the same lane.
 */
const swimlane = { swimlane_id: "olvo_tutorials" };

export function OlvoTutorialsSwimlane({ config }: { config: OlvoTutorialsHomeConfig }) {
  const { sectionTitle, items } = config;
  const cardWidth = useSwimlaneCardWidth();
  const { play, player } = useTutorialPlayer("home_swimlane");
  // The empty dependency list ties the event to the mount: a changed config draws the lane again
  // without a second view.
  useEffect(() => trackEvent("swimlane_viewed", swimlane), []);
  // An empty list takes the header away too. The return stands below the hooks because React needs
  // them to run in the same order on each render.
  if (!items.length) return null;

  return (
    <View role="group" aria-label={sectionTitle}>
      <SectionHeader
        title={sectionTitle}
        accessibilityHint="Double tap to view all tutorials"
        onPress={() => {
          trackEvent("swimlane_see_all_clicked", swimlane);
          navigate(routes.olvoTutorialsScreen);
        }}
      />
      <CardLane
        items={items}
        keyOf={({ id }) => id}
        label={`${counted(items.length, "tutorial")}. Swipe horizontally to browse`}
        renderItem={(item) => (
          <OlvoTutorialThumbnailCard
            item={item}
            width={cardWidth}
            onPress={() => {
              trackEvent("swimlane_clicked", { ...swimlane, tutorial_id: item.id });
              play(item);
            }}
          />
        )}
      />
      {player}
    </View>
  );
}
