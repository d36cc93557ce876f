// A finished consultation: the designer's pictures and words, and what can be done with them.
import { useEffect, useRef, useState } from "react";
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Screen } from "@/components/layout/Screen";
import { Loading } from "@/components/loaders/Loading";
import { LandscapePreview } from "@/components/pictures/landscape/LandscapePreview";
import { useLandscape } from "@/components/pictures/landscape/useLandscape";
import type { Consultation } from "@/core/api/consultationsApi";
import { useScreenshotTracking } from "@/core/device/useScreenshotTracking";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { imageUrl } from "@/core/utils/imageUrl";
import { spacing } from "@/theme/tokens";
import { firstRenderOf } from "../../data/firstRenderOf";
import { hasReachedRevision } from "../../data/statusPolling";
import { useDesignConsultation } from "../../data/useDesignConsultation";
import { look } from "../../shared/look";
import { trackResults } from "../../shared/tracking";
import { FailedState, NotLoadedState } from "../FailedState";
import { ConsultationResultActions } from "./ConsultationResultActions";
import { ConsultationResultsHeader } from "./ConsultationResultsHeader";
import { ConsultationResultTopSection } from "./ConsultationResultTopSection";
import { type RevisionProgress, RevisionNotice } from "./RevisionNotice";
import { ResponseSection } from "./ResponseSection";

type ConsultationResultStateProps = RevisionProgress & {
  consultationId: string;
  /** As the status gave it: a cached copy of an earlier one is not shown while this one loads. */
  revision: number;
};

export function ConsultationResultState({
  consultationId,
  revision,
  ...progress
}: ConsultationResultStateProps) {
  const { data, isFetching, isError, refetch } = useDesignConsultation({
    consultationId,
    enableDetailQuery: true,
  }).consultationDetailQuery;
  const { isLandscape, closeLandscape } = useLandscape();
  const isCurrent = hasReachedRevision(data && (data.revisionNumber ?? 0), revision);
  // A refresh that fails takes away no report that is being read.
  const consultation = isCurrent || !(isFetching || isError) ? data : undefined;
  const render = firstRenderOf(consultation);
  const renderUrl = render && imageUrl(render, "original");

  useScreenshotTracking(() =>
    trackEvent("consultation_screenshot_recorded", {
      consultation_id: consultationId,
      is_landscape: isLandscape,
      image_url: renderUrl ?? null,
    }),
  );

  const isViewReported = useRef(false);
  useEffect(() => {
    if (!consultation?.report || isViewReported.current) return;
    isViewReported.current = true;
    trackResults("design_consultation_results_viewed", { consultation_id: consultation.id });
  }, [consultation]);

  if (!consultation && isFetching) return <Loading />;
  if (!consultation) return <NotLoadedState what="results" onRetry={() => void refetch()} />;
  if (progress.hasFailed && !consultation.report) return <FailedState />;
  if (isLandscape && renderUrl)
    return <LandscapePreview inputImageId={renderUrl} onClose={() => void closeLandscape()} />;
  return <Report consultation={consultation} {...progress} />;
}

/** A smaller step of scrolling leaves the action bar as it is. */
const DELIBERATE_SCROLL = 12;

function Report({ consultation, ...progress }: RevisionProgress & { consultation: Consultation }) {
  const { bottom } = useSafeAreaInsets();
  const [areActionsShown, setAreActionsShown] = useState(true);
  const lastOffset = useRef(0);

  function followScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const offset = Math.max(0, nativeEvent.contentOffset.y);
    const change = offset - lastOffset.current;
    lastOffset.current = offset;
    // A report barely longer than the screen has too little room to be scrolled back briskly.
    if (offset === 0 || Math.abs(change) >= DELIBERATE_SCROLL) setAreActionsShown(change <= 0);
  }

  return (
    <Screen edges={["top"]}>
      <ConsultationResultsHeader consultation={consultation} />
      <RevisionNotice consultationId={consultation.id} {...progress} />
      <View style={[look.fill, { overflow: "hidden" }]}>
        <ScrollView
          onScroll={followScroll}
          scrollEventThrottle={16}
          // The feedback sheet is drawn from inside, and would lose its first press to the keyboard.
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[look.page, { paddingBottom: spacing.xl9 + bottom }]}
        >
          <ConsultationResultTopSection consultation={consultation} />
          <ResponseSection reportText={consultation.report?.text} budget={consultation.budget} />
        </ScrollView>
        <ConsultationResultActions
          consultation={consultation}
          isBeingRevised={progress.isBeingRevised}
          visible={areActionsShown}
        />
      </View>
    </Screen>
  );
}
