/*
 * Draws the step where the user writes the title and description of a post. The text lives in the
 * provider's state, so each keystroke goes out through its actions and comes back as the field's
 * value. Leaving the title field hands the title to useSimilarPosts, whose findings appear in a
 * sheet from which an existing post can be opened. The category shapes the wording and goes along
 * with the events. Continue is enabled only while isComplete accepts the state.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { TextInput } from "@/components/fields/TextInput";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { BoardId } from "@/core/api/feedbackTypes";
import { navigate } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { Colors } from "@/theme/tokenColors";
import { fieldStyles } from "../shared/fieldStyles";
import { useCreateRequest } from "./CreateRequestProvider";
import {
  DESCRIPTION_MAX_LENGTH,
  isComplete,
  TITLE_MAX_LENGTH,
  TITLE_MIN_LENGTH,
} from "./createRequestReducer";
import { FeedbackIntroButton } from "./FeedbackIntroButton";
import { goToNextFeedbackStep, type StepProps } from "./feedbackSteps";
import { SimilarPostsSheet } from "./SimilarPostsSheet";
import { InfoNote, StepPage, stepStyles, Tips } from "./StepPage";
import { useDynamicFeedbackText } from "./useDynamicFeedbackText";
import { useSimilarPosts } from "./useSimilarPosts";

const thanks =
  "Thank you for taking the time to submit a post! If necessary, we may reassign it to another category, but don't worry. We're on it!";

/**
 * Only the open or closed tips are held here. What the user has typed belongs to the provider's
 * draft and does not depend on this component staying mounted.
 */
export function BasicInfoStep({ navigation }: StepProps) {
  const { state, actions, category, isFromErrorFallback } = useCreateRequest();
  const texts = useDynamicFeedbackText(category);
  // The labels serve twice, as visible text and as the accessibility label of the field beneath,
  // so the two cannot drift apart.
  const { dynamicFieldLabels: labels, dynamicPlaceholders: placeholders } = texts;
  const similar = useSimilarPosts();
  const [showsTips, setShowsTips] = useState(false);

  // Runs when the step mounts and again if the category changes, not with each keystroke, although
  // every keystroke renders the step.
  useEffect(() => trackEvent("feat_req_creation_started", { category }), [category]);

  // Does not check the fields itself: the disabled button is what holds back an incomplete post.
  // Waiting for the next frame lets the press be drawn before the navigation work starts.
  const goOn = () =>
    requestAnimationFrame(() => {
      trackEvent("feat_req_creation_step_completed", { step: "basic_info", category });
      goToNextFeedbackStep(navigation, "BasicInfo");
    });

  // Opens a post from the sheet. From the error screen the press still counts and closes the
  // sheet, but leads nowhere.
  const openPost = (id: BoardId) =>
    requestAnimationFrame(() => {
      trackEvent("feat_req_similar_post_clicked", { requestId: id, source: "creation_flow" });
      // The sheet's visibility is this step's state, and the step can stay mounted beneath the
      // post, so it is closed before navigating and is not found open on return.
      similar.close();
      // The error screen's stack has no screen for a post.
      if (!isFromErrorFallback) navigate("FeatureRequestDetailScreen", { id });
    });

  return (
    <StepPage
      {...texts.dynamicHeading}
      footer={<FeedbackIntroButton label="Continue" disabled={!isComplete(state)} onPress={goOn} />}
    >
      <View style={stepStyles.group}>
        <Text style={stepStyles.label}>{labels.title}</Text>
        <TextInput
          autoFocus
          accessibilityLabel={labels.title}
          placeholder={placeholders.title}
          value={state.title}
          onChangeText={actions.setTitle}
          onBlur={() => similar.check(state.title)}
          maxLength={TITLE_MAX_LENGTH}
          returnKeyType="done"
          style={fieldStyles.field}
        />
        <Text style={stepStyles.small}>
          {`${state.title.length}/${TITLE_MAX_LENGTH} characters (minimum ${TITLE_MIN_LENGTH} required)`}
        </Text>
      </View>

      <View style={stepStyles.group}>
        <Row justify="space-between">
          <Text style={stepStyles.label}>{labels.description}</Text>
          <IconButton
            icon={showsTips ? "information-circle" : "information-circle-outline"}
            label="Tips"
            accessibilityState={{ expanded: showsTips }}
            size={28}
            iconSize={22}
            color={Colors.primary}
            onPress={() => setShowsTips(!showsTips)}
          />
        </Row>
        <TextInput
          multiline
          accessibilityLabel={labels.description}
          placeholder={placeholders.description}
          value={state.description}
          onChangeText={actions.setDescription}
          maxLength={DESCRIPTION_MAX_LENGTH}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          style={[fieldStyles.field, fieldStyles.tall]}
        />
        <Text
          style={stepStyles.small}
        >{`${state.description.length}/${DESCRIPTION_MAX_LENGTH} characters`}</Text>
        {showsTips && <Tips {...texts.descriptionTips} />}
      </View>

      <InfoNote>{thanks}</InfoNote>
      <SimilarPostsSheet
        visible={similar.visible}
        onClose={similar.close}
        requests={similar.requests}
        onRequestPress={openPost}
        continueButtonText={texts.continueButtonText}
      />
    </StepPage>
  );
}
