import { QueryClient } from "@tanstack/react-query";

/** The one cache of server data. Each query's owner sets its key and its times. */
export const queryClient = new QueryClient();
