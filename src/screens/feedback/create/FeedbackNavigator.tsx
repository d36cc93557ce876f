// The create-post flow. The error screen shows it too, outside the app's navigation, sheets and tooltips: it uses none
// of them.
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { useOwnScreen } from "@/core/navigation";
import type { RouteParams } from "@/core/routes";
import { Colors } from "@/theme/tokenColors";
import { BasicInfoStep } from "./BasicInfoStep";
import { CreateRequestProvider } from "./CreateRequestProvider";
import { DescriptionStep } from "./DescriptionStep";
import { FeedbackAssetScreen } from "./FeedbackAssetScreen";
import { FeedbackProgressHeader } from "./FeedbackProgressHeader";
import { type FlowRoutes, stageStatusOf } from "./feedbackSteps";
import { ReviewSubmitStep } from "./ReviewSubmitStep";

type FeedbackNavigatorProps = {
  route: { params?: RouteParams["FeedbackNavigator"] };
  /** The error screen's: called once its report was sent and the flow has closed. */
  onSubmitBug?: () => void;
};

/**
 * Made once for the module: created during a render, it would be a new navigator type each time
 * and the steps would remount.
 */
const Steps = createNativeStackNavigator<FlowRoutes>();

/**
 * Milliseconds between asking the flow to close and calling back, so that the callback does not
 * run in the same turn as the closing.
 */
const HAND_BACK_DELAY_MS = 200;

/**
 * The provider stands around the navigator, so the draft outlives the moves between steps, and
 * steps and header read the same one.
 */
export function FeedbackNavigator({ route, onSubmitBug }: FeedbackNavigatorProps) {
  // The params may be missing altogether: the flow then has no category and does not count as
  // opened from the error screen.
  const { selectedCategory, isFromErrorFallback = false } = route.params ?? {};
  const { close: closeFlow } = useOwnScreen();
  // The review step gets this when the flow came from the error screen and a callback was given;
  // otherwise it gets undefined.
  const handBack = () => {
    closeFlow();
    setTimeout(() => onSubmitBug?.(), HAND_BACK_DELAY_MS);
  };

  return (
    <CreateRequestProvider
      category={selectedCategory || undefined}
      isFromErrorFallback={isFromErrorFallback}
      closeFlow={closeFlow}
    >
      <Steps.Navigator screenOptions={{ contentStyle: { backgroundColor: Colors.background } }}>
        <Steps.Group
          screenOptions={{
            animation: "none",
            // The bar's position comes from the route name: `CreateRequestDescription` loses its
            // prefix and gives index 1 of 3 stages.
            header: (step) => (
              <FeedbackProgressHeader
                stageStatus={stageStatusOf(step.route.name)}
                navigation={step.navigation}
              />
            ),
          }}
        >
          <Steps.Screen name="CreateRequestBasicInfo" component={BasicInfoStep} />
          <Steps.Screen name="CreateRequestDescription" component={DescriptionStep} />
          <Steps.Screen name="CreateRequestReviewSubmit">
            {(step) => (
              <ReviewSubmitStep
                navigation={step.navigation}
                onSubmitBug={isFromErrorFallback && onSubmitBug ? handBack : undefined}
              />
            )}
          </Steps.Screen>
        </Steps.Group>
        <Steps.Screen
          name="FeedbackAssetScreen"
          component={FeedbackAssetScreen}
          options={{ presentation: "modal", headerShown: false }}
        />
      </Steps.Navigator>
    </CreateRequestProvider>
  );
}
