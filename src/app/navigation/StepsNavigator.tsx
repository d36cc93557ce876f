import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { lazyScreen } from "./lazyScreen";

const Steps = createNativeStackNavigator();

const PreStepScreen = lazyScreen(() => import("@/screens/creation/steps/PreStepScreen"), "PreStepScreen");
const StepTwo = lazyScreen(() => import("@/screens/creation/steps/StepTwo"), "StepTwo");
const ProjectCreationScreen = lazyScreen(
  () => import("@/screens/creation/form/ProjectCreationScreen"),
  "ProjectCreationScreen",
);

/** The steps between a photo and its project. */
export function StepsNavigator() {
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
