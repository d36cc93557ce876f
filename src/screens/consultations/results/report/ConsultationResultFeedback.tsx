// The thumbs over the picture. The sheet stands beside them, since a thumb down changes them while it is open.
import { useState } from "react";
import { Easing } from "react-native-reanimated";
import { GlassButton } from "@/components/buttons/GlassButton";
import { Icon } from "@/components/icons/Icon";
import { GlassView } from "@/components/layout/GlassView";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import type { Consultation } from "@/core/api/consultationsApi";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import type { Verdict } from "../../data/consultationFeedback";
import { firstRenderOf } from "../../data/firstRenderOf";
import { useDesignConsultation } from "../../data/useDesignConsultation";
import { look } from "../../shared/look";
import { aboutRevision, trackResults } from "../../shared/tracking";
import { ConsultationFeedbackModal } from "./ConsultationFeedbackModal";

const above = { opacity: 0.02, translateY: -25 };
const easing = Easing.out(Easing.ease);

export function ConsultationResultFeedback({ consultation }: { consultation: Consultation }) {
  const { id, revisionNumber } = consultation;
  const { consultationFeedbackQuery, rateConsultationRecommendation, submitConsultationExtensiveFeedback } =
    useDesignConsultation({
      consultationId: id,
      feedbackRevisionNumber: revisionNumber,
      enableFeedbackStorageQuery: true,
    });
  const { data: rating, isLoading } = consultationFeedbackQuery;
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const isDisliked = rating?.verdict === "negative";

  function rate(verdict: Verdict) {
    setIsSheetOpen(verdict === "negative");
    rateConsultationRecommendation({ verdict }).catch(() => undefined);
  }

  function tellMore() {
    trackResults("design_consultation_res_fb_more_tap", aboutRevision(id, revisionNumber));
    setIsSheetOpen(true);
  }

  return (
    <>
      <AnimatedPresence
        visible={!isLoading && (!rating || (isDisliked && !rating.hasExtensiveFeedback))}
        initial={above}
        animate={{ transition: { easing } }}
        exit={{ ...above, transition: { easing, delay: 100 } }}
        style={styles.corner}
      >
        <GlassView direction="horizontal" backgroundColor="rgba(255, 255, 255, 0.35)" style={styles.strip}>
          {isDisliked ? (
            <GlassButton accessibilityLabel="Tell us more" onPress={tellMore} style={look.roundButton}>
              <Icon name="chatbubble-ellipses-outline" size={20} />
            </GlassButton>
          ) : (
            <>
              <GlassButton
                leadsOn
                accessibilityLabel="Yes, helpful"
                accessibilityHint="Double tap to like this renovation result"
                onPress={() => rate("positive")}
                style={look.roundButton}
              >
                <Icon name="thumbs-up-outline" size={20} />
              </GlassButton>
              <GlassButton
                leadsOn
                accessibilityLabel="No, not helpful"
                accessibilityHint="Double tap to dislike this renovation result"
                onPress={() => rate("negative")}
                style={look.roundButton}
              >
                <Icon
                  name="thumbs-up-outline"
                  size={20}
                  color={Colors.textSecondary}
                  style={styles.upsideDown}
                />
              </GlassButton>
            </>
          )}
        </GlassView>
      </AnimatedPresence>
      <ConsultationFeedbackModal
        isVisible={isSheetOpen}
        latestImageUri={firstRenderOf(consultation)}
        onSubmitExtensiveFeedback={submitConsultationExtensiveFeedback}
        onClose={() => setIsSheetOpen(false)}
      />
    </>
  );
}

const styles = createStyles(({ spacing, borderRadius }) => ({
  corner: view({ position: "absolute", top: spacing.sm, left: spacing.sm }),
  strip: view({ gap: spacing.sm, borderRadius: borderRadius.full }),
  upsideDown: text({ transform: [{ rotate: "180deg" }] }),
}));
