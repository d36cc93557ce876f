// Flags that are set from outside without a new version of the app. Every value is text. What was fetched counts
// only once it has been activated, and stays active across launches.
import { createClient } from "@/core/api/createClient";
import { config } from "@/core/config";
import { keyValueStore } from "@/core/device/keyValueStore";
import { phoneAdapters } from "../phoneAdapters";
import type { RemoteConfigService } from "./types";

type Answer = { values: Record<string, string>; fetchedAt: number };

const storageKey = "remoteConfigAnswer";
const client = createClient(`${config.localBackend}/remote-config`);

async function lastAnswer(): Promise<Answer | undefined> {
  const text = await keyValueStore.get(storageKey);
  return text ? (JSON.parse(text) as Answer) : undefined;
}

const local: RemoteConfigService = {
  fetch: async ({ minimumFetchInterval, fetchTimeout }) => {
    const last = await lastAnswer();
    if (last && Date.now() - last.fetchedAt < minimumFetchInterval) return;
    const { data } = await client.get<Pick<Answer, "values">>("values", {
      timeout: fetchTimeout,
      expect: { values: "record" },
    });
    await keyValueStore.set(storageKey, JSON.stringify({ values: data.values, fetchedAt: Date.now() }));
  },
  activate: async () => (await lastAnswer())?.values ?? {},
};

const real = phoneAdapters.remoteConfig;

export const remoteConfig: RemoteConfigService = real
  ? {
      fetch: async (settings) => (await real.get()).fetch(settings),
      activate: async () => (await real.get()).activate(),
    }
  : local;
