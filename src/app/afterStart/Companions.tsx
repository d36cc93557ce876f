import { KnockInAppNotifications } from "@/screens/notifications/KnockInAppNotifications";
import { YearInRecapModal } from "@/screens/recap/YearInRecapModal";
import { KnockPushHandler } from "./KnockPushHandler";

export const Companions = () => (
  <>
    <KnockInAppNotifications />
    <KnockPushHandler />
    <YearInRecapModal />
  </>
);
