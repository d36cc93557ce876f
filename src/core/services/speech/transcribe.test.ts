/*
 * Checks `transcribe` along both of its routes. The first test leaves the key unset and talks to
 * the local backend; the second group sets a key and replaces `fetch`, so that the request can be
 * inspected and odd answers can be played back. `speechClient` reads the key at each call, which
 * is why replacing the property is enough and the module need not be loaded again.
 */
import { signInAnew } from "@test/account";
import { config } from "@/core/config";
import { transcribe } from "./transcribe";

beforeAll(signInAnew);

test("without a key the local backend answers a sample, and refuses what the service would", async () => {
  expect(await transcribe("c291bmQ=", "audio/aac")).toBe("Make it Scandinavian");
  await expect(transcribe("", "audio/aac")).rejects.toMatchObject({ response: { status: 400 } });
  await expect(transcribe("c291bmQ=", "audio/amr")).rejects.toMatchObject({ response: { status: 400 } });
});

describe("with a key", () => {
  const saying = (...texts: string[]) => ({
    candidates: [{ content: { parts: texts.map((text) => ({ text })) } }],
  });
  // Builds a new Response for each call, because a body can be read only once.
  const answerWith = (body: unknown) =>
    jest.spyOn(globalThis, "fetch").mockImplementation(async () => new Response(JSON.stringify(body)));

  beforeEach(() => {
    jest.replaceProperty(config.keys, "gemini", "the-key");
    jest.replaceProperty(config, "speechModel", "a-later-model");
  });
  afterEach(() => jest.restoreAllMocks());

  test("the key goes in a header, and the user's identity stays at home", async () => {
    const sent = answerWith(saying("Blue ", "walls"));
    expect(await transcribe("c291bmQ=", "audio/aac")).toBe("Blue walls");
    // Other requests may pass through the same `fetch`, so the one to the model is picked by its
    // address.
    const [address, request] = sent.mock.calls.find(([to]) => String(to).includes("models"))!;
    expect(address).toBe(
      "https://generativelanguage.googleapis.com/v1beta/models/a-later-model:generateContent",
    );
    // Compares the whole set of headers, so an added identity header would fail here.
    expect(request?.headers).toEqual({ "x-goog-api-key": "the-key", "Content-Type": "application/json" });
  });

  // In turn: two quotation marks that remain after trimming, a candidate without content, and an
  // answer without candidates that still reports its usage.
  test.each([saying('""\n'), { candidates: [{}] }, { usageMetadata: {} }])("%j is silence", async (body) => {
    answerWith(body);
    expect(await transcribe("c291bmQ=", "audio/aac")).toBe("");
  });

  // Neither body fits a form in `answerShape`, so it must not pass for silence.
  test.each([null, {}])("%j is a failure", async (body) => {
    answerWith(body);
    await expect(transcribe("c291bmQ=", "audio/aac")).rejects.toThrow();
  });
});
