// The sheet of found products. It belongs to its screen and cannot be closed, so back leaves the screen.
import BottomSheet, { BottomSheetScrollView, type BottomSheetScrollViewMethods } from "@gorhom/bottom-sheet";
import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { SheetGround, SheetHandle, unspoken } from "@/components/overlays/sheets/sheetParts";
import { Text } from "@/components/text/Text";
import { service } from "@/core/api/clients";
import type { Product } from "@/core/api/productSearchApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { openInAppBrowser } from "@/core/device/openInAppBrowser";
import { hasScheme, openLink, WEB_SCHEMES } from "@/core/device/openLink";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import {
  selectProductSearchImageId,
  selectProductSearchLoading,
  selectWorkspaceProductSearchResults,
} from "@/store/workspace/screenSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { ProductListItem } from "./ProductListItem";
import { USEFULNESS_BAR_HEIGHT, UsefulnessBar } from "./UsefulnessBar";

/**
 * Nothing waits for a report, and a failed one is dropped, so it can neither delay nor break what
 * the user is doing.
 */
const report = (path: string, body: object) => void service.post(path, body).catch(() => undefined);

/** `lowerStop` is its height at rest, in points. */
export function MobileProductSearchResults({ lowerStop }: { lowerStop: number }) {
  // The results, the loading state and the image id come from the store, so the sheet follows a
  // search that a dot starts without being told of it.
  const searchResults = useAppSelector(selectWorkspaceProductSearchResults);
  const isLoading = useAppSelector(selectProductSearchLoading);
  const imageId = useAppSelector(selectProductSearchImageId);
  const collectionId = useAppSelector(selectWorkspaceProjectCollectionId);
  const { bottom } = useSafeAreaInsets();
  // Lasts as long as the sheet is mounted: after one answer, later searches on the same visit do
  // not ask again.
  const [isAnswered, setAnswered] = useState(false);
  const panel = useRef<BottomSheetScrollViewMethods>(null);
  // False for missing and for empty results alike, so nobody is asked to judge a list that shows
  // nothing.
  const asks = Boolean(searchResults?.length) && !isAnswered;

  // The best matches come first, and the spinner stands above them.
  useEffect(() => {
    // Jumps without animation when a search starts. The effect also runs when loading ends, but
    // leaves the scroll position alone then.
    if (isLoading) panel.current?.scrollTo({ y: 0, animated: false });
  }, [isLoading]);

  function open({ hostPageUrl }: Product) {
    // A product may lack a page address. The fallback gives the report and the scheme check a
    // string in that case too.
    const url = hostPageUrl ?? "";
    trackEvent("visual_search_result_clicked");
    // Sent before the scheme is checked, so a click counts even when the page cannot be opened.
    report("analytics/visualSearch", { url, action: "click", collectionId, searchedImage: imageId });
    // Only the browser gets the trimmed address; the report keeps it as the product had it.
    if (hasScheme(url, WEB_SCHEMES)) openInAppBrowser(url.trim());
    // It opens nothing of another kind, and says so.
    else void openLink(url, WEB_SCHEMES);
  }

  function answer(isUseful: boolean) {
    // Carries the whole list along with the verdict, so the answer can be matched to what was on
    // show.
    report("analytics/visualSearch/feedback", { imageId, searchResults, isUseful });
    // Has to come before the state change, since it is the next layout that it animates: the bar
    // goes and the list's bottom padding shrinks.
    animateNextLayout();
    setAnswered(true);
  }

  // The sheet rests at `lowerStop` and can be pulled up to 80%. Dynamic sizing is off, so the
  // height of the content adds no stop of its own. The usefulness bar stands outside the sheet and
  // stays put while the products scroll, and the extra bottom padding lets the last row be
  // scrolled clear of it. The spinner does not replace the products: both show when the store has
  // results during a search.
  return (
    <>
      <BottomSheet
        {...unspoken}
        snapPoints={[lowerStop, "80%"]}
        enableDynamicSizing={false}
        backgroundComponent={SheetGround}
        handleComponent={SheetHandle}
        backgroundStyle={styles.ground}
        handleIndicatorStyle={styles.handle}
      >
        <BottomSheetScrollView
          ref={panel}
          style={styles.panel}
          contentContainerStyle={{ paddingBottom: bottom + (asks ? USEFULNESS_BAR_HEIGHT : 0) }}
        >
          <View style={styles.band}>
            <Text style={[styles.pill, styles.active]}>Search</Text>
            <Text style={[styles.pill, styles.soon]}>Shopping (Soon)</Text>
            <Text style={[styles.pill, styles.soon]}>Deals (Soon)</Text>
          </View>
          {isLoading && (
            <ActivityIndicator accessibilityLabel="Searching" color={Colors.text} style={styles.spinner} />
          )}
          {searchResults?.length ? (
            <View style={styles.grid}>
              {searchResults.map((product, place) => (
                <ProductListItem key={place} product={product} onPress={() => open(product)} />
              ))}
            </View>
          ) : (
            <Text style={styles.hint}>
              Tap on the dots to find visual matches of the object across the web.
            </Text>
          )}
        </BottomSheetScrollView>
      </BottomSheet>
      {asks && <UsefulnessBar onAnswer={answer} />}
    </>
  );
}

/**
 * `ground` and `band` share one dark grey, so the handle and the row of pills read as a single
 * header above the white list. `overflow` on the pills clips their background to the rounded
 * corners. The grid's padding of 6 and the cards' own 6 add up to 12 at the sides, the same as the
 * gap between two cards. `flex-start` keeps a short card from stretching to the height of its
 * neighbour.
 */
const styles = createStyles(({ spacing, colors, fontFamily, textVariants }) => ({
  ground: view({ borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: colors.gray[900] }),
  handle: view({ width: 40, backgroundColor: "white" }),
  panel: view({ backgroundColor: "white" }),
  band: view({
    flexDirection: "row",
    justifyContent: "center",
    gap: spacing.sm,
    paddingBottom: 10,
    backgroundColor: colors.gray[900],
  }),
  pill: text({
    ...textVariants.xs,
    paddingHorizontal: spacing.base,
    paddingVertical: 6,
    overflow: "hidden",
    borderRadius: 14,
    fontFamily: fontFamily.medium,
    backgroundColor: "white",
  }),
  active: text({ fontFamily: fontFamily.semibold }),
  soon: text({ opacity: 0.3, color: "white", backgroundColor: colors.gray[600] }),
  spinner: view({ marginTop: spacing.base }),
  grid: view({ flexDirection: "row", flexWrap: "wrap", alignItems: "flex-start", padding: 6 }),
  hint: text({
    ...textVariants.sm,
    paddingHorizontal: spacing.xl3,
    paddingVertical: spacing.base,
    textAlign: "center",
    color: colors.textSecondary,
  }),
}));
