import { getIsInfoBannerDismissed } from "@/core/device/flags";
import { auth } from "@/core/services/auth/auth";
import { pause } from "@/core/utils/pause";

const HOUR = 3_600_000;

/** For a banner that is not for everyone: not dismissed, and the account is in its twelfth hour or older. */
export async function isBannerDue(version = 0) {
  if (await getIsInfoBannerDismissed(version).catch(() => true)) return false;
  await pause(1800);
  const createdAt = auth.currentUser()?.createdAt;
  if (!createdAt) return false;
  return Math.ceil(Math.abs(Date.now() - Date.parse(createdAt)) / HOUR) >= 12;
}
