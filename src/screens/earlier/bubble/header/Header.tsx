// Hidden in the full view, never removed: the back button's prompts count one visit by its life.
import { useEffect } from "react";
import { ActivityIndicator, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { coveredIf } from "@/components/overlays/coveredIf";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { imageUrl } from "@/core/utils/imageUrl";
import { ExtraOptions } from "@/flows/workspace/menu/ExtraOptions";
import { copyImage, downloadImage } from "@/flows/workspace/menu/useImageActions";
import { setHideBubbleView } from "@/store/bubble/bubbleActions";
import {
  selectBubbleImageUploadLoading,
  selectBubbleLoading,
  selectBubbleRenovationType,
  selectHideBubbleView,
  selectRenovationGridOutput,
  selectResultsAvailable,
  selectTapOnImage,
} from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { setRenovationGridCurrentOutput as setWorkspaceOutput } from "@/store/workspace/workspaceActions";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { springy } from "../motion";
import { BackButton } from "./BackButton";
import { renovateOrUpscale } from "./renovateOrUpscale";

/**
 * Each kind of render has three wordings: before the results, among the results, and while a
 * render runs.
 */
const verbs = {
  staging: { first: "STAGE", again: "STAGE AGAIN", busy: "STAGING" },
  renovating: { first: "RENOVATE", again: "RENOVATE AGAIN", busy: "RENOVATING" },
};

/**
 * Lays out the way back, the switch to the results and the main button. BackButton keeps the same
 * place among its siblings whether or not the result buttons precede it, so React does not remount
 * it when the view changes and its count of the visit goes on.
 */
export function Header() {
  const dispatch = useAppDispatch();
  const showsResults = useAppSelector(selectHideBubbleView);
  const hasResults = useAppSelector(selectResultsAvailable);
  const isFullView = useAppSelector(selectTapOnImage);
  // In the full view the bar is collapsed to no height and takes no presses, but its children stay
  // mounted.
  return (
    <Row {...coveredIf(isFullView)} style={isFullView ? styles.collapsed : styles.bar}>
      <Row gap={8} style={styles.side}>
        {showsResults && (
          <>
            <IconButton
              icon="close"
              label="Back to the bubbles"
              tone="soft"
              size={28}
              iconSize={18}
              onPress={() => dispatch(setHideBubbleView(false))}
            />
            <ResultOptions />
          </>
        )}
        <BackButton hideBubbleView={showsResults} />
      </Row>
      <View style={styles.middle}>
        <AnimatedPresence
          visible={hasResults && !showsResults}
          initial={{ opacity: 0, translateY: -16 }}
          animate={springy()}
          exit={{ translateY: 16 }}
        >
          <Press onPress={() => dispatch(setHideBubbleView(true))} style={styles.results}>
            <Icon name="images-outline" size={20} />
            <Text style={styles.resultsText}>SEE RESULTS</Text>
          </Press>
        </AnimatedPresence>
      </View>
      <MainButton />
    </Row>
  );
}

/** The menu prices the workspace's current picture, so that one follows the picture in view. */
function ResultOptions() {
  // The workspace keeps a current picture of its own, apart from the bubble screen's. This
  // component is mounted only among the results, so the link between the two lasts just as long as
  // they are shown.
  const dispatch = useAppDispatch();
  const imageId = useAppSelector(selectRenovationGridOutput);
  // The cleanup runs on a change of picture as well as on unmount. Going from A to B sets
  // undefined and then B; leaving the results sets undefined and stops there, so no old picture
  // stays current in the workspace.
  useEffect(() => {
    dispatch(setWorkspaceOutput(imageId));
    return () => void dispatch(setWorkspaceOutput(undefined));
  }, [dispatch, imageId]);
  // Download builds the address of the original picture, while copy passes the bare id. Both do
  // nothing without an id, and the menu is disabled in that case as well.
  const imageActions = {
    download: () => imageId && downloadImage(imageUrl(imageId, "original")),
    copy: () => imageId && copyImage(imageId),
  };
  return <ExtraOptions imageActions={imageActions} disabled={!imageId} />;
}

/**
 * One button serves the first render and the repeats. The view decides the idle wording, and
 * loading overrides it: for staging among the results that is "STAGE AGAIN", then "STAGING" while
 * it runs.
 */
function MainButton() {
  const dispatch = useAppDispatch();
  const showsResults = useAppSelector(selectHideBubbleView);
  const isLoading = useAppSelector(selectBubbleLoading);
  // An image still uploading blocks the button too, but only a running render changes the label
  // and shows the spinner.
  const isOff = useAppSelector(selectBubbleImageUploadLoading) || isLoading;
  const isStaging = useAppSelector(selectBubbleRenovationType) === "virtualStaging";
  const { first, again, busy } = verbs[isStaging ? "staging" : "renovating"];
  const idle = showsResults ? again : first;
  const label = isLoading ? busy : idle;

  // The layout animation has to be requested before the dispatch, so that it covers the layout
  // change that follows. It is asked for only among the results.
  function onPress() {
    if (showsResults) animateNextLayout();
    void dispatch(renovateOrUpscale());
  }

  return (
    <Press
      accessibilityLabel={label}
      disabled={isOff}
      onPress={onPress}
      style={[styles.main, isOff && styles.off]}
    >
      <Text style={styles.mainText}>{label}</Text>
      {isLoading ? (
        <ActivityIndicator size={16} color="white" />
      ) : (
        <Icon name="sparkles" size={16} color="white" />
      )}
    </Press>
  );
}

/**
 * The middle part spans the whole bar, so its button is centred whatever the widths of the sides.
 * Because it lies over the left side, "box-none" is needed: the button takes presses, but the
 * empty area lets them through to what is below.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  bar: view({ height: 56, paddingHorizontal: spacing.lg }),
  collapsed: view({ height: 0, opacity: 0, overflow: "hidden", pointerEvents: "none" }),
  side: view({ flex: 1, alignSelf: "stretch" }),
  middle: view({ position: "absolute", left: 0, right: 0, alignItems: "center", pointerEvents: "box-none" }),
  results: view({ alignItems: "center", gap: 3, padding: spacing.xs }),
  resultsText: text({ fontSize: 10, lineHeight: 12, fontFamily: fontFamily.semibold }),
  main: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 38,
    paddingHorizontal: 14,
    borderRadius: borderRadius.full,
    backgroundColor: colors.secondary,
  }),
  off: view({ opacity: 0.5 }),
  mainText: text({ fontSize: 12, fontFamily: fontFamily.bold, color: "white" }),
}));
