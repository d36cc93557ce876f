import { Linking } from "react-native";
import { type IncomingLinks, scheme } from "./types";

export const incomingLinks: IncomingLinks = {
  ownAddress: scheme,
  startLink: async () => (await Linking.getInitialURL().catch(() => null)) ?? undefined,
  subscribe: (onLink) => {
    const subscription = Linking.addEventListener("url", ({ url }) => onLink(url));
    return () => subscription.remove();
  },
};
