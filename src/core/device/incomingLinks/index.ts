import { Linking } from "react-native";
import { type IncomingLinks, scheme } from "./types";

const listeners = new Set<(url: string, isFromApp?: boolean) => void>();

export const incomingLinks: IncomingLinks = {
  ownAddress: scheme,
  startLink: async () => (await Linking.getInitialURL().catch(() => null)) ?? undefined,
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
