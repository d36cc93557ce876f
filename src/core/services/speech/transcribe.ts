// Turns a recording into the words that were spoken. With a key it asks Gemini; without one the same request goes to
// the local backend.
import { createClient } from "@/core/api/createClient";
import { identityHeaders } from "@/core/api/requestHeaders";
import { oneOf, optional } from "@/core/api/shape";
import { config } from "@/core/config";
import type { SpeechAnswer, SpeechRequest } from "./wire";

/** Word for word as it was tried on the model, misspellings included. */
const instruction = [
  "Enforced: Ignore statics and noise.",
  "Dont trasibe anything if you dont hear any words.",
  'Return "" if you dont hear any words.',
  "You are transcribing a voice command for a mobile app.",
  "Only return the user's spoken words as clear text.",
  "Ignore any background noise, sound effects, or non-speech content.",
  "Remove all filler words such as 'um', 'uh', 'hmm', 'huh', and similar non-words from the transcript.",
  "Do not describe the audio, just return the intended command or message.",
  "The transcript should be in English.",
].join(" ");

const TIME_LIMIT = 60_000;

/** The key never stands in an address, which logs keep; the user's identity never goes to the outside service. */
function speechClient() {
  const key = config.keys.gemini;
  return key
    ? createClient("https://generativelanguage.googleapis.com", {
        headers: [async () => ({ "x-goog-api-key": key })],
      })
    : createClient(`${config.localBackend}/speech`, { headers: [identityHeaders] });
}

const candidate = { content: optional({ parts: optional([{ text: optional("text") }]) }) };
/** An answer without candidates still says what was used or why nothing came. */
const answerShape = oneOf({ candidates: [candidate] }, { candidates: "nothing", usageMetadata: "record" });

/** Takes the recording's bytes as base64, and what they are. The empty text when nobody spoke. */
export async function transcribe(recording: string, mimeType: string) {
  const request: SpeechRequest = {
    contents: [
      {
        role: "user",
        parts: [{ text: instruction }, { inlineData: { data: recording, mimeType } }],
      },
    ],
    generationConfig: { temperature: 0.5 },
  };
  const { data } = await speechClient().post<SpeechAnswer>(
    `v1beta/models/${config.speechModel}:generateContent`,
    request,
    { expect: answerShape, timeout: TIME_LIMIT },
  );
  const words = (data.candidates?.[0]?.content?.parts ?? []).map(({ text }) => text ?? "").join("");
  // Told to return "" for silence, the model may answer with just those two signs.
  return words.trim() === '""' ? "" : words;
}
