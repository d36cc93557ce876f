import { withoutMentions } from "@/core/utils/mentions";
import type * as Types from "./types";

/** A browser's field has one style for all of its text. */
export const mentionText: Types.MentionText = (prompt) => ({ value: withoutMentions(prompt) });

export const placeCursor: Types.PlaceCursor = (field, at) =>
  (field as unknown as HTMLTextAreaElement).setSelectionRange(at, at);
