/*
 * Settles once, at load, whether the phone's adapter or the local pages serve the chat. The
 * adapter loads asynchronously, so each call is wrapped in a function that receives the chat.
 */
import { phoneAdapters } from "../phoneAdapters";
import { localLiveChat } from "./localLiveChat";
import type { LiveChat } from "./types";

const real = phoneAdapters.liveChat;

export const liveChat: LiveChat = real
  ? {
      configure: (websiteId) => real.tell((chat) => chat.configure(websiteId)),
      reset: (userId) => real.tell((chat) => chat.reset(userId)),
      setSessionValue: (key, value) => real.tell((chat) => chat.setSessionValue(key, value)),
      showChat: (draft) => real.tell((chat) => chat.showChat(draft)),
      showHelpCentre: () => real.tell((chat) => chat.showHelpCentre()),
    }
  : localLiveChat;
