// One estimate: its range and place, what it was made from, and its lines to edit, save and download.
import { type RouteProp, useIsFocused, useRoute } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { ScrollView, View } from "react-native";
import { Screen } from "@/components/layout/Screen";
import { ComparisonSlider } from "@/components/pictures/ComparisonSlider";
import { Picture } from "@/components/pictures/Picture";
import type { CostEstimate } from "@/core/api/costTypes";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useDraft } from "@/core/useDraft";
import { LoadingModal } from "@/flows/cost/LoadingModal";
import { createStyles, image, view } from "@/theme/createStyles";
import { ComponentsCostsSection } from "./breakdown/ComponentsCostsSection";
import { Disclosure } from "./components/Disclosure";
import { DraftContext, useDraftState } from "./estimate/DraftContext";
import { createEstimateDraft, type KeptEdits } from "./estimate/estimateDraft";
import { headlineOf } from "./estimate/estimateSummary";
import { ChangeLocationModal } from "./location/ChangeLocationModal";
import { CostCard } from "./overview/CostCard";
import { OverviewFooter } from "./overview/OverviewFooter";
import { OverviewTitle } from "./overview/OverviewTitle";
import { ProgressHeader } from "./overview/ProgressHeader";
import { useLocationRefresh } from "./overview/useLocationRefresh";
import { type Visit, visitOf } from "./overview/visit";
import { WhatChanged } from "./overview/WhatChanged";

/**
 * The side of the square pictures, and also the width of the slider and the height of its frame,
 * so the before and after images line up.
 */
const PICTURE_SIZE = 320;
/**
 * How many characters from the end of the picture's reference go into the draft's name.
 */
const PICTURE_NAME = 60;
/** How far below the top a view comes to stand when its field takes the focus. */
const FOCUS_MARGIN = 80;

/**
 * Settles what must not change during a visit, then hands the estimate's draft to everything below
 * through context. The components underneath read and edit that one draft instead of passing the
 * estimate around.
 */
export function CostOverview() {
  const { params } = useRoute<RouteProp<RouteParams, "CostOverviewScreen">>();
  // A visit keeps what it was opened with, so that an estimate is never saved under another's pictures.
  const [visit] = useState(() => visitOf(params));
  // A new estimate has no id yet. A picture that is not stored is its own reference, whose end tells it apart.
  const picture = (visit.savedImageId || visit.costEstimate?.id)?.slice(-PICTURE_NAME);
  // Undefined stands for no kept edits. The name includes the picture, so edits made to one
  // estimate aren't brought back for another.
  const { draft: kept, setDraft: keep } = useDraft<KeptEdits | undefined>(
    `estimate of ${picture}`,
    undefined,
  );
  // Built once, from the edits kept at the first render. The draft gets `keep` to store later
  // edits; building it anew whenever `kept` changed would replace the draft in the middle of
  // editing.
  const [draft] = useState(() =>
    createEstimateDraft(visit.costEstimate, visit.source === "saved_estimate", { kept, keep }),
  );
  return (
    <DraftContext value={draft}>
      <Overview visit={visit} />
    </DraftContext>
  );
}

/**
 * Lays out the page and holds what belongs to the view alone: whether the pictures are open and
 * whether a place is being chosen. The estimate comes from the draft, so an edit made in a section
 * below or a refresh for another place is drawn here as well.
 */
