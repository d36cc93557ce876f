import * as Crisp from "crisp-sdk-react-native";
import { text } from "@/core/device/deviceFlag";
import type { LiveChat } from "./types";

/** The SDK keeps one conversation on the device. It is to outlive a restart, but not to pass to another account. */
const storedOwner = text("liveChatOwner");

export async function createCrisp(): Promise<LiveChat> {
  let owner = await storedOwner.get().catch(() => undefined);
  return {
    configure: Crisp.configure,
    reset(userId = "") {
      if (userId && userId === owner) return;
      Crisp.resetSession();
      owner = userId;
      return storedOwner.set(userId);
    },
    setSessionValue: Crisp.setSessionString,
    showChat(draft) {
      // Its message field cannot be filled in, so the team reads this beside the conversation.
      if (draft) Crisp.setSessionString("topic", draft);
      Crisp.show();
    },
    showHelpCentre: Crisp.searchHelpdesk,
  };
}
