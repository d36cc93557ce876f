/*
 * Draws the progress through a survey as a row of bars that a screen reader meets as one image
 * with a label.
 */
import { View } from "react-native";
import { Row } from "@/components/layout/Row";

const bar = { width: 22, height: 3.5, borderRadius: 5 };

/** One bar for each question, lit up to the current one. */
export function StepsIndicator({ stepsNumber, currentStep }: { stepsNumber: number; currentStep: number }) {
  if (stepsNumber === 0) return null;
  // `currentStep` counts from 1 and the index from 0: at step 2 of 5, bars 0 and 1 are red and
  // three stay grey.
  return (
    <Row role="img" aria-label={`Question ${currentStep} of ${stepsNumber}`} gap={6} justify="center">
      {Array.from({ length: stepsNumber }, (_, index) => (
        <View key={index} style={[bar, { backgroundColor: index < currentStep ? "red" : "lightgrey" }]} />
      ))}
    </Row>
  );
}
