import { QueryClient } from "@tanstack/react-query";

/**
 * The one cache of server data. Each query's owner sets its key and its times. Offline, a request fails as any other
 * does: left to itself the library would hold it back without a word, and send it long after the user has gone on.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { networkMode: "always", refetchOnReconnect: true },
    mutations: { networkMode: "always" },
  },
});