function Overview({ visit }: { visit: Visit }) {
  const { toolUsed, projectId, locationEnabled = false } = visit;
  // Picks costData out of the draft's state; it may be undefined, so the reads below allow for
  // that.
  const estimate = useDraftState(({ costData }) => costData);
  const { refresh, progress } = useLocationRefresh(visit);
  const [showsPictures, setShowsPictures] = useState(false);
  const [isChoosingPlace, setIsChoosingPlace] = useState(false);
  // The two refs work together in scrollToView: one is scrolled, the other is what positions are
  // measured against.
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  // A location may be plain text, which has no country, state or city to give. The location modal
  // then opens without current values.
  const place = typeof estimate?.location === "string" ? undefined : estimate?.location;
  useOverviewViewed(visit, estimate);

  const togglePictures = () => {
    setShowsPictures(!showsPictures);
    // showsPictures still has its value from before the tap here, so true means that the pictures
    // are being hidden.
    const action = showsPictures ? "hide" : "show";
    trackEvent("reno_cost_image_comparison_used", {
      toolUsed,
      action,
      costRange: headlineOf(estimate),
      locationEnabled,
    });
  };
  // Reports the location as the estimate has it, text or object, before the modal opens. The
  // refresh itself starts only when a location is applied there.
  const editLocation = () => {
    const currentLocation = estimate?.location;
    trackEvent("reno_cost_edit_location_pressed", {
      toolUsed,
      source: "cost_overview",
      currentLocation,
      projectId,
    });
    setIsChoosingPlace(true);
  };
  // Measures against the content and not the window, so the result doesn't depend on how far the
  // page is scrolled. A view 500 below the content's top scrolls to 420, leaving the margin above
  // it; one at 50 would give -30 and is held at 0.
  const scrollToView = (focused: View | null) => {
    // Without mounted content there is nothing to measure against. A null view is skipped by the
    // optional call below.
    if (!content.current) return;
    focused?.measureLayout(content.current, (_, top) =>
      scroll.current?.scrollTo({ y: Math.max(0, top - FOCUS_MARGIN) }),
    );
  };

  // The content has collapsable={false} because Android may drop a view that only lays out its
  // children, and scrollToView needs a native view to measure. Taps are handled while the keyboard
  // is up, so a button in the list works at the first tap. Without locationEnabled the card gets
  // no edit handler.
  return (
    <Screen style={styles.screen}>
      <ProgressHeader showProgress currentStep={2} totalSteps={2} />
      <OverviewTitle estimate={estimate} visit={visit} />
      <ScrollView ref={scroll} keyboardShouldPersistTaps="handled">
        <View ref={content} collapsable={false} style={styles.content}>
          <CostCard estimate={estimate} onEditLocation={locationEnabled ? editLocation : undefined} />
          <View style={styles.part}>
            <Disclosure
              size="section"
              title="Before/After Image"
              isOpen={showsPictures}
              onToggle={togglePictures}
            />
            {showsPictures && (
              <ComparisonSlider
                width={PICTURE_SIZE}
                before={<Picture source={visit.actualBeforeImageUrl} alt="Before" style={styles.picture} />}
                after={<Picture source={visit.actualAfterImageUrl} alt="After" style={styles.picture} />}
                style={styles.slider}
              />
            )}
          </View>
          <View style={styles.part}>
            <WhatChanged estimate={estimate} />
          </View>
          <ComponentsCostsSection onScrollToView={scrollToView} />
        </View>
      </ScrollView>
      <OverviewFooter visit={visit} />
      <ChangeLocationModal
        visible={isChoosingPlace}
        currentCountry={place?.country}
        currentState={place?.state}
        currentCity={place?.city}
        onClose={() => setIsChoosingPlace(false)}
        onApply={(location) => void refresh(location)}
      />
      <LoadingModal {...progress} />
    </Screen>
  );
}

/**
 * Reports a view when the screen has the focus, and again when the focus returns or one of the
 * reported values changes, such as the cost range after an edit.
 */
function useOverviewViewed({ source, toolUsed, locationEnabled = false }: Visit, estimate?: CostEstimate) {
  const isFocused = useIsFocused();
  const costRange = headlineOf(estimate);
  const materialCount = estimate?.materials.length ?? 0;
  const confidence = estimate?.confidence ?? 0;
  // A missing list and an empty one both count as no changes.
  const hasDetectedChanges = Boolean(estimate?.detectedChanges?.length);
  useEffect(() => {
    // The effect depends on plain values rather than on the estimate, so a new estimate object
    // with the same figures isn't reported twice.
    const shown = { costRange, materialCount, confidence, hasDetectedChanges };
    if (isFocused)
      trackEvent("reno_cost_overview_viewed", {
        source: source ?? "unknown",
        toolUsed,
        locationEnabled,
        ...shown,
      });
  }, [
    isFocused,
    source,
    toolUsed,
    locationEnabled,
    costRange,
    materialCount,
    confidence,
    hasDetectedChanges,
  ]);
}

/**
 * On a wide window the screen stops growing at 720 and stands in the middle; below that it takes
 * the full width.
 */
const styles = createStyles(({ colors, spacing, borderRadius }) => ({
  screen: view({ width: "100%", maxWidth: 720, alignSelf: "center" }),
  content: view({ paddingHorizontal: spacing.xl, paddingBottom: spacing.xl2 }),
  part: view({ borderBottomWidth: 1, borderBottomColor: colors.border }),
  slider: view({
    height: PICTURE_SIZE,
    alignSelf: "center",
    marginBottom: spacing.lg,
    overflow: "hidden",
    borderRadius: borderRadius.xl,
  }),
  picture: image({ width: PICTURE_SIZE, height: PICTURE_SIZE }),
}));
