// The part of Gemini's `generateContent` that a transcription uses.

export type SpeechPart = { text?: string; inlineData?: { data: string; mimeType: string } };

export type SpeechRequest = {
  contents: { role: "user"; parts: SpeechPart[] }[];
  generationConfig: { temperature: number };
};

export type SpeechAnswer = { candidates?: { content?: { role?: string; parts?: SpeechPart[] } }[] };
