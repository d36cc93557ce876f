/*
 * Keeps the tutorial being played in state and turns it into a video modal. `play` stores a list
 * of one entry, `useLingering` gives back entries with an `open` flag, and these become the modals
 * inside `player`; closing a modal empties the list. The caller has to draw `player`, or a call to
 * `play` shows nothing.
 */
import { type ReactElement, useState } from "react";
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { useLingering } from "@/components/overlays/useLingering";
import type { OlvoTutorialItem } from "@/core/services/remoteConfig/types";
import type { TutorialContext } from "./OlvoTutorialVideoModal";

const OlvoTutorialVideoModal = lazyComponent(
  () => import("./OlvoTutorialVideoModal"),
  "OlvoTutorialVideoModal",
);

type Played = { id: string; item: OlvoTutorialItem; sectionSource?: string };

/** One player for all the tutorials of a screen: draw `player` anywhere in it. */
export function useTutorialPlayer(surface: TutorialContext["surface"]): {
  play: (item: OlvoTutorialItem, sectionSource?: string) => void;
  player: ReactElement;
} {
  const [played, setPlayed] = useState<Played[]>(nothing);
  const player = useLingering(played).map(({ item: { id, item, sectionSource }, open }) => (
    <OlvoTutorialVideoModal
      key={id}
      visible={open}
      onClose={() => setPlayed(nothing)}
      videoUrl={item.videoUrl}
      title={item.title}
      analyticsContext={{ tutorialId: id, surface, sectionSource }}
    />
  ));
  return {
    // The new entry replaces the list instead of joining it, so a second tutorial takes the place
    // of the first.
    play: (item, sectionSource) => setPlayed([{ id: item.id, item, sectionSource }]),
    player: <>{player}</>,
  };
}

/**
 * One shared array stands for the empty state, so closing when nothing plays sets the same
 * reference and React has no change to draw.
 */
const nothing: Played[] = [];
