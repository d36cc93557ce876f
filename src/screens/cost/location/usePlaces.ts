// The world's countries, states and cities, which load when they are first needed.
import { useQuery } from "@tanstack/react-query";
import type { CountryRow, StateRow } from "./countries";

/** A city's code is its name. */
export type Place = { isoCode: string; name: string };

/**
 * The import runs on the first call; later calls get the module already loaded.
 */
const loadPlaces = async () => (await import("./countries")).countries;

/**
 * Both kinds of row begin with code and name, so one function serves countries and states.
 */
const toPlace = ([isoCode, name]: CountryRow | StateRow): Place => ({ isoCode, name });

export function usePlaces(enabled: boolean, countryCode: string, stateCode: string) {
  // The fixed key lets all callers share one copy, and Infinity keeps it from being loaded again.
  // The data comes with the app, so "always" ignores the connection. Turning structuralSharing off
  // spares a deep comparison of a very large list.
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ["places"],
    queryFn: loadPlaces,
    enabled,
    staleTime: Infinity,
    retry: false,
    networkMode: "always",
    structuralSharing: false,
  });
  // Index 2 of a row holds what lies below it. An unknown or empty code ends in undefined and so
  // in an empty list.
  const states = data?.find(([code]) => code === countryCode)?.[2];
  // One string with "|" between the names. When it is empty the check below gives no cities, where
  // split would give one with an empty name.
  const cities = states?.find(([code]) => code === stateCode)?.[2];
  // Data wins over an error. A retry under way counts as loading again, so the failure notice
  // gives way to the spinner.
  return {
    status: data ? "ready" : isError && !isFetching ? "failed" : "loading",
    retry: () => void refetch(),
    country: data?.map(toPlace) ?? [],
    state: states?.map(toPlace) ?? [],
    city: cities ? cities.split("|").map((name): Place => ({ isoCode: name, name })) : [],
  };
}
