import { useNavigation } from "@react-navigation/native";
import type { NativeStackNavigationProp } from "@react-navigation/native-stack";

/** Inside the steps stack. "StepOne" shows the photo step, "StepTwo" the project form. */
type StepsNavigation = NativeStackNavigationProp<Record<"PreStepScreen" | "StepOne" | "StepTwo", undefined>>;

export const useStepsNavigation = () => useNavigation<StepsNavigation>();
