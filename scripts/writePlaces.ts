// Writes the names that the location picker offers. Run it after an update of its source: `npx tsx scripts/writePlaces.ts`.
import { writeFileSync } from "node:fs";
import { getCitiesOfState, getCountries, getStatesOfCountry } from "@countrystatecity/countries";

/** By character code, as `sort` orders texts. */
const byName = (one: { name: string }, other: { name: string }) =>
  one.name < other.name ? -1 : Number(one.name > other.name);

async function statesOf(countryCode: string) {
  const states = new Map<string, { code: string; cities: string[] }>();
  for (const { iso2, name } of (await getStatesOfCountry(countryCode)).sort(byName)) {
    const cities = (await getCitiesOfState(countryCode, iso2)).map((city) => city.name.trim());
    // A province and the region around it may bear one name, and nobody could tell their rows apart.
    const state = states.get(name.trim()) ?? { code: iso2, cities: [] };
    states.set(name.trim(), { ...state, cities: [...state.cities, ...cities] });
  }
  // One text for each state's cities: the app splits only the one that is chosen.
  return [...states].map(([name, { code, cities }]) => [code, name, [...new Set(cities)].sort().join("|")]);
}

async function writePlaces() {
  const lines = [];
  for (const { iso2, name } of await getCountries())
    lines.push(JSON.stringify([iso2, name, await statesOf(iso2)]));
  writeFileSync("src/assets/places/places.json", `[\n${lines.join(",\n")}\n]\n`);
}

void writePlaces();
