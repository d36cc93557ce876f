/*
 * Shows the finished draft for a last look and submits it. The texts and screenshots are read from
 * the shared draft and cannot be changed here: the Edit links lead back to the step where each is
 * entered. `isSubmitting` ties the page together, as it changes the button's label, shows the
 * status row and blocks the button and the links.
 */
import type { ReactNode } from "react";
import { ActivityIndicator, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, image, text } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { useCreateRequest } from "./CreateRequestProvider";
import { isComplete } from "./createRequestReducer";
import { FeedbackIntroButton } from "./FeedbackIntroButton";
import { type FeedbackStep, goToFeedbackStep, type StepProps } from "./feedbackSteps";
import { StepPage, stepStyles } from "./StepPage";
import { useDynamicFeedbackText } from "./useDynamicFeedbackText";
import { useSubmitPost } from "./useSubmitPost";

/**
 * `onSubmitBug` is handed straight to `useSubmitPost`. In this flow it is undefined unless the
 * error screen opened it with a callback.
 */
export function ReviewSubmitStep({ navigation, onSubmitBug }: StepProps & { onSubmitBug?: () => void }) {
  const { state, category, isSubmitting } = useCreateRequest();
  const { reviewNote, submitLabel } = useDynamicFeedbackText(category);
  const submit = useSubmitPost(onSubmitBug);
  // Active only while submitting, with a handler that does nothing, so the key has no action of
  // this step's behind it during that time.
  useDismissKey(isSubmitting, () => undefined);
  const { title, description, screenshots } = state;

  // `reportedAs` is separate from `step` because the Title and Description sections both open
  // `BasicInfo`, where both texts are written; the step alone would not tell them apart in the
  // event. The work waits for the next frame, so the press handler returns before the screen
  // changes.
  const edit = (step: FeedbackStep, reportedAs: string) =>
    void requestAnimationFrame(() => {
      trackEvent("feat_req_creation_edit_clicked", { step: reportedAs });
      // Going back pops this step off the stack. Nothing written is lost, because the draft lives
      // in the provider and not in the screens.
      goToFeedbackStep(navigation, step);
    });

  return (
    <StepPage
      title="Review your post"
      subtitle="Make sure everything looks correct before submitting."
      footer={
        <>
          <FeedbackIntroButton
            label={isSubmitting ? "Submitting..." : submitLabel}
            disabled={isSubmitting || !isComplete(state)}
            onPress={submit}
          />
          {isSubmitting && (
            <Row {...spokenAs("status")} gap={8} justify="center">
              <ActivityIndicator size="small" color={Colors.primary} accessibilityLabel="Submitting" />
              <Text style={stepStyles.small}>Creating your post...</Text>
            </Row>
          )}
        </>
      }
    >
      <Section name="Title" disabled={isSubmitting} onEdit={() => edit("BasicInfo", "basic_info")}>
        <Text style={styles.written}>{title}</Text>
      </Section>
      <Section name="Description" disabled={isSubmitting} onEdit={() => edit("BasicInfo", "description")}>
        <Text style={styles.written}>{description}</Text>
      </Section>
      {screenshots.length > 0 && (
        <Section name="Screenshots" disabled={isSubmitting} onEdit={() => edit("Description", "description")}>
          <Text style={stepStyles.small}>{`SCREENSHOTS (${screenshots.length})`}</Text>
          <Row wrap gap={8}>
            {screenshots.map((url, index) => (
              <Picture key={url} source={url} alt={`Screenshot ${index + 1}`} style={styles.thumbnail} />
            ))}
          </Row>
        </Section>
      )}
      <Text style={[stepStyles.small, styles.note]}>{reviewNote}</Text>
    </StepPage>
  );
}

/**
 * `name` is the visible heading and, in lower case, part of the link's spoken label: "Screenshots"
 * gives "Edit screenshots".
 */
type SectionProps = { name: string; disabled: boolean; onEdit: () => void; children: ReactNode };

/**
 * The link reads just "Edit" in each section, so the spoken label has to say what it edits.
 * `disabled` both blocks the press and fades the link.
 */
function Section({ name, disabled, onEdit, children }: SectionProps) {
  return (
    <View style={stepStyles.box}>
      <Row justify="space-between">
        <Text role="heading" aria-level={2} style={stepStyles.label}>
          {name}
        </Text>
        <Press
          accessibilityLabel={`Edit ${name.toLowerCase()}`}
          disabled={disabled}
          hitSlop={12}
          onPress={onEdit}
        >
          <Text style={[stepStyles.label, styles.link, disabled && styles.faint]}>Edit</Text>
        </Press>
      </Row>
      {children}
    </View>
  );
}

const styles = createStyles(({ colors, borderRadius }) => ({
  written: text({ fontSize: 15, lineHeight: 22, color: colors.gray[700] }),
  link: text({ color: colors.selected }),
  faint: text({ opacity: 0.4 }),
  thumbnail: image({ width: 64, height: 64, borderRadius: borderRadius.base }),
  note: text({ textAlign: "center" }),
}));
