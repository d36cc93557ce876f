// One HTTP client for each backend service, all made here. A call resolves for a 2xx answer of the shape that it
// expects, and rejects with an `HttpError` for every other outcome.
import { admits, isRecord, type Shape } from "./shape";
import { transmit } from "./transmit";

/** Generous, since some calls wait for a picture to be generated. */
const DEFAULT_TIMEOUT = 120_000;

export type RequestOptions = {
  /** Query parameters; those without a value are left out, a list repeats its key. */
  params?: Record<string, unknown>;
  headers?: Record<string, string>;
  /** Milliseconds without an answer or a further piece of the upload until the call is given up; else two minutes. */
  timeout?: number;
  /** What the caller reads of the answer. Without it anything but a web page will do. */
  expect?: Shape;
  signal?: AbortSignal;
};

export type CheckedOptions = RequestOptions & { expect: Shape };

/** A call that names the type of its answer must say what to check it by. */
type Call<More = unknown> = {
  <Data = unknown>(path: string, options: CheckedOptions & More): Promise<HttpResponse<Data>>;
  (path: string, options?: RequestOptions & More): Promise<HttpResponse<unknown>>;
};

type CallWithBody = {
  <Data = unknown>(path: string, body: unknown, options: CheckedOptions): Promise<HttpResponse<Data>>;
  (path: string, body?: unknown, options?: RequestOptions): Promise<HttpResponse<unknown>>;
};

export type HttpResponse<Data> = { status: number; headers: Headers; data: Data };

export class HttpError extends Error {
  override name = "HttpError";
  /** Absent when no answer came. */
  response?: HttpResponse<unknown>;
  code?: string;
  /** Crash reporting drops errors that carry this. */
  skipSentry?: boolean;

  constructor(
    message: string,
    details: { response?: HttpResponse<unknown>; code?: string; cause?: unknown } = {},
  ) {
    super(message, { cause: details.cause });
    this.response = details.response;
    this.code = details.code;
  }
}

/** What a service said when it refused a request: a claim about its body, which may be anything or missing. */
export const refusalBody = <Body>(error: unknown) =>
  error instanceof HttpError ? (error.response?.data as Body | undefined) : undefined;

type RequestHeaders = () => Promise<Record<string, string | undefined>>;

type ClientOptions = {
  /** Header sources, asked in this order for every request, each after the one before has answered. */
  headers?: RequestHeaders[];
  /** Keeps 401 answers out of crash reporting. */
  mark401?: boolean;
  /** For every call that names none of its own. */
  timeout?: number;
};

type Method = "GET" | "POST" | "PATCH" | "PUT" | "DELETE";

export function createClient(
  baseUrl: string,
  { headers: sources = [], mark401 = false, timeout }: ClientOptions = {},
) {
  async function request<Data>(method: Method, path: string, body: unknown, options: RequestOptions = {}) {
    const response = await withinLimit({ timeout, ...options }, async (signal, goOn) => {
      const headers = { ...(await gather(sources)), ...options.headers };
      return send({ method, address: addressOf(baseUrl, path, options.params), headers, body }, signal, goOn);
    }).finally(() => body instanceof FormData && leftovers.get(body)?.forEach((tidy) => tidy()));
    if (response.status >= 200 && response.status < 300) {
      if (isWebPage(response) || (options.expect && !admits(response.data, options.expect)))
        throw new HttpError("Something went wrong", { code: "ERR_BAD_ANSWER" });
      return response as HttpResponse<Data>;
    }

    const error = new HttpError(`Request failed with status code ${response.status}`, { response });
    if (mark401 && response.status === 401) error.skipSentry = true;
    throw error;
  }

  const withBody =
    (method: Method): CallWithBody =>
    <Data>(path: string, body?: unknown, options?: RequestOptions) =>
      request<Data>(method, path, body, options);
  const get: Call = <Data>(path: string, options?: RequestOptions) =>
    request<Data>("GET", path, undefined, options);
  const remove: Call<{ body?: unknown }> = <Data>(
    path: string,
    options?: RequestOptions & { body?: unknown },
  ) => request<Data>("DELETE", path, options?.body, options);

  // What a service answers is declared by its caller, beside the call.
  return {
    get,
    post: withBody("POST"),
    patch: withBody("PATCH"),
    put: withBody("PUT"),
    delete: remove,
  };
}

