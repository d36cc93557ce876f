/*
 * Defines the wizard's steps in the order they are walked, each with a test of the draft that must
 * pass before going on. The designer comes first because the wizard drops the first entry when
 * there is one consultant.
 */
import type { ConsultationDraft } from "../data/submitDraft";

type WizardStep = {
  key: "designer" | "assets" | "space_info" | "final_review";
  label: string;
  isDone: (draft: ConsultationDraft) => boolean;
};

export const wizardSteps: WizardStep[] = [
  { key: "designer", label: "Designer", isDone: ({ consultantId }) => Boolean(consultantId) },
  { key: "assets", label: "Photos", isDone: ({ spacePhotos }) => spacePhotos.length > 0 },
  { key: "space_info", label: "Space Info", isDone: ({ description }) => description.trim() !== "" },
  { key: "final_review", label: "Final Review", isDone: () => true },
];
