// Stands for the speech service. It does not listen: every recording "says" the next of a few sample instructions.
import { Hono } from "hono";
import type { SpeechAnswer, SpeechRequest } from "@/core/services/speech/wire";
import { readJson, refuse, signedIn, type BackendEnv } from "../http";
import { byAccount } from "../stores/accountDeletion";

export const speechRoutes = new Hono<BackendEnv>();

const samples = [
  "Make it Scandinavian",
  "Give the room an industrial look",
  "Try Japandi with warm wood",
  "Make it Art Deco",
];
/** The service's own list, and what a browser records. */
const takenTypes = /^audio\/(aac|aiff|flac|mp3|ogg|wav|webm)$/;
const recordingsHeard = byAccount<number>();

speechRoutes.post("/v1beta/models/:call{[^/]+:generateContent}", async (c) => {
  const { uid } = signedIn(c);
  const { contents } = await readJson<SpeechRequest>(c);
  const parts = contents?.[0]?.parts;
  const recording = Array.isArray(parts) && parts.find((part) => part?.inlineData?.data)?.inlineData;
  if (!recording) return refuse(400, "The recording is empty");
  if (!takenTypes.test(recording.mimeType)) return refuse(400, "Unsupported MIME type");
  const heard = recordingsHeard.get(uid) ?? 0;
  recordingsHeard.set(uid, heard + 1);
  const text = samples[heard % samples.length];
  return c.json<SpeechAnswer>({ candidates: [{ content: { role: "model", parts: [{ text }] } }] });
});
