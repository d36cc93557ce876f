import { Linking } from "react-native";
import { updates } from "@/core/services/updates";
import { currentLaunch } from "./launch";
import { type IncomingLinks, scheme } from "./types";

const listeners = new Set<(url: string, isFromApp?: boolean) => void>();

export const incomingLinks: IncomingLinks = {
  ownAddress: scheme,
  async startLink() {
    // An update starts the scripts anew, but not the activity: that still has the last link, which was followed before.
    if (updates.hasRestarted && currentLaunch() === 1) return undefined;
    return (await Linking.getInitialURL().catch(() => null)) ?? undefined;
  },
  receive: (url) => listeners.forEach((onLink) => onLink(url, true)),
  subscribe: (onLink) => {
    listeners.add(onLink);
    const subscription = Linking.addEventListener("url", ({ url }) => onLink(url));
    return () => {
      listeners.delete(onLink);
      subscription.remove();
    };
  },
};
