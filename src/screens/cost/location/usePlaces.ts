// The world's countries, states and cities: megabytes of names, which load when they are first needed.
import { useQuery } from "@tanstack/react-query";

type StateRow = [isoCode: string, name: string, cities: string];
type CountryRow = [isoCode: string, name: string, states: StateRow[]];

/** A city's code is its name. */
export type Place = { isoCode: string; name: string };

const loadPlaces = async () => (await import("@/assets/places/places.json")).default as CountryRow[];

const toPlace = ([isoCode, name]: CountryRow | StateRow): Place => ({ isoCode, name });

export function usePlaces(enabled: boolean, countryCode: string, stateCode: string) {
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ["places"],
    queryFn: loadPlaces,
    enabled,
    staleTime: Infinity,
    retry: false,
    networkMode: "always",
    structuralSharing: false,
  });
  const states = data?.find(([code]) => code === countryCode)?.[2];
  const cities = states?.find(([code]) => code === stateCode)?.[2];
  return {
    status: data ? "ready" : isError && !isFetching ? "failed" : "loading",
    retry: () => void refetch(),
    country: data?.map(toPlace) ?? [],
    state: states?.map(toPlace) ?? [],
    city: cities ? cities.split("|").map((name): Place => ({ isoCode: name, name })) : [],
  };
}
