// What the measurements beside the journeys share. They are no part of the tests, and want a machine that does nothing
// else. RUNS says how often each is taken; with PROFILES, a folder, they also leave profiles of the page's script there.
import assert from "node:assert/strict";
import { mkdir, writeFile } from "node:fs/promises";
import { test } from "node:test";
import type { CDPSession } from "playwright-core";
import { journey, type Journey } from "./browser";

const RUNS = Number(process.env.RUNS ?? 5);

export type Figures = Record<string, number>;
/** The medians of the figures with such a name must stay under a value. */
type Limit = { of: RegExp; under: number };

export const median = (values: number[]) => values.toSorted((one, other) => one - other)[values.length >> 1]!;

/** The browser's developer tools open the profile. Taking one costs time: its run's figures count for nothing. */
export async function profiled<Outcome>(session: CDPSession, name: string, step: () => Promise<Outcome>) {
  const folder = process.env.PROFILES;
  if (!folder) return step();
  await session.send("Profiler.enable");
  await session.send("Profiler.start");
  const outcome = await step();
  const { profile } = await session.send("Profiler.stop");
  await mkdir(folder, { recursive: true });
  await writeFile(`${folder}/${name.replace(/\W+/g, "-")}.cpuprofile`, JSON.stringify(profile));
  return outcome;
}

const rounded = (value: number) => Number(value.toFixed(Math.abs(value) < 10 ? 1 : 0));

/** Takes the figures several times, each on a fresh device, prints their medians and holds them to the limits. */
export function measure(name: string, limits: Limit[], take: (journey: Journey) => Promise<Figures>) {
  const runs: Figures[] = [];
  for (let run = 1; run <= RUNS; run++)
    journey(`${name}, run ${run}`, async (walk) => void runs.push(await take(walk)));

  test(`${name}: within the limits`, () => {
    const rows = Object.keys(runs[0]!).map((figure) => {
      const values = runs.map((run) => rounded(run[figure]!));
      return [figure, { median: median(values), runs: values.join(" ") }] as const;
    });
    console.table(Object.fromEntries(rows));
    const missed = limits.flatMap(({ of, under }) => {
      const limited = rows.filter(([figure]) => of.test(figure));
      assert.ok(limited.length, `No figure is named ${of}`);
      return limited.filter(([, row]) => row.median >= under).map(([figure]) => figure);
    });
    assert.deepEqual(missed, []);
  });
}
