/*
 * Runs the ready-made clients and a few made on the spot against the backend at
 * `config.localBackend`, a throwaway server or a closed port, and checks what was sent and how
 * each call ends. Before the first test the store accessors are set and an account is signed in,
 * since the header sources draw on both. Header tests send a call through `service` and then read
 * the newest report back through `control`. The `state` object is shared, and what the first test
 * changes in it stays changed for those after it.
 */
import { createServer, type RequestListener } from "node:http";
import type { AddressInfo } from "node:net";
import { setStoreAccessors, type AppState } from "@/core/storeAccessors";
import { askForFault, signInAnew } from "@test/account";
import { config } from "@/core/config";
import { getAnalyticsInstanceId } from "@/core/services/analytics/analyticsInstanceId";
import { auth } from "@/core/services/auth/auth";
import { libraryService, service } from "./clients";
import { createClient, type HttpError } from "./createClient";
import { identityHeaders } from "./requestHeaders";

// Jest lifts this above the imports, so the clients already load with the fake id source.
jest.mock("@/core/services/analytics/analyticsInstanceId", () => ({
  getAnalyticsInstanceId: jest.fn(async () => "app-1"),
}));

type Report = { headers: Record<string, string> };

/**
 * The accessor hands out this same object each time, so a changed field is seen by the next
 * request.
 */
const state = {
  session: {
    remoteConfig: { enableDuziza: false },
    appMetadata: undefined as Record<string, boolean> | undefined,
  },
  workspace: { collection: undefined as { id: string } | undefined },
};

beforeAll(async () => {
  setStoreAccessors(
    () => state as unknown as AppState,
    () => undefined,
  );
  await signInAnew();
});

const control = createClient(`${config.localBackend}/control`, { headers: [identityHeaders] });

async function lastReport() {
  const { data } = await control.get<{ reports: Report[] }>("reports", { expect: { reports: "list" } });
  // Counts on the newest report being last, so call it right after the request in question; with
  // no reports it gives undefined.
  return data.reports.at(-1);
}

test("the main API is told who asks and in which circumstances, as they are when the request leaves", async () => {
  await service.post("analytics/clicks", { event: "before" });
  const before = (await lastReport())?.headers;
  expect(before).toMatchObject({
    "app-version": "1.0.0",
    "platform-os": "android",
    "enable-duziza": "false",
    "current-project-id": "",
    "firebase-instance-id": "app-1",
    "language-code": "en",
    "region-code": "US",
  });
  // `appMetadata` is still undefined here, and `gather` drops headers without a value instead of
  // sending them empty.
  expect(before).not.toHaveProperty("disable-bubbles");

  state.workspace.collection = { id: "project_1" };
  state.session.appMetadata = { disable_bubbles: false };
  // The leading slash makes no difference: `addressOf` strips it before joining.
  await service.post("/analytics/clicks", { event: "after" });
  expect((await lastReport())?.headers).toMatchObject({
    "current-project-id": "project_1",
    "disable-bubbles": "false",
  });
});

test("the backend knows the account by the request's token, and refuses a forged one", async () => {
  const token = await auth.getIdToken();
  // Headers given with the call are spread over the gathered ones, so this token replaces the
  // account's own.
  const asking = (sent: string) =>
    service.get("properties", { headers: { Authorization: `Bearer ${sent}` } });
  await expect(service.get("properties")).resolves.toMatchObject({ data: { projects: [] } });
  await expect(asking(`${token}x`)).rejects.toMatchObject({ response: { status: 401 } });
});

test("a missing analytics id does not keep a request back", async () => {
  // Only the next call rejects; later tests get "app-1" again.
  jest.mocked(getAnalyticsInstanceId).mockRejectedValueOnce(new Error("No analytics"));
  await service.post("analytics/clicks", { event: "anyway" });
  expect((await lastReport())?.headers).toMatchObject({ "firebase-instance-id": "" });
});

// The last column is undefined, not false, for a client without `mark401`: the field is then never
// set.
test.each([
  ["the main API", service, true],
  ["the library", libraryService, undefined],
])("a refused token reaches the caller of %s", async (_, client, skipSentry) => {
  await askForFault({ path: "/refused", status: 401, body: { message: "no" } });
  const refusal: HttpError = await client.get("refused").catch((error) => error);
  expect(refusal.response).toMatchObject({ status: 401, data: { message: "no" } });
  expect(refusal.skipSentry).toBe(skipSentry);
});

test("a call without an answer fails without a response", async () => {
  await expect(createClient("http://localhost:9").get("")).rejects.toMatchObject({
    code: "ERR_NETWORK",
    response: undefined,
  });
  await askForFault({ path: "/slow", delayMs: 2000 });
  await expect(service.get("slow", { timeout: 50 })).rejects.toMatchObject({ code: "ECONNABORTED" });
});

test("the time limit also ends the wait for a token", async () => {
  // This header source never settles, so `send` is never reached and only the timer in
  // `withinLimit` can end the call.
  const client = createClient(config.localBackend, { headers: [() => new Promise(() => undefined)] });
  await expect(client.get("", { timeout: 50 })).rejects.toMatchObject({ code: "ECONNABORTED" });
});

async function servedBy(answer: RequestListener) {
  const server = createServer(answer);
  // Port 0 lets the system pick a free port, which is known only once the server listens.
  await new Promise<void>((listening) => server.listen(0, listening));
  return {
    client: createClient(`http://localhost:${(server.address() as AddressInfo).port}`),
    close() {
      // `close` alone would wait for the connection that still hangs on the unfinished answer.
      server.closeAllConnections();
      server.close();
    },
  };
}

test("the time limit also ends an answer that stalls half way", async () => {
  const { client, close } = await servedBy((_, response) => void response.write('{"jobs":'));
  await expect(client.get("", { timeout: 300 })).rejects.toMatchObject({ code: "ECONNABORTED" });
  close();
});

test("an upload goes on for as long as it moves, and ends when it stands still", async () => {
  // Must come before the call, or `withinLimit` would set its timer on the real clock.
  jest.useFakeTimers();
  let request: XMLHttpRequest | undefined;
  const sending = jest.spyOn(XMLHttpRequest.prototype, "send").mockImplementation(function (
    this: XMLHttpRequest,
  ) {
    request = this;
  });
  const onEnd = jest.fn();
  createClient("http://localhost:9")
    .put("", new Blob(["photo"]), { timeout: 500 })
    .catch(onEnd);
  // Three waits of 400 ms make 1200 ms, well past the limit of 500, yet each progress event starts
  // the limit anew.
  for (let pieces = 0; pieces < 3; pieces++) {
    await jest.advanceTimersByTimeAsync(400);
    request!.upload.dispatchEvent(new Event("progress"));
  }
  expect(onEnd).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(500);
  expect(onEnd).toHaveBeenCalledWith(expect.objectContaining({ code: "ECONNABORTED" }));
  sending.mockRestore();
  jest.useRealTimers();
});

test.each([
  ["a web page", { kind: "web-page" }],
  ["null", { status: 200, body: null }],
  ["an empty record", { status: 200, body: {} }],
  ["a list with a hole", { status: 200, body: { projects: [null] } }],
] as const)("%s with status 200 is no answer", async (_, fault) => {
  await askForFault({ path: "/properties", ...fault });
  // A null in the list is not a record, so even `[null]` fails this shape.
  const asking = service.get("properties", { expect: { projects: ["record"] } });
  await expect(asking).rejects.toMatchObject({ code: "ERR_BAD_ANSWER" });
});
