import type { Material } from "@/core/api/projectTypes";
import { useDraft } from "@/core/useDraft";

/** A prompt, with the material that it mentions. */
export type PromptDraft = { prompt: string; material?: Material };

export const noPrompt: PromptDraft = { prompt: "" };

/** What was typed for a project and not sent. */
export const usePromptDraft = (projectId: string | undefined) =>
  useDraft(`prompt for ${projectId}`, noPrompt);
