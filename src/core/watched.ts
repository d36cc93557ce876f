// Values that live outside the components and are drawn by them: a component calls `useWatched`, anybody may change them.
import { useSyncExternalStore } from "react";

export function createWatched<Value>(first: Value) {
  let value = first;
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set(next: Value) {
      value = next;
      listeners.forEach((listener) => listener());
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

type Watched<Value> = Pick<ReturnType<typeof createWatched<Value>>, "get" | "subscribe">;

export const useWatched = <Value>({ get, subscribe }: Watched<Value>) => useSyncExternalStore(subscribe, get);

export function createWatchedList<Item extends { id: string }>() {
  const { get, set, subscribe } = createWatched<readonly Item[]>([]);
  return {
    get,
    subscribe,
    /** In the place of the one with its id, if there is one. */
    put(item: Item) {
      const isThere = get().some(({ id }) => id === item.id);
      set(isThere ? get().map((other) => (other.id === item.id ? item : other)) : [...get(), item]);
    },
    remove(id: string) {
      if (get().some((item) => item.id === id)) set(get().filter((item) => item.id !== id));
    },
  };
}
