/*
 * Navigates to the roadmap survey, or straight to the feedback navigator without naming a screen.
 */
import { navigate } from "@/core/navigation";
import type { Door } from "../door";

const past = { projects: 0 };

export const doors: Door[] = [
  { name: "Roadmap survey", past, open: () => navigate("WhatsNextSurveyScreen") },
  { name: "New post without the board", open: () => navigate("FeedbackNavigator") },
];
