/**
 * One contract for both sides. Firestore's is its real SDK against an emulator in this process.
 *
 * @jest-environment node
 * @jest-environment-options {"customExportConditions": ["node", "require"]}
 */
import { FirestoreServer } from "@firestore-emulator/server";
import {
  collection,
  connectFirestoreEmulator,
  disableNetwork,
  doc,
  enableNetwork,
  runTransaction,
  terminate,
} from "firebase/firestore";
import { once } from "node:events";
import { type AddressInfo, createServer } from "node:net";
import { newTestAccount, type TestAccount } from "@backend/testAccount";
import { until } from "@test/account";
import { firestore, firestoreCollections } from "./firestoreCollections";
import { localCollections } from "./localCollections";
import type { LiveCollections } from "./types";

// The app's own settings, except for a Firebase project that exists only for the emulator.
jest.mock("@/core/config", () => ({
  config: {
    ...jest.requireActual("../../../../app.config").extra,
    firebase: { apiKey: "test", projectId: "test" },
  },
}));
// Reads the token at each request, so it follows the account that `beforeEach` makes. Jest lets a
// mock's factory use an outer variable only if its name begins with "mock".
jest.mock("@/core/api/requestHeaders", () => ({
  identityHeaders: async () => ({ Authorization: `Bearer ${mockAccount.session.idToken}` }),
}));
jest.mock("@/core/services/auth/auth", () => ({}));

let mockAccount: TestAccount;
const emulator = new FirestoreServer();

/**
 * Port 0 makes the system pick a free one. The probe is closed before the number is returned, so
 * that the emulator can bind it.
 */
async function freePort() {
  const probe = createServer().listen(0);
  await once(probe, "listening");
  const { port } = probe.address() as AddressInfo;
  await once(probe.close(), "close");
  return port;
}

beforeAll(async () => {
  const port = await freePort();
  await emulator.start(port);
  // Has to come before the first query: the SDK refuses another host once it is at work.
  connectFirestoreEmulator(firestore, "127.0.0.1", port);
});

afterAll(async () => {
  await terminate(firestore);
  emulator.stop();
});

const stops: (() => void)[] = [];
beforeEach(async () => void (mockAccount = await newTestAccount()));
afterEach(async () => {
  // `splice` empties the list as it hands it over, so no later test ends these again.
  stops.splice(0).forEach((stop) => stop());
  // The emulator hears only the first query of a connection: each test has one query, on a connection of its own.
  await disableNetwork(firestore);
  await enableNetwork(firestore);
});

/**
 * The default is evaluated at each call and so gives the current test's account; another account
 * can be passed to get a path that is not its own.
 */
const pathOf = (chat: string, { session } = mockAccount) =>
  `users/${session.account.uid}/chat/${chat}/messages`;

/**
 * Records all snapshots and errors in the order of arrival. `holds` looks at the latest snapshot
 * alone, and before the first one it matches no count, not even 0.
 */
function watch(side: LiveCollections, path: string) {
  const snapshots: unknown[][] = [];
  const errors: unknown[] = [];
  const stop = side.subscribe(
    { path, orderBy: "timestamp" },
    { onSnapshot: (documents) => snapshots.push(documents), onError: (error) => errors.push(error) },
  );
  stops.push(stop);
  return {
    snapshots,
    errors,
    stop,
    holds: (count: number) => until(() => snapshots.at(-1)?.length === count),
  };
}

const addLocally = (path: string, document: object) =>
  mockAccount.post(`control/documents?path=${path}`, document);
/**
 * Unlike a plain write, a transaction is not applied to the local cache first, so the listener
 * hears of the document from the server.
 */
const addToFirestore = (path: string, document: object) =>
  runTransaction(firestore, async (change) => void change.set(doc(collection(firestore, path)), document));

const first = { timestamp: "2026-01-01T10:00:00.000Z", payload: { images: ["a"], aspectRatio: 1.5 } };
const second = { timestamp: "2026-01-01T11:00:00.000Z" };

describe.each([
  ["the local backend", localCollections, addLocally],
  ["Firestore", firestoreCollections, addToFirestore],
])("%s", (_, side, add) => {
  test("gives the whole collection in order, at first and after each change", async () => {
    const seen = watch(side, pathOf("one"));
    await seen.holds(0);
    // The later document goes in first, so the final order can only come from sorting by
    // timestamp, not from arrival.
    await add(pathOf("one"), second);
    await seen.holds(1);
    // A change in another chat must bring no snapshot here: three are expected in the end, not
    // four.
    await add(pathOf("two"), second);
    await add(pathOf("one"), first);
    await seen.holds(2);
    expect(seen.snapshots).toEqual([[], [second], [first, second]]);
  });

  test("delivers nothing after its end, even when it ends at once", async () => {
    // `brief` ends before its first answer and `ended` after the empty one. `witness` stays on, to
    // show when the change has been delivered and the other two can be checked.
    const [witness, ended, brief] = [
      watch(side, pathOf("one")),
      watch(side, pathOf("one")),
      watch(side, pathOf("one")),
    ];
    brief.stop();
    await ended.holds(0);
    ended.stop();
    await add(pathOf("one"), first);
    await witness.holds(1);
    expect([brief.snapshots, ended.snapshots, ended.errors]).toEqual([[], [[]], []]);
  });
});

test("the local backend lets nobody read another's chat", async () => {
  // The path belongs to a second account while the requests carry the first one's token. The 403
  // counts as a refusal, so it is reported once and not retried.
  const seen = watch(localCollections, pathOf("one", await newTestAccount()));
  await until(() => seen.errors.length > 0);
  expect(seen).toMatchObject({ snapshots: [], errors: [{ response: { status: 403 } }] });
});

test.each(["lost-connection", "web-page"])("the local side goes on after a %s", async (kind) => {
  await addLocally(pathOf("one"), first);
  // Set before the subscription starts, so that its requests meet the fault. Neither kind may
  // count as a refusal: `follow` has to pause and ask again without calling `onError`.
  await mockAccount.post("control/faults", { path: "listen", kind });
  const seen = watch(localCollections, pathOf("one"));
  await seen.holds(1);
  expect(seen.errors).toEqual([]);
});
