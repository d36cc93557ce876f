/*
 * Lists the doors to the assistant's chat and to one tool, for an account without projects.
 */
import { navigate } from "@/core/navigation";
import type { Door } from "../door";

/**
 * The long chat spreads this and adds 200 messages.
 */
const past = { projects: 0 };

export const doors: Door[] = [
  { name: "New chat", past, open: () => navigate("DesignerGptScreen", { createNewChat: true }) },
  { name: "A long chat", past: { ...past, chatMessages: 200 }, open: () => navigate("DesignerGptScreen") },
  { name: "Create Space", past, open: ({ startTool }) => startTool("creative") },
];
