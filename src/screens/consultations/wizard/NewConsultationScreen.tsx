/*
 * Puts the wizard on the screen and decides what stands in for it until the consultants are there.
 * The state and the actions come from one useConsultationWizard call, whose result is passed down
 * whole as `wizard`. The header, the current step and the bottom button read from it and call back
 * into it, so a tap changes the hook's state and the new step is drawn from that. The step's key
 * picks both the content and the animated view that carries it.
 */
import type { RouteProp } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";
import Animated, { FadeInRight, FadeOutLeft } from "react-native-reanimated";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Screen } from "@/components/layout/Screen";
import { Loading } from "@/components/loaders/Loading";
import { Picture } from "@/components/pictures/Picture";
import { NotLoaded } from "@/components/states/NotLoaded";
import type { RouteParams } from "@/core/routes";
import { createStyles, image, view } from "@/theme/createStyles";
import { ContinueButton } from "../shared/ContinueButton";
import { look } from "../shared/look";
import { trackWizard } from "../shared/tracking";
import { AddSpaceInfoStep } from "./AddSpaceInfoStep";
import { ChooseDesignerStep } from "./ChooseDesignerStep";
import { FinalReviewStep } from "./FinalReviewStep";
import { NewConsultationHeader } from "./NewConsultationHeader";
import { SelectAssetsStep } from "./SelectAssetsStep";
import { useConsultationWizard } from "./useConsultationWizard";

/**
 * Shared by the arriving and the leaving step, so that both slides end together.
 */
const STEP_MS = 200;

/**
 * Typed from the hook's return value, so a field added there reaches the components below without
 * a second declaration.
 */
type WizardProps = { wizard: ReturnType<typeof useConsultationWizard> };

export function NewConsultationScreen({ route }: { route: RouteProp<RouteParams, "NewConsultationScreen"> }) {
  const wizard = useConsultationWizard(route.params);
  // Data decides before anything else: once consultants are loaded, a later failed request doesn't
  // replace a half-filled wizard with the error view.
  const { data, isFetched, isFetching, refetch } = wizard.consultantsQuery;

  // Returns the promise of the new request, so the caller can wait for it.
  function retry() {
    trackWizard("design_consultation_new_con_retry");
    return refetch();
  }

  // While it asks again, a query without data forgets its error.
  if (isFetched && !data)
    return (
      <Screen>
        <NotLoaded
          title="Could not load consultants"
          advice="Please check your connection and try again."
          retryLabel={isFetching ? "Retrying..." : "Try again"}
          spokenRetry="Retry loading consultants"
          onRetry={retry}
          style={look.fill}
        />
      </Screen>
    );
  // Reached without data only during the first request. After a failed one the view above stays,
  // also while a retry runs, and just its button label changes.
  return <Screen>{data ? <Wizard wizard={wizard} /> : <Loading />}</Screen>;
}

function Wizard({ wizard }: WizardProps) {
  const { consultant, step, isLastStep, isSubmitting } = wizard;
  // The header's picture leads to the list of designers, so it is withheld when there is no other
  // designer to pick and when that list is already showing.
  const canChangeDesigner = wizard.consultants.length > 1 && step.key !== "designer";
  // `||` also covers an empty name: the label then reads "Share with Designer".
  const sendLabel = isSubmitting ? "Submitting..." : `Share with ${consultant?.name || "Designer"}`;
  // The step view is keyed by step.key, so a new step mounts a new view and the old one plays its
  // exit. Both fill the stage absolutely; in normal flow they would push each other aside while
  // they overlap. The main button stays disabled until the step's isDone accepts the draft.
  return (
    <>
      <NewConsultationHeader
        totalSteps={wizard.stepCount}
        currentStep={wizard.stepNumber}
        stepLabel={step.label}
        selectedConsultantAvatarUri={canChangeDesigner ? consultant?.image : undefined}
        onSelectedConsultantAvatarPress={wizard.goToDesigners}
        onBack={wizard.stepBack}
        disableActions={isSubmitting}
      />
      <View style={styles.stage}>
        <Animated.View
          key={step.key}
          entering={FadeInRight.duration(STEP_MS)}
          exiting={FadeOutLeft.duration(STEP_MS)}
          style={StyleSheet.absoluteFill}
        >
          <StepContent wizard={wizard} />
        </Animated.View>
      </View>
      <ContinueButton
        label={isLastStep ? sendLabel : "Continue"}
        prefixComponent={
          isLastStep && consultant ? (
            <Picture source={consultant.image} alt="" style={styles.avatar} />
          ) : undefined
        }
        disabled={isSubmitting || !step.isDone(wizard.draft)}
        onPress={wizard.goOn}
        renderIcon={isLastStep}
        renderBottomComponent={isLastStep}
        showBackToHomeButton={isLastStep}
        onBackToHomePress={wizard.leave}
      />
      <KeyboardSpacer />
    </>
  );
}

/**
 * Each step receives just the part of the wizard it needs. The edits go through `change`, which
 * merges the given fields, so a step can send one field without knowing the rest of the draft.
 */
function StepContent({ wizard: { step, draft, change, consultants, chooseDesigner, goOn } }: WizardProps) {
  switch (step.key) {
    case "designer":
      return (
        <ChooseDesignerStep
          designers={consultants}
          selectedDesignerId={draft.consultantId}
          onSelectDesigner={chooseDesigner}
        />
      );
    // The draft can be passed whole because it holds the photo lists under the names that
    // photoSections gives.
    case "assets":
      return <SelectAssetsStep photos={draft} onChange={change} />;
    case "space_info":
      return (
        <AddSpaceInfoStep
          spaceName={draft.spaceName}
          description={draft.description}
          onChangeSpaceName={(spaceName) => change({ spaceName })}
          onChangeDescription={(description) => change({ description })}
          onSubmit={goOn}
        />
      );
    case "final_review":
      return <FinalReviewStep draft={draft} />;
  }
}

/**
 * The stage clips its content, so sliding steps don't show outside it.
 */
const styles = createStyles(() => ({
  stage: view({ flex: 1, overflow: "hidden" }),
  avatar: image({ width: 24, height: 24, borderRadius: 12 }),
}));
