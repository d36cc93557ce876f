/*
 * Fills an account with a made-up chat by alternating stock questions with the assistant's real
 * advice, stored under past times through the same `addMessage` that live messages use.
 */
import { randomUUID } from "node:crypto";
import { adviceMessage } from "./assistant";
import { addMessage } from "./chats";

const MINUTE = 60_000;

const questions = [
  "Which colors should I prefer?",
  "How do I get better lighting?",
  "Any tips for a small room?",
  "Where should my budget go?",
  "What about the floor?",
];

/** Adds one chat of that many messages, which ended an hour ago. */
export function seedChat(uid: string, length: number) {
  const chatId = randomUUID();
  for (let place = 0; place < length; place++) {
    // Question and answer share a turn: places 2 and 3 are both turn 1, so the answer fits the
    // question before it.
    const turn = Math.floor(place / 2);
    const question = questions[turn % questions.length]!;
    // With a length of 4 the messages lie 64, 63, 62 and 61 minutes back, oldest first.
    const at = Date.now() - (60 + length - place) * MINUTE;
    if (place % 2) addMessage(uid, chatId, "assistant", adviceMessage(question, turn), at);
    else addMessage(uid, chatId, "user", { type: "normal", content: question }, at);
  }
}
