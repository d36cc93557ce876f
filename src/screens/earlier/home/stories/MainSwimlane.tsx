import { useEffect, useState } from "react";
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { getMainSwimlane, type HomeSwimlane, type StoryGroup } from "@/core/api/storiesApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useNow } from "@/core/useNow";
import { pause } from "@/core/utils/pause";
import { useAppSelector } from "@/store/hooks";
import { selectIsStoriesEnabled } from "@/store/session/remoteConfigSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import type { Reel } from "./reels";
import { StoriesViewer } from "./StoriesViewer";
import { dateToHours } from "./storyTexts";
import { StoryView } from "./StoryView";

const revealDelay = 800;

const toReel = ({ id, name, preview_image, stories }: StoryGroup, now: number): Reel => ({
  id,
  name,
  avatar: preview_image,
  stories: stories.map(({ content_id, created_at, content }) => ({
    id: content_id,
    picture: content.content.after_image,
    subtitle: dateToHours(created_at, now),
    renderOverlay: (setInteraction) => (
      <StoryView item={content} group_id={id} setInteraction={setInteraction} />
    ),
  })),
});

const reportView = (group_id: Reel["id"], content_id: string) =>
  trackEvent("story_view", { group_id, content_id }, true);

export function MainSwimlane() {
  const isEnabled = useAppSelector(selectIsStoriesEnabled);
  const [swimlane, setSwimlane] = useState<HomeSwimlane>();
  const now = useNow();

  useEffect(() => {
    if (!isEnabled) return;
    getMainSwimlane().then(
      async (answer) => {
        await pause(revealDelay);
        animateNextLayout();
        setSwimlane(answer);
      },
      (error) => logger.warn("Failed to load the stories", error),
    );
  }, [isEnabled]);

  if (!swimlane?.data.length) return null;
  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {swimlane.title || "Renovation Stories"}
      </Text>
      <StoriesViewer reels={swimlane.data.map((group) => toReel(group, now))} onStorySeen={reportView} />
    </View>
  );
}

const styles = createStyles(({ spacing, fontFamily, textVariants }) => ({
  section: view({ gap: spacing.base, marginTop: spacing.xl }),
  title: text({ ...textVariants.lg, marginHorizontal: spacing.lg, fontFamily: fontFamily.semibold }),
}));
