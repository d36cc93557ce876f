// A row of avatars, each of which opens its stories over the whole screen. The device remembers how far each was watched.
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Text } from "@/components/text/Text";
import { list } from "@/core/device/deviceFlag";
import { useOnMount } from "@/core/useOnMount";
import { createStyles, image, text, view } from "@/theme/createStyles";
import {
  isSeen,
  type Place,
  placeAfter,
  placeBefore,
  type Progress,
  type Reel,
  startOf,
  withSeen,
} from "./reels";
import { StoryPlayer } from "./StoryPlayer";

const storedProgress = list<Progress[number]>("stories_progress");
const ignore = () => undefined;
const transition = { duration: 350 };

type StoriesViewerProps = { reels: Reel[]; onStorySeen: (reelId: Reel["id"], storyId: string) => void };

export function StoriesViewer({ reels, onStorySeen }: StoriesViewerProps) {
  const [progress, setProgress] = useState<Progress>([]);
  /** Stays while the player closes. */
  const [place, setPlace] = useState<Place>();
  const [isOpen, setIsOpen] = useState(false);
  useOnMount(() => void storedProgress.get().then(setProgress, ignore));

  const close = () => setIsOpen(false);

  function show(next: Place | undefined) {
    if (!next) return close();
    if (isOpen && next.reel === place?.reel && next.story === place.story) return;
    const reel = reels[next.reel]!;
    const seen = withSeen(progress, reel, next.story);
    setPlace(next);
    setIsOpen(true);
    setProgress(seen);
    storedProgress.set(seen).catch(ignore);
    onStorySeen(reel.id, reel.stories[next.story]!.id);
  }

  const playing = place && reels[place.reel];

  return (
    <>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.avatars}>
        {reels.map((reel, index) => (
          <Avatar
            key={reel.id}
            reel={reel}
            seen={isSeen(reel, progress)}
            onPress={() => show(startOf(reels, index, progress))}
          />
        ))}
      </ScrollView>
      {place && playing?.stories[place.story] && (
        <OverlayWindow visible backdropColor="transparent" onRequestClose={close}>
          <AnimatedPresence
            visible={isOpen}
            initial={{ opacity: 0, scale: 0.9 }}
            animate={{ transition }}
            exit={{ transition }}
            onTransitionComplete={(phase) => phase === "exited" && setPlace(undefined)}
            style={[styles.player, !isOpen && styles.closing]}
          >
            <StoryPlayer
              reel={playing}
              index={place.story}
              isPlaying={isOpen}
              onPrevious={() => show(placeBefore(reels, place))}
              onNext={() => isOpen && show(placeAfter(reels, place, progress))}
              onClose={close}
            />
          </AnimatedPresence>
        </OverlayWindow>
      )}
    </>
  );
}

const Avatar = ({ reel, seen, onPress }: { reel: Reel; seen: boolean; onPress: () => void }) => (
  <Press
    accessibilityLabel={`${reel.name} stories${seen ? ", seen" : ""}`}
    onPress={onPress}
    style={styles.avatar}
  >
    <View style={[styles.ring, seen && styles.seen]}>
      <Thumbnail source={reel.avatar} transition={120} style={styles.picture} />
    </View>
    <Text numberOfLines={1} style={styles.name}>
      {reel.name}
    </Text>
  </Press>
);

const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  avatars: view({ gap: spacing.sm, paddingLeft: 20, paddingRight: 30 }),
  avatar: view({ width: 76, alignItems: "center", gap: spacing.xs }),
  ring: view({ padding: 2, borderWidth: 3, borderRadius: 37, borderColor: colors.secondary }),
  seen: view({ borderColor: "#C4DFDF" }),
  picture: image({ width: 64, height: 64, borderRadius: 32 }),
  name: text({ ...textVariants.xs, fontFamily: fontFamily.medium, color: "black" }),
  player: view({ flex: 1, overflow: "hidden", backgroundColor: "black" }),
  closing: view({ pointerEvents: "none" }),
}));
