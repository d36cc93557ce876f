/*
 * Draws a question's options and keeps the chosen value in its own state, so the choice is gone
 * once the form unmounts.
 */
import { useState } from "react";
import type { OnboardingOption } from "../../onboardingConfig";
import { SelectForm } from "./SelectForm";

/** The form for a question; only "single-select" has one. */
export function FormRenderer({ screenData }: { screenData: { type: string; options: OnboardingOption[] } }) {
  const [chosen, setChosen] = useState<string>();
  if (screenData.type !== "single-select") return null;
  return <SelectForm options={screenData.options} selectedOption={chosen} setSelectedOption={setChosen} />;
}
