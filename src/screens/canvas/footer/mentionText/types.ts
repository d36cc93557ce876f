import type { TextInputHandle, TextInputProps } from "@/components/fields/TextInput";

/** What makes a text field show a prompt, its mentions marked where the platform can. */
export type MentionText = (prompt: string) => Pick<TextInputProps, "value" | "children">;

export type PlaceCursor = (field: TextInputHandle, at: number) => void;
