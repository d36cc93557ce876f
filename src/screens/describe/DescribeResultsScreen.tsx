// The pictures of one description, as they arrive. When the screen is left, only those on a board stay.
import { useEffect, useState } from "react";
import { Button } from "@/components/buttons/Button";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { logger } from "@/core/logger";
import { goBack } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { askToDiscard, useLeaveQuestion } from "@/core/useLeaveQuestion";
import { imageUrlFromUnknown } from "@/core/utils/imageUrl";
import { chooseBoardFor } from "@/flows/chooseBoardFor";
import {
  selectDescribeModeLoading,
  selectDescribeModePrompt,
  selectHasUnsavedSpaces,
} from "@/store/describeMode/describeModeSelectors";
import { setDescribeModeResults } from "@/store/describeMode/describeModeSlice";
import type { DescribeResultImage } from "@/store/describeMode/describeModeState";
import { describeModeCreate } from "@/store/describeMode/describeModeThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";
import { CreateStyles } from "./CreateStyles";
import { PreviewSheet } from "./PreviewSheet";
import { ResultGrid } from "./ResultGrid";

/** Enough to tell an id from an address, and too little to hold a picture. */
const beginningOf = (value: string) => value.slice(0, 24);

/**
 * Defined outside the component, so useLeaveQuestion gets the same function at each render. It
 * receives the actual leaving as a callback and passes it on to the discard question.
 */
const askToLeave = (leave: () => void) =>
  askToDiscard("Discard these pictures?", "What you have not put on a board will be lost.", leave);

/**
 * Pictures are made through describeModeCreate in both cases: without an argument for more of the
 * same description, or with a chosen picture as the starting point. The results never pass through
 * this component's own state; ResultGrid reads them from the store and hands back the one pressed.
 */
export function DescribeResultsScreen() {
  const dispatch = useAppDispatch();
  const prompt = useAppSelector(selectDescribeModePrompt);
  const isLoading = useAppSelector(selectDescribeModeLoading);
  useLeaveQuestion(useAppSelector(selectHasUnsavedSpaces), askToLeave);
  // Empty until the first press. Closing the sheet leaves the address in place, so visibility
  // depends on isPreviewOpen alone and the sheet doesn't lose its picture when it closes.
  const [selectedImage, setSelectedImage] = useState("");
  const [isPreviewOpen, setPreviewOpen] = useState(false);

  // Only the cleanup does something: it empties the results when the screen unmounts. The prompt
  // and the style aren't touched here, as DescribeScreen resets those when it goes away itself.
  useEffect(() => () => void dispatch(setDescribeModeResults([])), [dispatch]);

  function createMore() {
    logger.info("Create More Press!");
    trackEvent("mode_used", { mode: "creative" });
    // Has to come before the dispatch, since it prepares the animation for the next layout change,
    // such as the placeholders that appear in the grid while loading.
    animateNextLayout();
    void dispatch(describeModeCreate());
  }

  function preview({ id, image }: DescribeResultImage) {
    // The converted address, not the raw value, is what the sheet shows and what moreLikeThis and
    // save work with later. The raw one is only used in the log line, cut short.
    const address = imageUrlFromUnknown(image);
    logger.info("Result pressed", { id, raw: beginningOf(image), display: beginningOf(address) });
    setSelectedImage(address);
    setPreviewOpen(true);
  }

  function moreLikeThis() {
    // Without an address there is nothing to start from, so the sheet stays as it is and no
    // creation begins.
    if (!selectedImage) return;
    setPreviewOpen(false);
    animateNextLayout();
    void dispatch(describeModeCreate({ selectedImage }));
  }

  // Closes the sheet first and then leaves the picture to the board flow, naming "create_space" as
  // the second argument.
  function save() {
    setPreviewOpen(false);
    trackEvent("create_space_save_clicked");
    dispatch(chooseBoardFor(selectedImage, "create_space"));
  }

  return (
    <Screen style={styles.screen}>
      <HeaderRow title="Plinthora" onBack={goBack} />
      <CreateStyles />
      <Text numberOfLines={4} style={styles.prompt}>
        {prompt}
      </Text>
      <ResultGrid onPress={preview} />
      <Button
        label="Create more"
        disabled={isLoading}
        onPress={createMore}
        style={[styles.more, isLoading && styles.waiting]}
      />
      <PreviewSheet
        visible={isPreviewOpen}
        image={selectedImage}
        onClose={() => setPreviewOpen(false)}
        onMoreLikeThisPress={moreLikeThis}
        onContinuePress={save}
      />
    </Screen>
  );
}

/**
 * The prompt takes at most four lines and doesn't shrink, so on a low screen other parts have to
 * give up their height first.
 */
const styles = createStyles(({ spacing, colors, textVariants }) => ({
  screen: view({ backgroundColor: colors.backgroundSecondary }),
  prompt: text({
    ...textVariants.sm,
    alignSelf: "center",
    flexShrink: 0,
    maxWidth: "90%",
    marginVertical: spacing.base,
    textAlign: "center",
    color: colors.gray[700],
  }),
  more: view({ marginHorizontal: spacing.lg, marginVertical: spacing.base }),
  waiting: view({ opacity: 0.5, backgroundColor: colors.secondaryLight }),
}));
