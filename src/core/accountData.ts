// What the app keeps for an account outside the store: values on the device, and the query cache. Both go when
// another account takes over, also between two runs of the app.
import { queryClient } from "./api/queryClient";
import { keyValueStore } from "./device/keyValueStore";
import { logger } from "./logger";
import { createWatched } from "./watched";

type Account = { id: string; isAnonymous: boolean };

/** Kept on the device, since the code that wrote a key need not be loaded when its owner leaves. */
type Holdings = { owner?: string; isGuest?: boolean; keys: string[] };

const holdingsKey = "accountHoldings";

const keep = (holdings: Holdings) => keyValueStore.set(holdingsKey, JSON.stringify(holdings));

async function readHoldings(): Promise<Holdings> {
  const text = await keyValueStore.get(holdingsKey);
  return text ? (JSON.parse(text) as Holdings) : { keys: [] };
}

let lastStep: Promise<unknown> = Promise.resolve();

/** One after the other, so that no read overtakes the clearing. */
function inTurn<Result>(step: () => Promise<Result>) {
  const result = lastStep.then(step);
  lastStep = result.catch(() => undefined);
  return result;
}

/** What somebody has typed and not sent is theirs, also under the account that they sign in to. */
export const draftsKey = "drafts";

/** As `keyValueStore`, for texts that go with the account. */
export const accountStore: typeof keyValueStore = {
  get: (key) => inTurn(() => keyValueStore.get(key)),
  set: (key, text) =>
    inTurn(async () => {
      const holdings = await readHoldings();
      if (!holdings.keys.includes(key)) await keep({ ...holdings, keys: [...holdings.keys, key] });
      await keyValueStore.set(key, text);
    }),
  remove: (key) => inTurn(() => keyValueStore.remove(key)),
};

/** Counts the accounts of this run, and who has used them. */
export const turns = createWatched({ account: 0, person: 0 });

/** A guest who signs in is still the same person, and so is whoever was there before there was an account. */
const isSamePerson = (wasGuest?: boolean, next?: Account) =>
  wasGuest === undefined || (wasGuest && next?.isAnonymous === false);

/** The session calls this for each account that becomes its own, and with none when one has left. */
export function handOverTo(next?: Account, previous?: Account) {
  const { account, person } = turns.get();
  turns.set({
    account: account + 1,
    person: isSamePerson(previous?.isAnonymous, next) ? person : person + 1,
  });
  // Also after the gap between two accounts, in which open screens asked in vain. They ask again; the rest is forgotten.
  if (account > 0) {
    queryClient.removeQueries({ type: "inactive" });
    void queryClient.resetQueries();
  }
  inTurn(async () => {
    const { owner, isGuest, keys } = await readHoldings();
    // A link that starts the app can sign in before the session has known the guest: only the device has then.
    const stays = (key: string) => next?.id === owner || (key === draftsKey && isSamePerson(isGuest, next));
    await Promise.all(keys.filter((key) => !stays(key)).map(keyValueStore.remove));
    await keep({ owner: next?.id, isGuest: next?.isAnonymous, keys: keys.filter(stays) });
  }).catch((error) => logger.error("Failed to clear the earlier account's values:", error));
}

/** For a step that follows an answer, such as a write to the cache: it does nothing once the account has changed. */
export function forThisAccount<Args extends unknown[]>(step: (...args: Args) => void) {
  const askedAt = turns.get().account;
  return (...args: Args) => {
    if (turns.get().account === askedAt) step(...args);
  };
}
