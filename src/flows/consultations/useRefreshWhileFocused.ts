import { useFocusEffect } from "@react-navigation/native";
import type { UseQueryResult } from "@tanstack/react-query";
import { useCallback } from "react";

const REFRESH_MS = 10_000;

/** Keeps a list of consultations current for as long as its screen is in front. A failure keeps the last answer. */
export function useRefreshWhileFocused(refetch: UseQueryResult["refetch"]) {
  useFocusEffect(
    useCallback(() => {
      // A request that is on its way, such as the query's first, is fresh enough.
      const refresh = () => void refetch({ cancelRefetch: false });
      refresh();
      const timer = setInterval(refresh, REFRESH_MS);
      return () => clearInterval(timer);
    }, [refetch]),
  );
}
