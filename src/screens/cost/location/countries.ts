// Megabytes of names: reach this module through `import()` only.
import places from "@/assets/places/places.json";

export type StateRow = [isoCode: string, name: string, cities: string];
export type CountryRow = [isoCode: string, name: string, states: StateRow[]];

export const countries = places as CountryRow[];
