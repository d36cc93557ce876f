// A browser's XMLHttpRequest as far as the app uses it, on Node's network: jsdom's cannot send Node's forms and blobs.
export class XMLHttpRequest extends EventTarget {
  /**
   * Takes listeners, but `send` dispatches nothing on it, so no upload progress is told.
   */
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
    const request = { method: this.#method, headers: this.#headers, body, signal };
    try {
      const answer = await fetch(this.#address, request);
      this.responseText = await answer.text();
      // Set only after the whole body is read: an answer that breaks off leaves `status` at 0.
      [this.status, this.#answer] = [answer.status, answer.headers];
    } catch {
      // `abort` makes the fetch throw as well; the signal tells the two apart.
      return this.dispatchEvent(new Event(signal.aborted ? "abort" : "error"));
    }
    // An answer such as 404 or 500 lands here too, as in a browser; `status` tells it from a
    // success.
    this.dispatchEvent(new Event("load"));
  }
}
