// One value that this device remembers across launches: its key, how it is written as text, and what no text means.
import { accountStore } from "@/core/accountData";
import { keyValueStore } from "./keyValueStore";

type Encoding<Value> = { read(text: string): Value; write(value: Value): string };

const json = { read: JSON.parse, write: JSON.stringify };
const presence: Encoding<boolean> = { read: () => true, write: () => "true" };

export type DeviceFlag<Value, Absent = Value> = {
  get(): Promise<Value | Absent>;
  set(value: Value): Promise<void>;
  remove(): Promise<void>;
};

function kindsIn(store: typeof keyValueStore) {
  const deviceFlag = <Value, Absent>(
    key: string,
    { read, write }: Encoding<Value>,
    absent: Absent,
  ): DeviceFlag<Value, Absent> => ({
    async get() {
      const text = await store.get(key);
      return text ? read(text) : absent;
    },
    set: (value) => store.set(key, write(value)),
    remove: () => store.remove(key),
  });

  return {
    /** "true" or "false". */
    flag: (key: string, absent = false) => deviceFlag<boolean, boolean>(key, json, absent),
    /** Only its presence counts: even a stored "false" is true. */
    mark: (key: string) => deviceFlag<boolean, boolean>(key, presence, false),
    count: (key: string) => deviceFlag<number, number>(key, json, 0),
    number: (key: string) => deviceFlag<number, null>(key, json, null),
    list: <Item>(key: string) => deviceFlag<Item[], Item[]>(key, json, []),
    /** Handed back as it was stored, an empty text included. */
    text: (key: string): DeviceFlag<string, null> => ({
      get: () => store.get(key),
      set: (value) => store.set(key, value),
      remove: () => store.remove(key),
    }),
  };
}

export const { flag, mark, count, number, list, text } = kindsIn(keyValueStore);

/** The same kinds, for a value that goes with the account: whatever a user typed, or would not show the next one. */
export const ofAccount = kindsIn(accountStore);

/** True the first time only. The answer does not wait for the device to remember it. */
export async function once<Value>(seen: DeviceFlag<Value, unknown>, value: Value) {
  if (await seen.get()) return false;
  seen.set(value).catch(() => undefined);
  return true;
}

let lastCount: Promise<void> = Promise.resolve();

/** Adds one. Counts run one after the other, so none is lost. */
export function increase(counter: DeviceFlag<number>) {
  const added = lastCount.then(async () => counter.set((await counter.get()) + 1));
  lastCount = added.catch(() => undefined);
  return added;
}

/** Whether more than `pause` ms have gone by since the stored time, which is then forgotten. */
export async function isRested(since: DeviceFlag<number, null>, pause: number) {
  const start = await since.get();
  if (start === null) return true;
  if (Date.now() - start <= pause) return false;
  await since.remove();
  return true;
}
