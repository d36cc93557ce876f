// In a browser the page's address is the link: "/feedback" stands for "plinthora://feedback", and parameters make it an
// attribution or sign-in link. Any link behind a "#" reaches the running app without a reload. A link is wiped from
// the address once it has been read, so that a reload does not open it again and its code stays out of the history.
import { type IncomingLinks, scheme } from "./types";

function linkInAddress() {
  const { hash, pathname, search, href } = location;
  if (hash.includes("://")) return hash.slice(1);
  if (search.includes("=")) return href;
  return pathname === "/" ? undefined : scheme + pathname.slice(1);
}

function takeLink() {
  const link = linkInAddress();
  if (link) history.replaceState(history.state, "", "/");
  return link;
}

let startLink: Promise<string | undefined> | undefined;
const listeners = new Set<(url: string) => void>();

addEventListener("hashchange", () => {
  const link = takeLink();
  if (link) incomingLinks.receive(link);
});

export const incomingLinks: IncomingLinks = {
  ownAddress: location.origin,
  startLink: () => (startLink ??= Promise.resolve(takeLink())),
  receive: (url) => listeners.forEach((onLink) => onLink(url)),
  subscribe: (onLink) => {
    listeners.add(onLink);
    return () => void listeners.delete(onLink);
  },
};
