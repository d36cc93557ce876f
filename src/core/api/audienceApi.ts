import { auth } from "@/core/services/auth/auth";
import { audienceService } from "./clients";

/** Tells the audience service who the current user says they are. Without a user it sends nothing. */
export async function updateOnboardingAudience(onboardingAudience: string) {
  const userId = auth.currentUser()?.uid;
  if (userId) await audienceService.post("/update-user", { userId, onboardingAudience });
}
