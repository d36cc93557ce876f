import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useHold } from "@/components/buttons/useHold";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Consultation } from "@/core/api/consultationsApi";
import { createStyles, text, view } from "@/theme/createStyles";
import { look } from "../../shared/look";
import { aboutRevision, trackResults } from "../../shared/tracking";
import { ConsultationResultFeedback } from "./ConsultationResultFeedback";

const ASPECT = 1.5;

export function ConsultationResultTopSection({ consultation }: { consultation: Consultation }) {
  const [width, setWidth] = useState(0);
  const [isComparing, setIsComparing] = useState(false);

  function compare(isHeld: boolean) {
    trackResults(
      isHeld ? "design_consultation_res_cmp_in_tap" : "design_consultation_res_cmp_out_tap",
      aboutRevision(consultation.id, consultation.revisionNumber),
    );
    setIsComparing(isHeld);
  }

  return (
    <View style={styles.section}>
      <Text style={[look.small, look.centred]}>Rotate your device to view the image in full-screen.</Text>
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.area}>
        <ScrollView aria-hidden horizontal pagingEnabled>
          {consultation.report?.renders?.map((render, index) => (
            // The photo lies ready beneath its render, so that a press shows it at once.
            <View key={index} style={{ width, height: width / ASPECT }}>
              <View
                testID="consultation-photo"
                style={[StyleSheet.absoluteFill, !isComparing && styles.unseen]}
              >
                <Picture
                  source={render.original_image_url}
                  size="original"
                  alt=""
                  style={StyleSheet.absoluteFill}
                />
              </View>
              <View testID="consultation-render" style={[look.fill, isComparing && styles.unseen]}>
                <Picture
                  source={render.rendered_image_url}
                  size="original"
                  alt=""
                  style={StyleSheet.absoluteFill}
                />
              </View>
            </View>
          ))}
        </ScrollView>
        <ConsultationResultFeedback consultation={consultation} />
        <Press
          accessibilityLabel="Hold to Compare views"
          accessibilityHint="Hold to Compare your space with the recommendation"
          haptic={false}
          {...useHold(isComparing, compare)}
          style={[look.pill, styles.compare]}
        >
          <Text selectable={false} style={[look.small, styles.compareText]}>
            Hold to Compare
          </Text>
        </Press>
      </View>
    </View>
  );
}

const styles = createStyles(({ spacing, colors, borderRadius, fontFamily }) => ({
  section: view({ gap: spacing.sm }),
  area: view({
    aspectRatio: ASPECT,
    borderRadius: borderRadius.xl,
    overflow: "hidden",
    backgroundColor: colors.gray[100],
  }),
  unseen: view({ opacity: 0 }),
  compare: view({
    position: "absolute",
    top: spacing.sm,
    right: spacing.sm,
    paddingHorizontal: spacing.base,
    paddingVertical: 10,
    backgroundColor: colors.overlay,
  }),
  compareText: text({ color: colors.background, fontFamily: fontFamily.semibold }),
}));
