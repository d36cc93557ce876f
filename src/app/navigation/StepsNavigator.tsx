/*
 * Stacks three lazily loaded screens without headers, each sliding in from the right. It opens on
 * the first one listed unless the caller names another.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { lazyComponent } from "@/components/loaders/lazyComponent";

const Steps = createNativeStackNavigator();

const PreStepScreen = lazyComponent(() => import("@/screens/creation/steps/PreStepScreen"), "PreStepScreen");
const StepTwo = lazyComponent(() => import("@/screens/creation/steps/StepTwo"), "StepTwo");
const ProjectCreationScreen = lazyComponent(
  () => import("@/screens/creation/form/ProjectCreationScreen"),
  "ProjectCreationScreen",
);

/** The steps between a photo and its project. */
export function StepsNavigator() {
  // Route names and component names don't line up: the route `StepOne` shows the component
  // `StepTwo`, and the route `StepTwo` shows `ProjectCreationScreen`. Navigation goes by the route
  // name.
  return (
    <Steps.Navigator
      screenOptions={{
        headerShown: false,
        animation: "slide_from_right",
        contentStyle: { backgroundColor: "#FFFFFF" },
      }}
    >
      <Steps.Screen name="PreStepScreen" component={PreStepScreen} />
      <Steps.Screen name="StepOne" component={StepTwo} />
      <Steps.Screen name="StepTwo" component={ProjectCreationScreen} />
    </Steps.Navigator>
  );
}
