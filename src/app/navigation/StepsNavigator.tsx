import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { unbuiltScreen } from "./unbuiltScreen";

const Steps = createNativeStackNavigator();

const PreStepScreen = unbuiltScreen("Select Mode");
const StepTwo = unbuiltScreen("Step 1 of 2");
const ProjectCreationScreen = unbuiltScreen("New project");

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