async function gather(sources: RequestHeaders[]) {
  const headers: Record<string, string> = {};
  for (const source of sources) {
    for (const [name, value] of Object.entries(await source()))
      if (value !== undefined) headers[name] = value;
  }
  return headers;
}

/** A network's login page answers in a service's place. The content type cannot tell: servers give it to bare text too. */
const isWebPage = ({ data, headers }: HttpResponse<unknown>) =>
  typeof data === "string" &&
  (headers.get("content-type")?.includes("html") ? /^\s*</ : /^\s*<(!doctype html|html)/i).test(data);

/** Joins with exactly one "/"; an empty path is the base itself. */
function addressOf(baseUrl: string, path: string, params: Record<string, unknown> = {}) {
  const address = path ? `${baseUrl.replace(/\/+$/, "")}/${path.replace(/^\/+/, "")}` : baseUrl;
  const query = new URLSearchParams();
  for (const [key, value] of Object.entries(params)) {
    for (const item of Array.isArray(value) ? value : [value]) {
      if (item !== undefined && item !== null) query.append(key, String(item));
    }
  }
  const text = query.toString();
  return text ? `${address}${address.includes("?") ? "&" : "?"}${text}` : address;
}

/**
 * Ends the wait for `task` at the time limit or the caller's signal, even where the task does not heed its own. What
 * still moves calls `goOn`, and has the whole limit before it again.
 */
export function withinLimit<Result>(
  { timeout = DEFAULT_TIMEOUT, signal }: Pick<RequestOptions, "timeout" | "signal">,
  task: (signal: AbortSignal, goOn: () => void) => Promise<Result>,
) {
  return new Promise<Result>((resolve, reject) => {
    const controller = new AbortController();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopWatching = () => {
      clearTimeout(timer);
      signal?.removeEventListener("abort", cancel);
    };
    const giveUp = (message: string, code: string) => {
      reject(new HttpError(message, { code }));
      controller.abort();
      stopWatching();
    };
    const cancel = () => giveUp("The request was cancelled", "ERR_CANCELED");
    const goOn = () => {
      clearTimeout(timer);
      timer = setTimeout(() => giveUp(`Nothing moved for ${timeout} ms`, "ECONNABORTED"), timeout);
    };
    if (signal?.aborted) return cancel();
    signal?.addEventListener("abort", cancel);
    goOn();
    task(controller.signal, goOn).finally(stopWatching).then(resolve, reject);
  });
}

const leftovers = new WeakMap<FormData, (() => void)[]>();

/** For what a form needs only until it was sent, or could not be. */
export const afterSending = (form: FormData, tidy: () => void) =>
  leftovers.set(form, [...(leftovers.get(form) ?? []), tidy]);

type Letter = { method: Method; address: string; headers: Record<string, string>; body: unknown };

async function send(
  { body, headers, ...letter }: Letter,
  signal: AbortSignal,
  goOn: () => void,
): Promise<HttpResponse<unknown>> {
  // The platform writes a form's content type itself: only it knows the boundary between the fields.
  const isForm = body instanceof FormData;
  const given = Object.keys(headers).find((name) => name.toLowerCase() === "content-type");
  if (isForm && given) delete headers[given];
  if (!isForm && body !== undefined && !given) headers["Content-Type"] = "application/json";

  try {
    // A call that was given up while it waited for its headers must not go out after all.
    if (signal.aborted) throw new Error("Given up");
    const isReady = isForm || typeof body === "string" || isFile(body);
    const sent = { ...letter, headers, body: isReady ? body : JSON.stringify(body) };
    const { text, ...answer } = await transmit(sent, signal, goOn);
    return { ...answer, data: readBody(text) };
  } catch (cause) {
    throw new HttpError("Network Error", { code: "ERR_NETWORK", cause });
  }
}

/** A phone's files are no blobs, but can be read like one. */
const isFile = (body: unknown): body is Blob => isRecord(body) && "arrayBuffer" in body;

function readBody(text: string): unknown {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return text;
  }
}
