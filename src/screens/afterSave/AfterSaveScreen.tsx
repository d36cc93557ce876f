// Follows a picture that was saved to the gallery: it celebrates, and offers to share, price and rate the result.
import { useEffect, useState } from "react";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { LongPage } from "@/components/layout/LongPage";
import { Screen } from "@/components/layout/Screen";
import { runHaptic } from "@/core/device/haptics";
import { saveImage } from "@/core/device/useSaveImage";
import { goBack } from "@/core/navigation";
import { showToast } from "@/core/overlays";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { unlessInline } from "@/core/utils/dataUrl";
import { ShareButton } from "@/flows/workspace/menu/ShareButton";
import { useAppSelector } from "@/store/hooks";
import { selectEnableDynamicRatingCard, selectShowCostEstimate } from "@/store/session/remoteConfigSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { BeforeAndAfter } from "./BeforeAndAfter";
import { Confetti } from "@/components/motion/Confetti";
import { CostOffer } from "./CostOffer";
import { DynamicRatingCard } from "./rating/DynamicRatingCard";

/** The tools that analytics know as eligible; the card is offered for two more. */
const costCardEligibleTools = [
  "paintInterior",
  "paintExterior",
  "paintWalls",
  "flooring",
  "landscaping",
  "renovate",
  "renovateWithMask",
  "renovateExterior",
  "creative",
];
/**
 * This list decides whether the card shows, while the shorter one goes into the event. For
 * "transform" the event can therefore report a shown card next to a list that lacks the tool.
 */
const COST_CARD_TOOL_IDS = [...costCardEligibleTools, "transform", "paintCabinets"];

export function AfterSaveScreen({ route }: { route: { params?: RouteParams["AfterSaveScreen"] } }) {
  const pictures = route.params ?? {};
  const { savedImageId, originalImageId, toolUsed } = pictures;
  // `||` rather than `??`, so an empty id also gives way to the URL.
  const result = savedImageId || pictures.savedImageUrl;
  const isCostOffered = useAppSelector(selectShowCostEstimate);
  const isRatingOffered = useAppSelector(selectEnableDynamicRatingCard);
  // The remote setting comes first. With it on, a missing tool or "flooring" shows the card, while
  // "removeObject" is in neither list and does not.
  const shouldShowCostCard = isCostOffered && (!toolUsed || COST_CARD_TOOL_IDS.includes(toolUsed));
  // Counts the repeated saves of this visit, for the sake of the confetti's key.
  const [saves, setSaves] = useState(0);

  // Runs again when one of the four values changes, so a remote setting that arrives late sends a
  // second event with the new `shouldShowCostCard`. The ids pass through `unlessInline` because a
  // picture may come as inline data, which has no place in an event.
  useEffect(() => {
    trackEvent("after_save_screen_viewed", {
      savedImageId: unlessInline(savedImageId),
      originalImageId: unlessInline(originalImageId),
      toolUsed,
      shouldShowCostCard,
      costCardEligibleTools,
    });
  }, [savedImageId, originalImageId, toolUsed, shouldShowCostCard]);
  /** What counts as a new showing, which starts the flipping and the confetti afresh. */
  const showing = [savedImageId, originalImageId, toolUsed, shouldShowCostCard].join();

  const saveAgain = async () => {
    // Without a picture, or when `saveImage` answers with a falsy value, it ends here: no haptic,
    // no toast and no confetti.
    if (!result || !(await saveImage(result))) return;
    runHaptic();
    showToast({ title: "Image saved to gallery", preset: "done" });
    // Changes the confetti's key, for example from one ending in "0" to one ending in "1", which
    // mounts it afresh for another burst.
    setSaves((count) => count + 1);
  };

  // The two keys differ on purpose in what they follow: `BeforeAndAfter` has `showing` alone, so
  // saving again does not interrupt its flipping, while the confetti's key also holds the count of
  // saves. `HeaderRow` and `Confetti` stand outside the scrolling page, and the confetti comes
  // last so that it lies over everything else.
  return (
    <Screen style={styles.screen}>
      <HeaderRow
        title="Saved to camera roll"
        backIcon="x"
        onBack={goBack}
        right={<ShareButton picture={result} />}
      />
      <LongPage
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <BeforeAndAfter
          key={showing}
          before={originalImageId || pictures.originalBeforeImageUrl}
          after={result}
          onDownload={() => void saveAgain()}
        />
        {shouldShowCostCard && <CostOffer pictures={pictures} />}
        {isRatingOffered && <DynamicRatingCard />}
      </LongPage>
      <Confetti key={`${showing} ${saves}`} />
    </Screen>
  );
}

/**
 * `flexGrow` stretches the content to the height of the page, which leaves the free space that the
 * rating card's automatic top margin uses to sit at the lower edge. On a wide window the column
 * stops at 560 and stays centred.
 */
const styles = createStyles((theme) => ({
  screen: view({ backgroundColor: theme.colors.backgroundSecondary }),
  content: view({
    flexGrow: 1,
    width: "100%",
    maxWidth: 560,
    alignSelf: "center",
    alignItems: "center",
    gap: theme.spacing.xl2,
    paddingTop: theme.spacing.xl3,
    paddingBottom: theme.spacing.lg,
  }),
}));
