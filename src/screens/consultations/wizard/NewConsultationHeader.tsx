/*
 * Draws the top of the wizard: a title with the step in words, a way back, the chosen designer's
 * picture as a button, and a bar with one segment per step. It keeps no state, so the step, the
 * picture and the disabled flag all come from the parent. A change of currentStep alters the words
 * at once, while the segments animate to their new state.
 */
import { View } from "react-native";
import Animated, {
  Easing,
  FadeInRight,
  FadeOutRight,
  useAnimatedStyle,
  withTiming,
} from "react-native-reanimated";
import { GlassButton } from "@/components/buttons/GlassButton";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { createStyles, image, view } from "@/theme/createStyles";
import { ConsultationHeader } from "../shared/ConsultationHeader";
import { look } from "../shared/look";

type NewConsultationHeaderProps = {
  onBack: () => void;
  totalSteps: number;
  /** From 1. */
  currentStep: number;
  stepLabel: string;
  /**
   * Without a picture, or with an empty string, the button is absent; its coming and going are
   * animated at the right.
   */
  selectedConsultantAvatarUri?: string;
  onSelectedConsultantAvatarPress: () => void;
  /**
   * Blocks the way back and the picture button together.
   */
  disableActions: boolean;
};

export function NewConsultationHeader({
  onBack,
  totalSteps,
  currentStep,
  stepLabel,
  selectedConsultantAvatarUri: avatar,
  onSelectedConsultantAvatarPress,
  disableActions,
}: NewConsultationHeaderProps) {
  // Shared by the subtitle and the bar's spoken label. The row is one accessible element, so a
  // screen reader hears "Step 2 of 4" rather than four nameless segments.
  const place = `Step ${currentStep} of ${totalSteps}`;
  return (
    <View>
      <ConsultationHeader
        title="New Consultation"
        subtitle={`${place} • ${stepLabel}`}
        spoken="New consultation. Step progress."
        onBack={onBack}
        disabled={disableActions}
        trailing={
          avatar ? (
            <Animated.View entering={FadeInRight} exiting={FadeOutRight}>
              <GlassButton
                accessibilityLabel="Selected consultant"
                accessibilityHint="Opens designer selection"
                disabled={disableActions}
                onPress={onSelectedConsultantAvatarPress}
                style={look.roundButton}
              >
                <Picture source={avatar} alt="Selected consultant avatar" style={styles.avatar} />
              </GlassButton>
            </Animated.View>
          ) : null
        }
      />
      <Row accessible role="progressbar" aria-label={`${place}. Progress bar.`} gap={6} style={styles.bar}>
        {Array.from({ length: totalSteps }, (_, index) => (
          <Segment key={index} isFilled={index < currentStep} />
        ))}
      </Row>
    </View>
  );
}

/**
 * Of four segments at step 2, those with index 0 and 1 are filled. Moving to step 3 changes
 * isFilled for index 2 alone, and since segments are keyed by index and stay mounted, that one
 * grows from empty while the others keep still.
 */
function Segment({ isFilled }: { isFilled: boolean }) {
  const fill = useAnimatedStyle(() => ({
    transform: [
      { scaleX: withTiming(isFilled ? 1 : 0, { duration: 200, easing: Easing.inOut(Easing.ease) }) },
    ],
  }));
  return (
    <View style={styles.segment}>
      <Animated.View style={[styles.fill, fill]} />
    </View>
  );
}

/**
 * The fill scales from its left edge because of transformOrigin; by default it would grow from the
 * middle. The segment's hidden overflow gives the fill the same rounded ends.
 */
const styles = createStyles(({ spacing, colors }) => ({
  avatar: image({ width: 40, height: 40, borderRadius: 20 }),
  bar: view({ paddingHorizontal: spacing.lg, paddingBottom: spacing.xs }),
  segment: view({
    flex: 1,
    height: 4,
    borderRadius: 2,
    overflow: "hidden",
    backgroundColor: colors.gray[200],
  }),
  fill: view({ flex: 1, transformOrigin: "left", backgroundColor: colors.primary }),
}));
