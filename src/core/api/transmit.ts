// Every request to a service goes out here. XMLHttpRequest is the one way to send that tells, in a browser and on a phone,
// how an upload gets on.

type Transmission = {
  method: string;
  address: string;
  headers: Record<string, string>;
  body: FormData | Blob | string | undefined;
};

/** Resolves with any answer, a refusal too. `onSent` is called as long as more of the body leaves. */
export const transmit = (
  { method, address, headers, body }: Transmission,
  signal: AbortSignal,
  onSent: () => void,
) =>
  new Promise<{ status: number; headers: Headers; text: string }>((resolve, reject) => {
    const request = new XMLHttpRequest();
    const stop = () => request.abort();
    const fail = () => {
      signal.removeEventListener("abort", stop);
      reject(new Error("The request got no answer"));
    };
    request.addEventListener("load", () => {
      signal.removeEventListener("abort", stop);
      const { status, responseText: text } = request;
      resolve({ status, headers: headersOf(request), text });
    });
    for (const end of ["error", "abort", "timeout"]) request.addEventListener(end, fail);
    // A browser asks the service for leave first when somebody listens to an upload.
    if (body !== undefined) request.upload.addEventListener("progress", onSent);
    signal.addEventListener("abort", stop);

    request.open(method, address);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    // A phone's file stays where it is: the request reads it from there.
    request.send(typeof body === "object" && "uri" in body ? ({ uri: body.uri } as unknown as Blob) : body);
  });

const headersOf = (request: XMLHttpRequest) =>
  new Headers(
    request
      .getAllResponseHeaders()
      .split("\r\n")
      .filter(Boolean)
      .map((line): [string, string] => {
        const end = line.indexOf(":");
        return [line.slice(0, end), line.slice(end + 1).trim()];
      }),
  );
