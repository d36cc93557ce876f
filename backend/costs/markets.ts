// What things cost where: a currency for each country, and a price level that differs from town to town.
import { createHash } from "node:crypto";
import { getCitiesOfState, getCountries, getStatesOfCountry } from "@countrystatecity/countries";
import type { CostEstimate } from "@/core/api/costTypes";

export type Market = Pick<CostEstimate, "location" | "currency"> & {
  /** What a dollar's worth of goods, and of work, at home costs there. */
  goods: number;
  work: number;
};

const home = { country: "US", state: "California", city: "Sacramento" };
export const homeMarket: Market = { location: home, currency: "$", goods: 1, work: 1 };

type Prices = [sign: string, goods: number, work: number];

const byCurrency: Record<string, Prices> = {
  USD: ["$", 1, 0.95],
  EUR: ["€", 0.88, 0.72],
  GBP: ["£", 0.8, 0.62],
  CHF: ["CHF", 1.1, 1.35],
  CAD: ["CA$", 1.34, 1.15],
  AUD: ["A$", 1.55, 1.4],
  MXN: ["MX$", 14, 3.2],
  BRL: ["R$", 4.2, 1.1],
  JPY: ["¥", 135, 78],
  INR: ["₹", 42, 6],
  SEK: ["kr", 10.5, 9],
  PLN: ["zł", 3.1, 1.5],
};

/** Other countries are priced in dollars. */
const elsewhere: Prices = ["US$", 0.8, 0.4];

async function readStates() {
  const countries = await getCountries();
  const lists = await Promise.all(
    countries.map(async (country) =>
      (await getStatesOfCountry(country.iso2)).map(({ name, iso2 }) => ({
        name: name.trim(),
        iso2,
        country,
      })),
    ),
  );
  return lists.flat();
}

let allStates: ReturnType<typeof readStates> | undefined;

/** The text names no country, and several have a "Córdoba": one that holds the city is meant, the asker's own first. */
async function findPlace(text: string, region?: string) {
  const states = await (allStates ??= readStates());
  for (const state of [...states.filter(({ country }) => country.iso2 === region), ...states]) {
    if (text !== state.name && !text.endsWith(`, ${state.name}`)) continue;
    const city = text.slice(0, -state.name.length).replace(/, $/, "");
    const cities = await getCitiesOfState(state.country.iso2, state.iso2);
    if (city ? cities.some(({ name }) => name.trim() === city) : cities.length === 0) return { city, state };
  }
}

/** For "city, state", or a state alone. Undefined for a place that is not on the map. */
export async function marketOf(text: string, region?: string): Promise<Market | undefined> {
  if (text === `${home.city}, ${home.state}`) return homeMarket;
  const place = await findPlace(text, region);
  if (!place) return undefined;
  const { city, state } = place;
  const [currency, goods, work] = byCurrency[state.country.currency] ?? elsewhere;
  const dearness = createHash("sha1").update(text).digest().readUInt8() / 255 - 0.5;
  return {
    location: city
      ? { country: state.country.iso2, state: state.name, city }
      : `${text}, ${state.country.name}`,
    currency,
    goods: goods * (1 + dearness * 0.16),
    work: work * (1 + dearness * 0.4),
  };
}
