/*
 * Offers one door, which navigates to the forum without past projects.
 */
import { navigate } from "@/core/navigation";
import type { Door } from "../door";

export const doors: Door[] = [{ name: "Forum", past: { projects: 0 }, open: () => navigate("Forum") }];
