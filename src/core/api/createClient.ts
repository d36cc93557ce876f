// One HTTP client for each backend service, all made here. A call resolves for a 2xx answer of the shape that it
// expects, and rejects with an `HttpError` for every other outcome.
import { fits, type Shape } from "./shape";

/** Generous, since some calls wait for a picture to be generated. */
const DEFAULT_TIMEOUT = 120_000;

export type RequestOptions = {
  /** Query parameters; those without a value are left out, a list repeats its key. */
  params?: Record<string, unknown>;
  headers?: Record<string, string>;
  /** Milliseconds until the call is given up; two minutes when left out. */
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
    const response = await withinLimit({ timeout, ...options }, async (signal) => {
      const headers = { ...(await gather(sources)), ...options.headers };
      return send(addressOf(baseUrl, path, options.params), method, headers, body, signal);
    });
    if (response.status >= 200 && response.status < 300) {
      if (isWebPage(response) || (options.expect && !fits(response.data, options.expect)))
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
    baseUrl,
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

/** Ends the wait for `task` at the time limit or the caller's signal, even where the task does not heed its own. */
export function withinLimit<Result>(
  { timeout = DEFAULT_TIMEOUT, signal }: Pick<RequestOptions, "timeout" | "signal">,
  task: (signal: AbortSignal) => Promise<Result>,
) {
  return new Promise<Result>((resolve, reject) => {
    const controller = new AbortController();
    const giveUp = (message: string, code: string) => {
      reject(new HttpError(message, { code }));
      controller.abort();
      stopWatching();
    };
    const cancel = () => giveUp("The request was cancelled", "ERR_CANCELED");
    const timer = setTimeout(() => giveUp(`No answer within ${timeout} ms`, "ECONNABORTED"), timeout);
    const stopWatching = () => {
      clearTimeout(timer);
      signal?.removeEventListener("abort", cancel);
    };
    if (signal?.aborted) return cancel();
    signal?.addEventListener("abort", cancel);
    task(controller.signal).finally(stopWatching).then(resolve, reject);
  });
}

async function send(
  address: string,
  method: Method,
  headers: Record<string, string>,
  body: unknown,
  signal: AbortSignal,
): Promise<HttpResponse<unknown>> {
  // The platform writes a form's content type itself: only it knows the boundary between the fields.
  const isForm = body instanceof FormData;
  const given = Object.keys(headers).find((name) => name.toLowerCase() === "content-type");
  if (isForm && given) delete headers[given];
  if (!isForm && body !== undefined && !given) headers["Content-Type"] = "application/json";

  try {
    // A call that was given up while it waited for its headers must not go out after all.
    if (signal.aborted) throw new Error("Given up");
    const answer = await fetch(address, {
      method,
      headers,
      body: isForm || typeof body === "string" || body instanceof Blob ? body : JSON.stringify(body),
      signal,
    });
    // Still under the time limit: a connection can stall or break in the middle of the body.
    return { status: answer.status, headers: answer.headers, data: await readBody(answer) };
  } catch (cause) {
    throw new HttpError("Network Error", { code: "ERR_NETWORK", cause });
  }
}

async function readBody(answer: Response): Promise<unknown> {
  const text = await answer.text();
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return text;
  }
}
