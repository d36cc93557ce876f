// Messages that the outside messaging service shows over the app. They are held back from the start until somebody
// is signed in. Without that service there are none.
import { phoneAdapters } from "../phoneAdapters";
import type { InAppMessages } from "./types";

export const inAppMessages: InAppMessages = {
  setSuppressed: (suppressed) =>
    phoneAdapters.inAppMessages?.tell((service) => service.setSuppressed(suppressed)),
};
