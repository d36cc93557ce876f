/*
 * Checks `createSentry` against a mocked SDK: a report made before loading, a start that fails,
 * and the filter that events pass before they leave. Each case makes its own client and polls the
 * mocks' call counts, because the methods return before the SDK has loaded.
 */
import * as Sentry from "@sentry/react-native";
import { logger } from "@/core/logger";
import { until } from "@test/account";
import { createSentry } from "./sentry";

jest.mock("@sentry/react-native", () => ({
  init: jest.fn(),
  captureException: jest.fn(),
  reactNavigationIntegration: () => ({}),
}));
const sdk = jest.mocked(Sentry);
const create = () => createSentry("dsn", async () => Sentry);

beforeEach(() => jest.clearAllMocks());

test("an error from before the SDK has loaded is reported, and an SDK that cannot start troubles nobody", async () => {
  create().captureException("early");
  await until(() => sdk.captureException.mock.calls.length === 1);

  const logged = jest.spyOn(logger, "error").mockImplementation();
  // For one call only, so the cases below get an `init` that succeeds again.
  sdk.init.mockImplementationOnce(() => {
    throw new Error("Bad key");
  });
  create().captureException("lost");
  await until(() => logged.mock.calls.length === 1);
  // Still the one from "early": after a failed start the client is undefined, and "lost" is
  // dropped.
  expect(sdk.captureException).toHaveBeenCalledTimes(1);
});

test.each<[string, unknown, boolean]>([
  ["an error", new Error("Request failed with status code 500"), true],
  ["a refused token", Object.assign(new Error("401"), { skipSentry: true }), false],
  ["known noise", new Error("Require cycle: a -> b"), false],
  ["a thrown text that sounds like noise", "Require cycle", true],
])("%s leaves the device or not", async (_, originalException, isSent) => {
  create().start();
  await until(() => sdk.init.mock.calls.length === 1);
  const event = { type: undefined, exception: {}, request: { url: "https://a.app/?code=secret" } };
  // The mocked SDK never calls `beforeSend`, so the test does. `toEqual` ignores keys that are
  // undefined, such as the `extra` that this event lacks.
  expect(sdk.init.mock.calls[0]![0].beforeSend!(event, { originalException })).toEqual(
    isSent ? { exception: {}, request: { url: "https://a.app/" } } : null,
  );
});
