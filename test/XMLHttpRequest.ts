// A browser's XMLHttpRequest as far as the app uses it, on Node's network: jsdom's cannot send Node's forms and blobs.
const PIECE = 64 * 1024;

/** For `fetch`: a body that leaves bit by bit, each as soon as the other side has taken the last. */
export function inPieces(body: Blob, headers: Record<string, string>, onSent: (sent: number) => void) {
  let sent = 0;
  const pull = async (controller: ReadableStreamDefaultController) => {
    if (sent) onSent(Math.min(sent, body.size));
    if (sent >= body.size) return controller.close();
    controller.enqueue(new Uint8Array(await body.slice(sent, (sent += PIECE)).arrayBuffer()));
  };
  return {
    headers: { ...headers, "Content-Length": String(body.size) },
    body: new ReadableStream({ pull }),
    duplex: "half",
  } as RequestInit;
}

export class XMLHttpRequest extends EventTarget {
  upload = new EventTarget();
  status = 0;
  responseText = "";
  #method = "GET";
  #address = "";
  #headers: Record<string, string> = {};
  #answer = new Headers();
  #controller = new AbortController();

  open(method: string, address: string) {
    [this.#method, this.#address] = [method, address];
  }
  setRequestHeader(name: string, value: string) {
    this.#headers[name] = value;
  }
  getAllResponseHeaders = () => [...this.#answer].map((pair) => `${pair.join(": ")}\r\n`).join("");
  abort() {
    this.#controller.abort();
  }

  async send(body?: BodyInit | null) {
    const { signal } = this.#controller;
    const request = { method: this.#method, signal };
    try {
      const tell = () => this.upload.dispatchEvent(new Event("progress"));
      const sent =
        body instanceof Blob ? inPieces(body, this.#headers, tell) : { headers: this.#headers, body };
      const answer = await fetch(this.#address, { ...request, ...sent });
      this.responseText = await answer.text();
      [this.status, this.#answer] = [answer.status, answer.headers];
    } catch {
      return this.dispatchEvent(new Event(signal.aborted ? "abort" : "error"));
    }
    this.dispatchEvent(new Event("load"));
  }
}
